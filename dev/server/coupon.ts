/*
 * Lists coupon offers, lets signed-in people claim them and pass them to colleagues, and checks
 * the ones that are to pay for an order. An offer is a row of store.coupons; each single coupon
 * that somebody holds is a row of store.heldCoupons, tied to its offer by couponID. Claiming and
 * giving add held rows, and their status is read through statusOf, so that expiry shows without
 * being written. redeem changes nothing itself: its caller has to mark the returned entries as
 * used.
 */
import type { Coupon, CouponClaim, CouponGift } from '../../src/services/coupon'
import { paged } from './core/paged'
import { type Context, fail, get, post, requireUser } from './core/route'
import type { Store } from './seed'
import type { HeldCoupon, StoredCoupon } from './seed/coupons'
import { moment, now } from './seed/dates'
import { newID } from './seed/session'

const UNUSED = 1
const EXPIRED = 3
const GIVEN = 5

/**
 * Expiry is worked out on reading: an unused entry whose EndTime has passed counts as expired, any
 * other status stands. The times are compared as strings, so both must have the format of now().
 */
const statusOf = ({ status, EndTime }: HeldCoupon) => (status === UNUSED && EndTime < now() ? EXPIRED : status)

/** Of an offer: what everybody has claimed, and whether the asking person still has one. */
function offer({ store, account }: Context<unknown>, coupon: StoredCoupon): Coupon {
  const held = store.heldCoupons.filter(({ couponID }) => couponID === coupon.ID)
  const isUnused = (entry: HeldCoupon) => entry.accountID === account?.ID && statusOf(entry) === UNUSED
  return { ...coupon, HaveGetNum: claimedOf(store, coupon), IsHaveNotUse: held.some(isUnused) }
}

/**
 * HaveGetNum is a starting count, and the held entries come on top. Entries that were given away
 * are left out because give() adds a new one for the receiver: with 10 to start from and 2 held
 * the count is 12, and it stays 12 when one of the two changes hands.
 */
const claimedOf = ({ heldCoupons }: Store, { ID, HaveGetNum }: StoredCoupon) =>
  HaveGetNum + heldCoupons.filter(({ couponID, status }) => couponID === ID && status !== GIVEN && status !== 4).length

function offers(ctx: Context<unknown>) {
  const { query, store } = ctx
  const scene = query.text('sceneCode')
  const withGeneral = query.text('isContainsAll') === 'true'
  const withoutSoldOut = query.text('IsFilterEndCollar') === 'true'
  // Without a sceneCode the offers of all scenes pass, so isContainsAll matters only beside one.
  // An offer without EndTime doesn't run out.
  const rows = store.coupons.filter(
    coupon =>
      coupon.ParkID === query.number('ParkID') &&
      (!scene || coupon.SceneCode === scene || (withGeneral && coupon.SceneCode === 'ALL')) &&
      (!coupon.EndTime || coupon.EndTime > now()) &&
      !(withoutSoldOut && claimedOf(store, coupon) >= coupon.TotalNum),
  )
  return paged(
    query,
    rows.map(coupon => offer(ctx, coupon)),
  )
}

/** The asking person's own in one status, those of an offer together. */
function ownKinds(ctx: Context<unknown>, status: number): Coupon[] {
  const { ID } = requireUser(ctx)
  const own = ctx.store.heldCoupons.filter(entry => entry.accountID === ID && statusOf(entry) === status)
  return ctx.store.coupons
    .filter(({ ParkID }) => ParkID === ctx.query.number('ParkID'))
    .flatMap(({ ID: CouponID, Name, SceneName, SceneCode, Price, LimitPrice }) => {
      const held = own.filter(({ couponID }) => couponID === CouponID)
      const [first] = held
      if (!first) return []
      // The dates of the first entry stand for the whole group, though Num and DetailIDs cover all
      // of its entries.
      const { StartTime, EndTime } = first
      const kind = { CouponID, Guid: `kind-${CouponID}`, Name, SceneName, SceneCode, Price, LimitPrice }
      return [{ ...kind, StartTime, EndTime, Num: held.length, DetailIDs: held.map(entry => entry.ID) }]
    })
}

function claim(ctx: Context<CouponClaim>) {
  const { store, body } = ctx
  const { ID: accountID } = requireUser(ctx)
  const coupon = store.coupons.find(({ ID }) => ID === Number(body.CouponID)) ?? fail(404, '该优惠券已下架')
  // A used or expired coupon doesn't block another claim, only one that could still be spent.
  if (offer(ctx, coupon).IsHaveNotUse) fail(409, '您还有未使用的该优惠券')
  if (claimedOf(store, coupon) >= coupon.TotalNum) fail(409, '优惠券已被抢光')
  // Dates of the offer win. Without them the coupon starts now and its end follows from Duration.
  const { StartTime = now(), EndTime = moment(coupon.Duration ?? 0, '23:59') } = coupon
  store.heldCoupons.push({ ID: newID(store), couponID: coupon.ID, accountID, status: UNUSED, StartTime, EndTime })
  return true
}

/** Only to somebody of the own company. */
function isColleague({ store, account }: Context<unknown>, receiverID: number): boolean {
  // A person can be certified for several companies, so one company in common is enough. Entries
  // that aren't valid don't count.
  const companiesOf = (accountID: number | undefined) => {
    const memberID = store.accounts.find(({ ID }) => ID === accountID)?.MemberID
    return store.certifications.filter(entry => entry.MemberID === memberID && entry.IsValid).map(e => e.CompanyID)
  }
  const own = companiesOf(account?.ID)
  return receiverID !== account?.ID && companiesOf(receiverID).some(company => own.includes(company))
}

function give(ctx: Context<CouponGift>) {
  const { store, body } = ctx
  const { ID } = requireUser(ctx)
  const count = Number(body.Num)
  const receiverID = Number(body.ReceiverID)
  const held = store.heldCoupons.filter(
    entry => entry.accountID === ID && entry.couponID === Number(body.CouponID) && statusOf(entry) === UNUSED,
  )
  if (!Number.isInteger(count) || count < 1) fail(400, '转赠数量不正确')
  if (count > held.length) fail(400, `您只有${held.length}张该优惠券`)
  if (!isColleague(ctx, receiverID)) fail(403, '只能转赠给本企业的同事')
  for (const entry of held.slice(0, count)) {
    // The copy has to come before the change of status: it takes over UNUSED and the dates of the
    // giver's entry. The other way round the receiver would get a coupon already marked as given.
    store.heldCoupons.push({ ...entry, ID: newID(store), accountID: receiverID })
    entry.status = GIVEN
  }
  return true
}

export const couponRoutes = [
  get('Coupon/Index/GetPaged', offers),
  get('Coupon/Index/GetMyCoupon', ctx => paged(ctx.query, ownKinds(ctx, ctx.query.number('status') ?? UNUSED))),
  get('Coupon/Index/GetMemberOrderUseCoupon', ctx => {
    const { query } = ctx
    const amount = query.number('orderAmount') ?? 0
    const isUsable = ({ SceneCode, LimitPrice = 0, StartTime = '' }: Coupon) =>
      [query.text('sceneCode'), 'ALL'].includes(SceneCode ?? '') && LimitPrice <= amount && StartTime <= now()
    // Anything but "true" asks for the rest, the unused coupons that don't fit this order: one
    // with a LimitPrice of 100 is listed there for an amount of 80.
    const wanted = query.text('isCanUse') === 'true'
    return ownKinds(ctx, UNUSED).filter(coupon => isUsable(coupon) === wanted)
  }),
  post<CouponClaim>('Coupon/Index/MemberGetCoupon', claim),
  post<CouponGift>('Coupon/Index/GivenCoupon', give),
]

/** Takes coupons for an order; gives what they are worth. */
export function redeem(store: Store, accountID: number, ids: readonly unknown[], scene: string, amount: number) {
  const entries = ids.map(id => {
    const entry = store.heldCoupons.find(({ ID }) => ID === Number(id))
    const coupon = store.coupons.find(({ ID }) => ID === entry?.couponID)
    if (!entry || !coupon || entry.accountID !== accountID || statusOf(entry) !== UNUSED) {
      return fail(409, '所选优惠券已失效，请重新选择')
    }
    if (![scene, 'ALL'].includes(coupon.SceneCode)) fail(400, `${coupon.Name}不适用于该资源`)
    if ((coupon.LimitPrice ?? 0) > amount) fail(400, `订单金额未达到${coupon.Name}的使用条件`)
    return { entry, coupon }
  })
  // The sum below starts at minus the highest price and so holds what the other coupons cover.
  // Prices of 30 and 20 give 20: an amount of 25 needs both, but for 20 the dearer one is enough
  // and the order is refused. A single coupon may exceed the amount.
  const prices = entries.map(({ coupon }) => coupon.Price)
  // Without the dearest one the order would have been free already.
  if (prices.reduce((sum, price) => sum + price, -Math.max(0, ...prices)) >= amount && prices.length > 1) {
    fail(400, '可抵扣金额已满')
  }
  return { entries: entries.map(({ entry }) => entry), prices }
}
