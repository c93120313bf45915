import { app, Refusal } from '@/corekit'
import { parkCatalogueService, type Catalogue } from '@/services/park'
import type { WorkOrder } from '@/services/workOrder'
import { currentPark } from '@/session/park'
import '@/session/user.model'
import '@/components/form/common.model'

interface Feedback {
  /** Title of the chosen type; 0 while there is none. */
  problemType: string | 0
  description?: string
  contactMobile?: string
  userID?: number
  /** The catalogue of feedback, with whose id the person's list is asked for. */
  catalog?: Catalogue
  isEdit: boolean
}

const readCatalogue = () => parkCatalogueService.getCateByCode('YJFK')

/** Somebody tells the park what the app does wrong or could do better. */
const model = app.model({
  namespace: 'feedback',
  state: { problemType: 0, isEdit: false } as Feedback,
  effects: {
    async getFeedbackData(_, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const { ID: userID, Mobile } = fx.select('user') ?? {}
      // The person may have begun to type.
      fx.input({ userID, contactMobile: fx.state.contactMobile ?? Mobile })
    },

    /** The form does without it until it is sent. */
    async getCatalogue(_, fx) {
      fx.input({ catalog: await readCatalogue() })
    },

    async submitFeedback({ callback }: { callback: (id: number) => void }, fx) {
      const { problemType, description, contactMobile, ...form } = fx.state
      fx.put({ type: 'showLoading' })
      const [catalog] = await Promise.all([form.catalog ?? readCatalogue(), fx.put({ type: 'user/getCurrentUser' })])
      if (!catalog) throw new Refusal('当前园区暂不接受意见反馈')
      const user = fx.select('user')
      const data: Partial<WorkOrder> = {
        CatalogueName: catalog.CatalogName,
        CatalogueID: catalog.ID,
        ContactMobile: contactMobile || user?.Mobile,
        contactEmail: user?.Email,
        Subject: String(problemType),
        Description: description,
        contactName: user?.RealName,
        ContactPerson: user?.UserName,
        CustomerName: user?.UserName,
        Status: 0,
        ParkID: currentPark().ParkID,
      }
      await fx.put({ type: 'common/submitWorkOrder', data, addData: true, place: '我的反馈', callback })
      fx.put({ type: 'hideLoading' })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    feedback: typeof model
  }
}
