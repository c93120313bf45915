/*
 * Loads the answered questions page by page and the types by which they can be filtered. The state
 * holds the sidebar's input beside the list, but a search uses the filter that comes with the
 * action.
 */
import { app, type PagedResult } from '@/corekit'
import { tagService, type Tag } from '@/services/tag'
import { workOrderQuestionService, type ConsultQuestion } from '@/services/workOrder'
import { currentPark } from '@/session/park'

export interface ConsultFilter {
  searchKey: string
  /** The chosen kind of question. */
  type?: Tag
}

interface ConsultState extends PagedResult<ConsultQuestion>, ConsultFilter {
  consultTag?: Tag[]
}

/**
 * The filter may be partial or empty; what is missing is sent as ''.
 */
interface Asked {
  page: number
  pages?: number
  filter: Partial<ConsultFilter>
}

/** What others have asked the park, with its answers. */
const consult = app.model({
  namespace: 'consult',
  state: { searchKey: '' } as ConsultState,
  effects: {
    // The page size grows with pages: 2 asks for 20 questions at once. The type goes out as its
    // TagValue, not its ID.
    async getConsultList({ page, pages = 1, filter }: Asked, fx) {
      const { searchKey = '', type } = filter
      const query = {
        PageIndex: page,
        PageSize: 10 * pages,
        IsValid: true,
        ParkID: currentPark().ParkID,
        questionTypeValue: type?.TagValue ?? '',
        question: searchKey,
      }
      await fx.page(() => workOrderQuestionService.getPaged(query), { pages })
    },
    async getTagByTagClass(_, fx) {
      fx.input({ consultTag: await tagService.getTagByTagClass('service/wentlb') })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    consult: typeof consult
  }
}
