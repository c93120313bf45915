import { certifiesIn } from 'components/certifyGate/currentCertify'
import { currentPark } from 'components/park'
import { stillWanted } from 'components/stillWanted'
import { app, customEvent, type Fx, type PagedResult, type PageRequest } from 'corekit'
import 'member/member.model'
import type { MemberCertify } from 'services/member'
import { policyService, type Policy } from 'services/policy'

interface State extends PagedResult<Policy> {
  refreshing?: boolean
  hasMore?: boolean
  showList?: boolean
  /** Total of the recommended policies. */
  num?: number
  /** The person's certifications in the current park. */
  certify?: MemberCertify[]
  /** The best matches, for the home screen. */
  policyList?: Policy[] | null
}

type Query = PageRequest & { parkID: string | undefined }

/** The first page for the current park. */
export const recommendedQuery = (): Query => ({ parkID: currentPark().ParkID, PageIndex: 1, key: '' })

/** What the recommended policies are asked for with; nothing while nobody is signed in. */
async function recommendedFor(data: Query, fx: Fx<State>) {
  await fx.put({ type: 'member/getCurrentMemberInfo' })
  if (!fx.select('user')?.ID) return undefined
  const certify = certifiesIn(currentPark().ParkID, fx.select('member')?.member)
  const CustomerID = certify[0]?.IsValid === true ? certify[0].CompanyID : null
  return { certify, query: { CustomerID, IsValid: true, ...data, PageSize: 10 } }
}

const model = app.model({
  namespace: 'policymatchinglist',
  shared: true,
  state: {} as State,
  effects: {
    async GetRecommandPolicyPaged({ data, callback }: { data: Query; callback?: () => void }, fx) {
      const isWanted = stillWanted(data.parkID)
      const asked = await recommendedFor(data, fx)
      if (!asked || !isWanted()) return
      const answer = await fx.page(() => policyService.GetRecommandPolicyPaged(asked.query))
      if (!answer) return
      fx.input({ num: answer.TotalItems, certify: asked.certify, showList: true })
      callback?.()
    },

    /** The home screen keeps its own rows, and a copy for the next visit. */
    async GetRecommandPolicyPagedHome({ data }: { data: Query }, fx) {
      const isWanted = stillWanted(data.parkID)
      const asked = await recommendedFor(data, fx)
      if (!asked) return
      const policyList = (await policyService.GetRecommandPolicyPaged(asked.query)).Items || []
      if (!isWanted()) return
      localStorage.setItem('homecachePolicy', JSON.stringify(policyList))
      fx.input({ policyList })
    },
  },
  subscriptions: [dispatch => customEvent.on('logout', () => dispatch({ type: 'policymatchinglist/init' }))],
})

declare module 'corekit' {
  interface Models {
    policymatchinglist: typeof model
  }
}
