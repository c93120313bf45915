/*
 * Keeps loyalty points as signed entries in sets, one set per park for a person or a company, and
 * answers questions about them. No balance is stored: it is summed from the entries when asked
 * for. Handlers that take a set ID go through ownSet, which admits the caller's personal set and
 * that of the certified company. The daily sign-in adds a day and an entry, and signState derives
 * the streak, and with it the points, from the stored days.
 */
import dayjs from 'dayjs'
import type { LoyaltyEvent, LoyaltyEventCategory } from '../../src/services/loyalty'
import { paged } from './core/paged'
import { type Context, fail, get, requireUser } from './core/route'
import type { Store } from './seed'
import { now } from './seed/dates'
import type { LoyaltyEntry, LoyaltySet } from './seed/loyalty'

/** How many points are worth one yuan. */
export const WORTH = 100

/**
 * The texts state the rate in words, so a change of WORTH has to be repeated in them by hand.
 */
const CONFIG = {
  IntegralWorth: WORTH,
  IntegralProfile: '<p>积分是青屿湾对常来常往的人的一点心意，<b>不可转让，不可提现</b>。</p>',
  IntegralObtain: '<ol><li>每天签到，连续越久得分越多</li><li>预订空间、参加活动与填写问卷</li></ol>',
  IntegralUse: '<p>预订会议室、场地、工位与广告位时，100 积分抵 1 元，至多抵订单金额的 20%。</p>',
}

/** The set of a person or a company in a park; it comes into being when it is first asked for. */
function setOf({ loyaltySets }: Store, owner: Omit<LoyaltySet, 'ID'>): LoyaltySet {
  // A personal set has no companyID and a company's set no accountID. Comparing all three fields,
  // undefined included, keeps the two kinds apart.
  const isSame = ({ ParkID, accountID, companyID }: LoyaltySet) =>
    ParkID === owner.ParkID && accountID === owner.accountID && companyID === owner.companyID
  const known = loyaltySets.find(isSame)
  if (known) return known
  // One above the highest ID, so 1, 2 and 7 are followed by 8. This needs a list that already
  // holds a set.
  const set = { ...owner, ID: Math.max(...loyaltySets.map(({ ID }) => ID)) + 1 }
  loyaltySets.push(set)
  return set
}

const entriesOf = ({ loyaltyEntries }: Store, setID: number) => loyaltyEntries.filter(entry => entry.setID === setID)

const sum = (entries: readonly LoyaltyEntry[]) => entries.reduce((total, { Times }) => total + Times, 0)

export const balanceOf = (store: Store, { ID }: LoyaltySet): number => sum(entriesOf(store, ID))

/** The person's set and that of the company that the person is certified with. */
export function ownSets({ store, account }: Context<unknown>, ParkID: number) {
  // Certification counts per park and only while valid; otherwise there is no company set. The
  // callers here require a user first, since the personal set is looked up by the account's ID.
  const company = store.certifications.find(
    entry => entry.MemberID === account?.MemberID && entry.ParkID === ParkID && entry.IsValid,
  )
  return {
    personal: setOf(store, { ParkID, accountID: account?.ID }),
    company: company && setOf(store, { ParkID, companyID: company.CompanyID }),
  }
}

/** Nobody looks into the points of others. */
function ownSet(ctx: Context<unknown>, id: unknown): LoyaltySet {
  requireUser(ctx)
  const set = ctx.store.loyaltySets.find(({ ID }) => String(ID) === String(id)) ?? fail(404, '积分账户不存在')
  // The park is taken from the set found, not from the request. The comparison below is by
  // identity, which works because setOf returns the stored objects themselves.
  const { personal, company } = ownSets(ctx, set.ParkID)
  return set === personal || set === company ? set : fail(403, '没有权限')
}

function statistic(ctx: Context<unknown>) {
  const { query, store } = ctx
  // Rule 1 asks for what was earned, anything else for what was spent.
  const isEarned = query.list('RuleID').includes('1')
  const [from, to] = [query.text('startTime'), query.text('endTime')]
  // The comparison with 0 binds tighter than ===, so an entry of 0 points counts as spent. Dates
  // are compared as YYYY-MM-DD text, with both end days included.
  const entries = entriesOf(store, ownSet(ctx, query.text('setID')).ID).filter(
    ({ Times, InputTime }) => Times > 0 === isEarned && InputTime.slice(0, 10) >= from && InputTime.slice(0, 10) <= to,
  )
  const names = [...new Set(entries.map(({ category }) => category))]
  // Spent points are negative, so -300 and -200 are reported as 500.
  const valueOf = (name: string) => Math.abs(sum(entries.filter(({ category }) => category === name)))
  return { Infos: names.map(Name => ({ Name, Value: valueOf(Name) })), Sum: Math.abs(sum(entries)) }
}

/** Pages of entries, newest first, with the entries of a month together: a long month comes on two pages. */
function months(ctx: Context<unknown>) {
  const { query, store } = ctx
  // The filter has made a new array, so sorting doesn't disturb the order in the store.
  const entries = entriesOf(store, ownSet(ctx, query.text('setID')).ID).sort((a, b) =>
    b.InputTime.localeCompare(a.InputTime),
  )
  const page = paged(query, entries)
  const monthOf = ({ InputTime }: LoyaltyEntry) => InputTime.slice(0, 7)
  // Only infos is limited to the page; the sums cover the whole month. With pages of 20, a month
  // of 25 entries shows 20 and then 5, with the same sums on both pages.
  const Items = [...new Set(page.Items.map(monthOf))].map(month => {
    const all = entries.filter(entry => monthOf(entry) === month)
    const [Year, Month] = month.split('-').map(Number)
    return {
      key: { Year, Month },
      infos: page.Items.filter(entry => monthOf(entry) === month),
      sum: sum(all.filter(({ Times }) => Times > 0)),
      consumer: sum(all.filter(({ Times }) => Times < 0)),
    }
  })
  // Only Items is replaced, so the other fields still describe pages of entries, not of months.
  return { ...page, Items }
}

const today = () => dayjs().format('YYYY-MM-DD')

/** How long the person has signed in without a gap, up to today or yesterday. */
function signState({ store, account }: Context<unknown>) {
  const days = new Set(store.signDays.filter(({ accountID }) => accountID === account?.ID).map(({ day }) => day))
  const IsSign = days.has(today())
  // Counts back from today if today is signed, else from yesterday, until a day is missing. Signed
  // yesterday and the day before but not today: the streak is 2, today is worth 3 and tomorrow 4.
  // After signing, the streak is 3 and the worth of both days stays the same. After a gap it
  // starts again at 1 point.
  let ContinuitySignDay = 0
  while (
    days.has(
      dayjs()
        .subtract(ContinuitySignDay + (IsSign ? 0 : 1), 'day')
        .format('YYYY-MM-DD'),
    )
  ) {
    ContinuitySignDay++
  }
  const TodayIntegral = ContinuitySignDay + (IsSign ? 0 : 1)
  return { IsSign, ContinuitySignDay, TodayIntegral, TomorrowIntegral: TodayIntegral + 1 }
}

function sign(ctx: Context<unknown>) {
  const { ID: accountID } = requireUser(ctx)
  // A second sign-in on the same day answers false and adds neither a day nor points.
  if (signState(ctx).IsSign) return false
  const { store } = ctx
  store.signDays.push({ accountID, day: today() })
  const { TodayIntegral: Times } = signState(ctx)
  // The points go to the personal set of park 1, whatever park the request names.
  const { ID: setID } = setOf(store, { ParkID: 1, accountID })
  const Remarks = `连续签到${Times}天`
  store.loyaltyEntries.push({
    ...{ setID, EventName: '每日签到', category: '每日签到', Remarks, Times, InputTime: now() },
  })
  return true
}

type Rule = [name: string, operation: string, icon: string, remarks: string, route?: string, isOpen?: boolean]

/**
 * A rule may leave out its last two places: the route is then empty and the operation open.
 */
const event = ([EventName, AppOperation, icon, AppRemarks, AppRouteKey = '', IsOperate = true]: Rule): LoyaltyEvent => {
  return { EventName, AppOperation, AppIcon: `icon ${icon}`, AppRemarks, AppRouteKey, IsOperate }
}

/** By what points are earned and spent. */
function rules(ctx: Context<unknown>): LoyaltyEventCategory[] {
  const { query } = ctx
  const { companyID } = ownSet(ctx, query.text('setID'))
  // Earning is rule 3 under ruleID here, while statistic reads 1 under RuleID; the two are not
  // interchangeable.
  const isEarned = query.list('ruleID').includes('3')
  const bookings: Rule[] = [
    ['会议室预订', '去预订|', 'icon-huiyishi color-2', '每消费1元得1积分', 'resource/room/3'],
    ['工位预订', '去预订|', 'icon-gongweiyuding color-1', '每消费1元得1积分', 'resource/position/2'],
  ]
  const category = (CategoryName: string, rules: Rule[]) => ({ CategoryName, Children: rules.map(event) })
  if (!isEarned) {
    // Spending reuses the name, icon and route of the bookings and replaces the button text and
    // the remarks.
    const spend = bookings.map(([name, , icon, , route]): Rule => {
      return [name, '去使用|', icon, '100积分抵1元，<b>至多抵订单金额的20%</b>', route]
    })
    return [category('预订抵扣', spend)]
  }
  if (companyID) return [category('企业成长', bookings)]
  const { IsSign } = signState(ctx)
  return [
    category('日常任务', [
      ['每日签到', '待签到|已签到', 'icon-mylist1 color-1', '连续签到，每天多得1积分', '', !IsSign],
      ['空间展示', '去看看|已完成', 'icon-changdiyuding color-2', '浏览园区的空间项目，得5积分', 'space'],
      ['第三方分享', '待分享|已完成', 'icon-myicon4 color-3', '把园区的内容分享给朋友，得2积分'],
      ['预约看房', '去预约|已完成', 'icon-changdiyuding color-1', '预约参观园区的空间，得10积分', 'viewRoom'],
      ['入驻申请', '去申请|查看进度', 'icon-door-open color-3', '企业入驻园区，得200积分', 'create/ruzsq'],
    ]),
    category('空间预订', bookings),
    category('新手任务', [
      ['完善资料', '去完善|已完成', 'icon-yonghu color-8', '填写个人资料，得20积分', 'info', false],
    ]),
  ]
}

export const pointsRoutes = [
  get('Loyalty/Index/GetUserLoyalty', ctx => {
    const { ID } = requireUser(ctx)
    // The account must be named in the query and be the caller's own, even though the token
    // already identifies it.
    if (ctx.query.number('accountID') !== ID) fail(403, '没有权限')
    const { personal, company } = ownSets(ctx, ctx.query.number('parkID') ?? 0)
    return {
      PersonalSetID: personal.ID,
      PersonalAvailableIntegral: balanceOf(ctx.store, personal),
      CompanySetID: company?.ID ?? null,
      CompanyAvailableIntegral: company ? balanceOf(ctx.store, company) : null,
    }
  }),
  get('Loyalty/Index/GetConfig', () => CONFIG),
  get('Loyalty/Index/Get/:id', ctx => ({
    DimensionStatistics: [{ TotalPoints: balanceOf(ctx.store, ownSet(ctx, ctx.id)) }],
  })),
  get('Loyalty/Index/GetOperatesByMonth', months),
  get('Loyalty/Event/GetEventStatistic', statistic),
  get('Loyalty/Event/GetEventsByCategory', rules),
  get('Member/DailyCheck/IsSign', ctx => {
    requireUser(ctx)
    return signState(ctx)
  }),
  get('Member/DailyCheck/IntegralSign', sign),
]
