import { app, customEvent, remember, type Fx, type PagedResult, type PageRequest } from '@/corekit'
import type { MemberCertify } from '@/services/member'
import { policyService, type Policy, type PolicyTag } from '@/services/policy'
import { certifiesIn } from '@/session/currentCertify'
import { ownMember } from '@/session/member.model'
import { currentPark } from '@/session/park'
import { stillWanted } from '@/session/stillWanted'

interface State extends PagedResult<Policy> {
  refreshing?: boolean
  hasMore?: boolean
  /** The tags by which the list can be narrowed: a tab for each. */
  ApplyTags?: PolicyTag[]
  /** Whether the person has chosen tags for the matching. */
  IsHasFit?: boolean
  /** Total of the recommended policies. */
  num?: number
  /** The person's certifications in the current park. */
  certify?: MemberCertify[]
  /** The best matches, for the home screen. */
  policyList?: Policy[] | null
}

/** For another company nothing of these holds. */
const OTHER_COMPANY: State = { Items: undefined, num: undefined, certify: undefined, policyList: undefined }

type Query = PageRequest & { parkID: string | undefined }

/** The first page for the current park. */
export const recommendedQuery = (PageIndex = 1): Query => ({ parkID: currentPark().ParkID, PageIndex, key: '' })

/** What stands below the title of a policy in a list: its keywords and its first two tags, each once. */
export function policyLabels({ KeyWords, ApplyTags }: Policy): string[] {
  const keywords = KeyWords?.split(',').filter(Boolean) ?? []
  return [...new Set([...keywords, ...(ApplyTags ?? []).slice(0, 2).map(({ Name }) => Name)])]
}

/** How well a policy fits the person, in whole percent. */
export const matchOf = ({ Match = 0 }: Policy): number => Math.round(Match)

/** Rows of a page, of the recommended policies and of all others. */
const RECOMMENDED_SIZE = 10
const SIZE = 15

/** What the recommended policies are asked for with; nothing while nobody is signed in. */
async function recommendedFor(data: Query, pages: number, fx: Fx<State>) {
  const member = await ownMember(fx)
  if (!fx.select('user')?.ID) return undefined
  const certify = certifiesIn(currentPark().ParkID, member)
  const CustomerID = certify[0]?.IsValid === true ? certify[0].CompanyID : null
  return { certify, query: { CustomerID, IsValid: true, ...data, PageSize: RECOMMENDED_SIZE * pages } }
}

interface RecommendedRequest {
  data: Query
  /** How many pages the request asks for in one. */
  pages?: number
  callback?: () => void
}

interface TagRequest {
  pageIndex: number
  pages?: number
  /** The open tab; the first one has no tag. */
  tab: number
  searchParamkey: string | undefined
}

const model = app.model({
  namespace: 'policymatchinglist',
  shared: true,
  state: {} as State,
  effects: {
    async GetRecommandPolicyPaged({ data, pages = 1, callback }: RecommendedRequest, fx) {
      const isWanted = stillWanted(data.parkID)
      // The place among the requests is taken before the member is known: meanwhile another tab may be opened.
      const answer = await fx.page(
        async () => {
          const asked = await recommendedFor(data, pages, fx)
          const page = asked && (await policyService.GetRecommandPolicyPaged(asked.query))
          if (!page || !isWanted()) return {}
          fx.input({ num: page.TotalItems, certify: asked.certify })
          return page
        },
        { pages },
      )
      if (answer) callback?.()
    },

    /** The policies with the tag of a tab, or those that a search in the whole park has found. */
    async getPolicy({ pageIndex, pages = 1, tab, searchParamkey }: TagRequest, fx) {
      const query = {
        PageIndex: pageIndex,
        PageSize: SIZE * pages,
        ApplyTagIDs: fx.state.ApplyTags?.[tab - 1]?.ID,
        ParkID: currentPark().ParkID,
        Key: searchParamkey,
        IsValid: true,
      }
      const isWanted = stillWanted(query.ParkID)
      const read = async () => {
        const answer = await policyService.getPaged(query)
        return isWanted() ? answer : {}
      }
      await fx.page(read, { pages })
    },

    /** The second class of tags gives the tabs. */
    async GetApplyTags({ callback }: { callback: (count: number) => void }, fx) {
      const answer = await policyService.GetApplyTags({ ApplyTagFlags: [1] })
      const ApplyTags = answer?.Policy?.[1]?.FitTags ?? []
      fx.input({ ApplyTags })
      callback(ApplyTags.length)
    },

    async IsHasFit(_, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const ID = fx.select('user')?.ID
      if (ID) fx.input({ IsHasFit: await policyService.IsHasFit({ name: 'SYSAccount', ID }) })
    },

    /** The home screen keeps its own rows, and a copy for the next visit. */
    async GetRecommandPolicyPagedHome({ data }: { data: Query }, fx) {
      const isWanted = stillWanted(data.parkID)
      const asked = await recommendedFor(data, 1, fx)
      if (!asked) return
      const policyList = (await policyService.GetRecommandPolicyPaged(asked.query)).Items || []
      if (!isWanted()) return
      remember('homecachePolicy', JSON.stringify(policyList))
      fx.input({ policyList })
    },
  },
  subscriptions: [
    dispatch => customEvent.on('park logout', () => dispatch({ type: 'policymatchinglist/init' })),
    dispatch => customEvent.on('company', () => dispatch({ type: 'policymatchinglist/input', data: OTHER_COMPANY })),
  ],
})

declare module '@/corekit' {
  interface Models {
    policymatchinglist: typeof model
  }
}
