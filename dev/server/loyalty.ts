/*
 * Hands out one-time rewards and keeps a record of posted operations. The reward routes go through
 * awardOnce, whose memory is store.loyaltyAwards; the operation routes only append the posted
 * body.
 */
import { type Context, get, post, requireUser } from './core/route'

/** True for the first time; a person is rewarded once for each of these events. */
function awardOnce(ctx: Context<unknown>, event: string): boolean {
  const accountID = requireUser(ctx).ID
  const { loyaltyAwards } = ctx.store
  if (loyaltyAwards.some(award => award.accountID === accountID && award.event === event)) return false
  // This entry is what makes the next call for the same account and event return false.
  loyaltyAwards.push({ accountID, event })
  return true
}

/**
 * ThirdShare puts table and ID into the event, so ThirdShare/A/1 and ThirdShare/A/2 are rewarded
 * separately.
 */
export const loyaltyRoutes = [
  ...['RegisterLogin', 'PerfectInformation', 'BindWeChat', 'BindQQ', 'BindWeibo'].map(event =>
    get(`MobileApi/AppLoyalty/${event}`, ctx => awardOnce(ctx, event)),
  ),
  get('MobileApi/AppLoyalty/ThirdShare', ctx =>
    awardOnce(ctx, `ThirdShare/${ctx.query.text('bindTableName')}/${ctx.query.text('bindTableID')}`),
  ),
  ...['Share', 'AddAnalysis'].map(kind =>
    post(`Operation/Operation/${kind}`, ({ store, account, body }) => {
      // No login is required here, so accountID can be undefined.
      store.operations.push({ accountID: account?.ID, kind, record: body })
      return true
    }),
  ),
]
