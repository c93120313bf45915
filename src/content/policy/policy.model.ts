import { app, type PagedResult } from '@/corekit'
import { policyService, type Policy } from '@/services/policy'
import { tagService, type Tag } from '@/services/tag'
import { currentPark } from '@/session/park'

/** What kinds of policies there are, and who publishes them. */
export const POLICY_TYPES = 'Policy/zhengclb'
export const DEPARTMENTS = 'Policy/fabbm'

const SIZE = 15

interface Filter {
  checkedTags?: Tag[]
  keyWord?: string
}

/** The filter in the drawer; the list keeps to `filter` until "确定" is tapped. */
interface State extends PagedResult<Policy>, Filter {
  filter?: Filter
  [POLICY_TYPES]?: Tag[]
  [DEPARTMENTS]?: Tag[]
}

/** The policies that the park explains. */
const model = app.model({
  namespace: 'policy',
  state: {} as State,
  effects: {
    async getPolicy({ pageIndex, pages = 1 }: { pageIndex: number; pages?: number }, fx) {
      const { checkedTags = [], keyWord } = fx.state.filter ?? {}
      const query = {
        IsValid: true,
        pageIndex,
        pageSize: SIZE * pages,
        ApplyTagIDs: checkedTags.map(({ ID }) => ID),
        parkID: currentPark().ParkID,
        key: keyWord,
      }
      await fx.page(() => policyService.getPaged(query), { pages })
    },
    applyFilter(_, fx) {
      const { checkedTags, keyWord } = fx.state
      fx.input({ filter: { checkedTags, keyWord } })
    },
    async getTagData(_, fx) {
      fx.input(await tagService.getTagMutiple({ tagClass: `${DEPARTMENTS},${POLICY_TYPES}` }))
    },
  },
})

declare module '@/corekit' {
  interface Models {
    policy: typeof model
  }
}
