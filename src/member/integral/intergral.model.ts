import '@/session/user.model'
import { app, customEvent, formatDate, type Fx, type PagedResult } from '@/corekit'
import {
  loyaltyEventService,
  loyaltyService,
  type EventStatistic,
  type LoyaltyConfig,
  type LoyaltyEventCategory,
  type LoyaltyOperateMonth,
  type UserLoyalty,
} from '@/services/loyalty'
import { memberDailyCheckService } from '@/services/member'
import '@/session/myCertify.model'
import { currentPark } from '@/session/park'
import '@/session/member.model'
import { stillWanted } from '@/session/stillWanted'

/** Whose points are shown. */
export const IntegralOwner = { person: 0, company: 1 } as const
export type IntegralOwner = (typeof IntegralOwner)[keyof typeof IntegralOwner]

interface PointsState {
  currentIntergralType: IntegralOwner
  /** Of the personal points: those of a company can't be signed in for. */
  isSign?: boolean
  continuitySignDay?: number
  todayIntegral?: number
  tomorrowIntegral?: number
  /** The points of the shown owner, and always those of the person. */
  totalJiFen?: number
  userIntergral?: number
  /** This month's points by what they were earned with and spent on. */
  earned?: EventStatistic
  expended?: EventStatistic
  companyEarn?: LoyaltyEventCategory[]
  companySpend?: LoyaltyEventCategory[]
  personEarn?: LoyaltyEventCategory[]
  personSpend?: LoyaltyEventCategory[]
  /** The person's own records, page by page. */
  operates?: Partial<PagedResult<LoyaltyOperateMonth>> & { hasMore?: boolean; refreshing?: boolean }
  intergralConfigure?: LoyaltyConfig
}

interface RecordsPage {
  PageIndex: number
  /** Further pages name the shown owner. */
  currentIntergralType?: IntegralOwner
}

type Tools = Fx<PointsState>

const setOf = (sets: UserLoyalty, owner: IntegralOwner) =>
  owner === IntegralOwner.company ? sets.CompanySetID : sets.PersonalSetID

/** The server's names for the owners. */
const eventTypeOf = (owner: IntegralOwner) => (owner === IntegralOwner.company ? 2 : 1)

/** Asks for something of an owner's points, and drops the answer when the person or the park has changed meanwhile. */
async function readOfOwner<T>(fx: Tools, owner: IntegralOwner, read: (setID: number) => Promise<T>) {
  const isWanted = stillWanted()
  await fx.put({ type: 'member/getUserLoyalty' })
  const sets = fx.select('member')?.userLoyalty
  const setID = sets && setOf(sets, owner)
  const answer = setID ? await read(setID) : undefined
  return isWanted() ? { answer } : undefined
}

const pointsOf = async (setID: number) =>
  (await loyaltyService.getLoyal(setID))?.DimensionStatistics?.[0]?.TotalPoints ?? 0

/** What was earned or spent in the current month, which the phone's calendar tells. */
const statistic = (key: 'earned' | 'expended', RuleID: number[]) =>
  async function (_: object, fx: Tools) {
    const owner = fx.state.currentIntergralType
    const now = new Date()
    const [first, last] = [0, 1].map(months => new Date(now.getFullYear(), now.getMonth() + months, months ? 0 : 1))
    const read = (setID: number) =>
      loyaltyEventService.getetEventStatistic({
        PageSize: 30,
        setID,
        EventType: eventTypeOf(owner),
        PageIndex: 1,
        startTime: formatDate(first),
        endTime: formatDate(last),
        RuleID,
        currentIntergralType: owner,
      })
    const result = await readOfOwner(fx, owner, read)
    if (result && fx.state.currentIntergralType === owner) fx.input({ [key]: result.answer ?? {} })
  }

type RulesKey = 'companyEarn' | 'companySpend' | 'personEarn' | 'personSpend'

/** By what an owner's points are earned or spent. */
const rules = (key: RulesKey, owner: IntegralOwner, ruleID: number) =>
  async function (_: object, fx: Tools) {
    const read = (setID: number) =>
      loyaltyEventService.getIntergralRulue({
        setID,
        ruleID: [ruleID],
        EventType: eventTypeOf(owner),
        ParkID: currentPark().ParkID,
        PageSize: 30,
        PageIndex: 1,
      })
    const result = await readOfOwner(fx, owner, read)
    if (result) fx.input({ [key]: result.answer ?? [] })
  }

const EARN = 3
const SPEND = 2

/** The points of the person and of the person's company: what there is, where it came from, and how to get more. */
const intergral = app.model({
  namespace: 'intergral',
  shared: true,
  state: { currentIntergralType: IntegralOwner.person } as PointsState,
  effects: {
    getEventStatisticEarn: statistic('earned', [1, 3]),
    getEventStatisticexpend: statistic('expended', [2, 4]),
    companyEarnIntergral: rules('companyEarn', IntegralOwner.company, EARN),
    companySpendIntergral: rules('companySpend', IntegralOwner.company, SPEND),
    personEarnIntergral: rules('personEarn', IntegralOwner.person, EARN),
    personSpendIntergral: rules('personSpend', IntegralOwner.person, SPEND),

    initPage(_, fx) {
      fx.put({ type: 'isSign' })
      fx.put({ type: 'myCertify/getMember' })
      fx.put({ type: 'refreshDatas' })
    },
    initTab(_, fx) {
      fx.put({ type: 'getOperatesAction', PageIndex: 1 })
      fx.put({ type: 'companyEarnIntergral' })
      fx.put({ type: 'companySpendIntergral' })
      fx.put({ type: 'personEarnIntergral' })
      fx.put({ type: 'personSpendIntergral' })
    },
    /** All that differs by owner. */
    refreshDatas(_, fx) {
      fx.put({ type: 'getLoyal' })
      fx.put({ type: 'getEventStatisticEarn' })
      fx.put({ type: 'getEventStatisticexpend' })
    },
    /** The person has come to a company or left one. What belongs to the person stays. */
    changeCompany(_, fx) {
      fx.input({ companyEarn: undefined, companySpend: undefined })
      if (fx.state.currentIntergralType === IntegralOwner.company) {
        fx.put({ type: 'switchOwner', owner: IntegralOwner.person })
      }
    },
    /** What belongs to the other owner must not stand under this one. */
    switchOwner({ owner }: { owner: IntegralOwner }, fx) {
      fx.input({ currentIntergralType: owner, totalJiFen: undefined, earned: undefined, expended: undefined })
      fx.put({ type: 'refreshDatas' })
    },
    async isSign(_, fx) {
      const isWanted = stillWanted()
      const state = (await memberDailyCheckService.getIsSign()) ?? {}
      if (!isWanted()) return
      fx.input({
        isSign: state.IsSign ?? false,
        continuitySignDay: state.ContinuitySignDay ?? 0,
        todayIntegral: state.TodayIntegral,
        tomorrowIntegral: state.TomorrowIntegral,
      })
    },
    /** Signs in for today. */
    async getIntegralSign(_, fx) {
      const isWanted = stillWanted()
      if (await memberDailyCheckService.getIntegralSign()) {
        fx.put({ type: 'getEventStatisticEarn' })
        fx.put({ type: 'personEarnIntergral' })
        fx.put({ type: 'getOperatesAction', PageIndex: 1 })
        // The circle turns into the points, which should be the new ones.
        await Promise.allSettled([fx.put({ type: 'getLoyal' })])
        if (!isWanted()) return
        const { continuitySignDay, todayIntegral = 0 } = fx.state
        // True at once, whatever becomes of the next look at it.
        if (continuitySignDay !== undefined) {
          fx.input({ isSign: true, continuitySignDay: continuitySignDay + 1, tomorrowIntegral: todayIntegral + 1 })
        }
      }
      // If it didn't count, the person has signed in elsewhere today.
      fx.put({ type: 'isSign' })
    },
    async getLoyal(_, fx) {
      const owner = fx.state.currentIntergralType
      const [own, shown] = await Promise.all([
        readOfOwner(fx, IntegralOwner.person, pointsOf),
        owner === IntegralOwner.company ? readOfOwner(fx, owner, pointsOf) : undefined,
      ])
      if (!own) return
      const userIntergral = own.answer ?? 0
      fx.input({ userIntergral })
      if (fx.state.currentIntergralType !== owner) return
      fx.input({ totalJiFen: owner === IntegralOwner.company ? (shown?.answer ?? 0) : userIntergral })
    },
    async getOperatesAction({ PageIndex, currentIntergralType }: RecordsPage, fx) {
      const read = async (setID: number) =>
        loyaltyService.getOperatesByMonth({ PageSize: 15, setID, PageIndex, currentIntergralType })
      await fx.page(
        async () => (await readOfOwner(fx, IntegralOwner.person, read))?.answer ?? { CurrentPage: 1, TotalPages: 1 },
        { key: 'operates' },
      )
    },
    async loyalGetConfig(_, fx) {
      fx.input({ intergralConfigure: (await loyaltyService.getConfig()) ?? {} })
    },
  },
  subscriptions: [
    dispatch => customEvent.on('load clearCache park logout', () => dispatch({ type: 'intergral/init' })),
    dispatch => customEvent.on('company', () => dispatch({ type: 'intergral/changeCompany' })),
  ],
})

declare module '@/corekit' {
  interface Models {
    intergral: typeof intergral
  }
}
