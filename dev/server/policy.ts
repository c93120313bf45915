import { paged } from './core/paged'
import { get, requireUser } from './core/route'

export const policyRoutes = [
  /** The best matches first. A certified company brings a policy a little closer. */
  get('Policy/Index/GetRecommandPolicyPaged', ctx => {
    requireUser(ctx)
    const { store, query } = ctx
    const bonus = query.number('CustomerID') ? 2 : 0
    const rows = store.policies
      .filter(({ ParkID, Title }) => ParkID === query.number('parkID') && Title.includes(query.text('key')))
      .map(policy => ({ ...policy, Match: Math.min(policy.Match + bonus, 100) }))
      .sort((a, b) => b.Match - a.Match)
    return paged(query, rows)
  }),
]
