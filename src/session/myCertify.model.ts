import { app, customEvent, isAuth, type Fx, type Id, type PagedResult, type PageRequest } from '@/corekit'
import { globalService, type AdminCounters } from '@/services/global'
import { institutionService, type Institution } from '@/services/institution'
import type { Member, MemberCertify } from '@/services/member'
import { parkCatalogueService } from '@/services/park'
import { resourceOrderService } from '@/services/resource'
import { workOrderService, type WorkOrder, type WorkOrderItem } from '@/services/workOrder'
import { CertifyStatus } from './certification'
import { actsForCompany } from './companyRole'
import { colleagues } from './companyStaff'
import { currentCertify } from './currentCertify'
import { followedEnrolment, ownInstitutionID } from './enrolment'
import { ownMember } from './member.model'
import { followedMoveIn } from './moveIn'
import { currentPark } from './park'
import { askAsPerson, stillWanted } from './stillWanted'

/** How the signed-in person stands in the current park. */
export interface Standing {
  /** Empty for somebody whom the server doesn't know as a member yet. */
  member?: Partial<Member>
  /** The service institution of the person's company. */
  institution?: Institution
  /** The company's application to become one. */
  applyDetailData?: WorkOrder
  myRoleFuncUnread?: AdminCounters
  /** The person's applications to move into the park. */
  projectItems?: WorkOrderItem[]
  /** The same for those who come with a company of their own home. */
  sohoProjectItems?: WorkOrderItem[]
  /** How many applications and orders the person has in the park. */
  applyCount?: number
  orderData?: number
  staffManagerData?: PagedResult<MemberCertify>
}

type Tools = Fx<Standing>

/** What counts as an application or an order that somebody has. */
const APPLICATION_STATES = ['待确认', '处理中', '已完成', '待评论', '已退回'] as const
const ORDER_STATES = ['待支付', '待使用', '已成功', '待评论', '待审核'] as const
/** Parking isn't counted among the orders. */
const PARKING = '5'

/** Stores what has been read, unless the person or the park has changed meanwhile. */
async function keep(fx: Tools, read: () => Promise<Partial<Standing> | undefined>): Promise<boolean> {
  const isWanted = stillWanted()
  const data = await read()
  if (!data || !isWanted()) return false
  fx.input(data)
  return true
}

/** Without a company the server would answer with the records of somebody else. */
const currentCompany = async (fx: Tools) => currentCertify(await ownMember(fx))?.CompanyID

async function readInstitution(fx: Tools): Promise<Institution | undefined> {
  const ParkID = currentPark().ParkID ?? null
  const CustomerID = await currentCompany(fx)
  return CustomerID ? institutionService.getByParkUser({ ParkID, CustomerID }) : undefined
}

async function readEnrolment(fx: Tools, data?: PageRequest): Promise<WorkOrder | undefined> {
  const { ParkID } = currentPark()
  const [catalogue, CustomerID] = await Promise.all([parkCatalogueService.getCateByCode('fwjgrz'), currentCompany(fx)])
  if (!CustomerID) return undefined
  const query = { CatalogueID: catalogue?.ID, ParkID, ShowHidCatalogs: true, CustomerID, ...data }
  return (await institutionService.getInstitutionOrderByUser(query)) || undefined
}

/** The person's applications of one kind, by the code of its catalogue; nothing where there is no such kind. */
async function ownApplications(fx: Tools, code: string, params?: PageRequest): Promise<WorkOrderItem[] | undefined> {
  const { ParkID } = currentPark()
  await fx.put({ type: 'user/getCurrentUser' })
  const InputerID = fx.select('user')?.ID
  const CatalogueID = InputerID && (await parkCatalogueService.getCateByCode(code))?.ID
  // Without the catalogue the server would answer with applications of every kind.
  if (!CatalogueID) return undefined
  const query = { ...params, CatalogueID, InputerID, ParkID, ShowHidCatalogs: true }
  return (await workOrderService.getByUser(query)).Items || []
}

interface Search {
  /** Of the catalogue. */
  code: string
  /** Whether a new application may take the place of one that was returned. */
  isReturnedOver: boolean
  callback: (path: string) => void
}

/** What somebody applies for once, by the code of its catalogue: where an application is followed, if there is one. */
const appliedOnce = new Map<string, (fx: Tools, isReturnedOver: boolean) => Promise<string | undefined>>([
  ['ruzsq', async (fx, isReturnedOver) => followedMoveIn(await ownApplications(fx, 'ruzsq'), isReturnedOver)],
  [
    'fwjgrz',
    async fx => {
      const [application, institution] = await Promise.all([readEnrolment(fx), readInstitution(fx)])
      return followedEnrolment(application, institution?.Organization)
    },
  ],
])

const sum = <State extends string>(counts: Partial<Record<State, number>> | undefined, states: readonly State[]) =>
  states.reduce((total, state) => total + (counts?.[state] ?? 0), 0)

function ownInstitution({ member, ...standing }: Standing) {
  const certification = currentCertify(member)
  return actsForCompany(certification) ? ownInstitutionID(certification, standing) : undefined
}

/** All that depends on who the person is in the current park, for every page. */
const model = app.model({
  namespace: 'myCertify',
  shared: true,
  state: {} as Standing,
  effects: {
    initPage(_, fx) {
      fx.put({ type: 'getMember' })
      fx.put({ type: 'getMarketApplyDetail' })
      fx.put({ type: 'getInstitution' })
    },

    /** Nothing holds any more after a change of the park, the company or the person. */
    async renew(_, fx) {
      fx.put({ type: 'init' })
      if (isAuth()) await fx.put({ type: 'getMember' })
    },

    async getMember(_, fx) {
      await keep(fx, async () => ({ member: (await ownMember(fx)) ?? (isAuth() ? {} : undefined) }))
    },

    async getInstitution(_, fx) {
      const isKept = await keep(fx, async () => ({ institution: await readInstitution(fx) }))
      const { institution } = fx.state
      // Nothing but the dots depends on the counters.
      if (isKept && institution) fx.put({ type: 'GetAdminModule', institution, fail: () => undefined })
    },

    /** Counts what waits for an administrator. */
    async GetAdminModule({ institution }: { institution: Institution }, fx) {
      const { ID: InstitutionID, CustomerID } = institution.Organization
      const query = { ParkID: currentPark().ParkID, InstitutionID, CustomerID }
      await keep(fx, async () => ({ myRoleFuncUnread: (await globalService.GetAdminModule(query)) || {} }))
    },

    async getMarketApplyDetail({ data }: { data?: PageRequest }, fx) {
      await keep(fx, async () => ({ applyDetailData: await readEnrolment(fx, data) }))
    },

    async getByUser({ params }: { params?: PageRequest }, fx) {
      await keep(fx, async () => ({ projectItems: await ownApplications(fx, 'ruzsq', params) }))
    },

    async getSohoByUser({ params }: { params?: PageRequest }, fx) {
      await keep(fx, async () => ({ sohoProjectItems: await ownApplications(fx, 'soho', params) }))
    },

    /**
     * Whether somebody has applied already: hands over where that application is followed. It asks the server each time,
     * and fails without an answer: nobody may apply a second time because it isn't known.
     */
    async findApplication({ code, isReturnedOver, callback }: Search, fx) {
      const follow = appliedOnce.get(code.toLowerCase())
      const path = follow && (await askAsPerson(() => follow(fx, isReturnedOver)))
      if (path) callback(path)
    },

    /** Hands over the institution for which the person acts, or nothing. Its pages ask for no other one's records. */
    async getOwnInstitution({ callback }: { callback: (id: number | undefined) => void }, fx) {
      const own = await askAsPerson(async () => {
        if (!ownInstitution(fx.state)) {
          const types = ['getMember', 'getMarketApplyDetail', 'getInstitution'] as const
          await Promise.all(types.map(type => fx.put({ type })))
        }
        return ownInstitution(fx.state)
      })
      callback(own)
    },

    /** Counts what the person has asked for and booked in the park. */
    async getOrderCountAction(_, fx) {
      const ParkID = currentPark().ParkID ?? null
      await keep(fx, async () => {
        const [applications, orders] = await Promise.all([
          workOrderService.getStatisticsByUser({ ParkID }),
          resourceOrderService.getOrderCount({ notResourceType: PARKING, ParkID }),
        ])
        return { applyCount: sum(applications, APPLICATION_STATES), orderData: sum(orders, ORDER_STATES) }
      })
    },

    /** Everybody who works for the person's company. */
    async getStaffManagerList(_, fx) {
      const query = { pageIndex: 1, PageSize: 9999, CertifyStatus: CertifyStatus.COMPLETE }
      await keep(fx, async () => ({ staffManagerData: await colleagues(fx, query) }))
    },
  },
  subscriptions: [dispatch => customEvent.on('park company logout', () => dispatch({ type: 'myCertify/renew' }))],
})

/** Whether an institution is the one for which the person acts. Any may stand in an address. */
export async function isOwnInstitution<S>(fx: Fx<S>, id: Id | undefined): Promise<boolean> {
  let own: number | undefined
  await fx.put({ type: 'myCertify/getOwnInstitution', callback: id => void (own = id) })
  return own !== undefined && own === Number(id)
}

declare module '@/corekit' {
  interface Models {
    myCertify: typeof model
  }
}
