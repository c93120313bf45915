import './user.model'
import { app, customEvent, isAuth, type Fx, type Id, type PagedResult, type PageRequest } from '@/corekit'
import { globalService, type AdminCounters } from '@/services/global'
import { institutionService, type Institution } from '@/services/institution'
import type { Member, MemberCertify } from '@/services/member'
import { parkCatalogueService } from '@/services/park'
import { resourceOrderService } from '@/services/resource'
import { workOrderService, type WorkOrder, type WorkOrderItem } from '@/services/workOrder'
import { CertifyStatus } from './certification'
import { storeCertifyFlags } from './certifyFlags'
import { actsForCompany } from './companyRole'
import { colleagues } from './companyStaff'
import { currentCertify } from './currentCertify'
import { ownInstitutionID } from './enrolment'
import { currentPark } from './park'
import './member.model'
import { stillWanted } from './stillWanted'

/** How the signed-in person stands in the current park. */
export interface Standing {
  /** Empty for somebody whom the server doesn't know as a member yet. */
  member?: Partial<Member>
  /** The park that the rest was read for. */
  ParkID?: Id
  /** The service institution of the person's company. */
  institution?: Institution
  /** The company's application to become one. */
  applyDetailData?: WorkOrder
  myRoleFuncUnread?: AdminCounters
  /** The person's applications to move into the park. */
  projectItems?: WorkOrderItem[] | ''
  /** The same for those who come with a company of their own home. */
  sohoProjectItems?: WorkOrderItem[] | ''
  /** How many applications and orders the person has in the park. */
  applyCount?: number
  orderData?: number
  staffManagerData?: PagedResult<MemberCertify>
}

/** For another park nothing of these holds. */
const OTHER_PARK: Standing = {
  institution: undefined,
  applyDetailData: undefined,
  myRoleFuncUnread: undefined,
  projectItems: undefined,
  sohoProjectItems: undefined,
  applyCount: undefined,
  orderData: undefined,
  staffManagerData: undefined,
}

type Tools = Fx<Standing, keyof typeof myCertifyEffects>

/** What counts as an application or an order that somebody has. */
const APPLICATION_STATES = ['待确认', '处理中', '已完成', '待评论', '已退回'] as const
const ORDER_STATES = ['待支付', '待使用', '已成功', '待评论', '待审核'] as const
/** Parking isn't counted among the orders. */
const PARKING = '5'

type FoundEnrolment = (application: WorkOrder | undefined) => void
type FoundApplications = (applications: WorkOrderItem[] | '') => void

/** Stores what has been read, unless the person or the park has changed meanwhile. */
async function keep(fx: Tools, read: () => Promise<Partial<Standing> | undefined>): Promise<boolean> {
  const isWanted = stillWanted()
  const data = await read()
  if (!data || !isWanted()) return false
  fx.input(data)
  return true
}

async function currentMember(fx: Tools): Promise<Member | undefined> {
  await fx.put({ type: 'member/getCurrentMemberInfo' })
  return fx.select('member')?.member
}

/** Without a company the server would answer with the records of somebody else. */
const currentCompany = async (fx: Tools) => currentCertify(await currentMember(fx))?.CompanyID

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

const sum = <State extends string>(counts: Partial<Record<State, number>> | undefined, states: readonly State[]) =>
  states.reduce((total, state) => total + (counts?.[state] ?? 0), 0)

function forgetOtherPark(fx: Tools) {
  const { ParkID } = currentPark()
  if (fx.state.ParkID !== ParkID) fx.input({ ...OTHER_PARK, ParkID })
}

function ownInstitution({ member, ...standing }: Standing) {
  const certification = currentCertify(member)
  return actsForCompany(certification) ? ownInstitutionID(certification, standing) : undefined
}

/** Other models may carry these too: they work on the state of the model that does. */
export const myCertifyEffects = {
  initPage(_: object, fx: Tools) {
    forgetOtherPark(fx)
    fx.put({ type: 'getMember' })
    fx.put({ type: 'getMarketApplyDetail' })
    fx.put({ type: 'getInstitution' })
    fx.put({ type: 'getByUser' })
  },

  /** Hands over the institution for which the person acts, or nothing. Its pages ask for no other one's records. */
  async getOwnInstitution({ callback }: { callback: (id: number | undefined) => void }, fx: Tools) {
    forgetOtherPark(fx)
    if (!ownInstitution(fx.state)) {
      const types = ['getMember', 'getMarketApplyDetail', 'getInstitution'] as const
      await Promise.all(types.map(type => fx.put({ type })))
    }
    callback(ownInstitution(fx.state))
  },

  async getMember(_: object, fx: Tools) {
    await keep(fx, async () => {
      const member = await currentMember(fx)
      storeCertifyFlags(member)
      return { member: member ?? (isAuth() ? {} : undefined) }
    })
  },

  async getInstitution(_: object, fx: Tools) {
    const ParkID = currentPark().ParkID ?? null
    const isKept = await keep(fx, async () => {
      const CustomerID = await currentCompany(fx)
      const institution = CustomerID ? await institutionService.getByParkUser({ ParkID, CustomerID }) : undefined
      return { institution }
    })
    const { institution } = fx.state
    // Nothing but the dots depends on the counters.
    if (isKept && institution) fx.put({ type: 'GetAdminModule', institution, fail: () => undefined })
  },

  /** Counts what waits for an administrator. */
  async GetAdminModule({ institution }: { institution: Institution }, fx: Tools) {
    const { ID: InstitutionID, CustomerID } = institution.Organization
    const query = { ParkID: currentPark().ParkID, InstitutionID, CustomerID }
    await keep(fx, async () => ({ myRoleFuncUnread: (await globalService.GetAdminModule(query)) || {} }))
  },

  async getMarketApplyDetail({ data, callback }: { data?: PageRequest; callback?: FoundEnrolment }, fx: Tools) {
    const { ParkID } = currentPark()
    await keep(fx, async () => {
      const [catalogue, CustomerID] = await Promise.all([
        parkCatalogueService.getCateByCode('fwjgrz'),
        currentCompany(fx),
      ])
      if (!CustomerID) return { applyDetailData: undefined }
      const query = { CatalogueID: catalogue?.ID, ParkID, ShowHidCatalogs: true, CustomerID, ...data }
      return { applyDetailData: (await institutionService.getInstitutionOrderByUser(query)) || undefined }
    })
    callback?.(fx.state.applyDetailData)
  },

  async getByUser({ params, callback }: { params?: PageRequest; callback?: FoundApplications }, fx: Tools) {
    await keep(fx, async () => {
      const projectItems = await ownApplications(fx, 'ruzsq', params)
      return projectItems && { projectItems }
    })
    callback?.(fx.state.projectItems ?? [])
  },

  /** Counts what the person has asked for and booked in the park. */
  async getOrderCountAction(_: object, fx: Tools) {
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
  async getStaffManagerList(_: object, fx: Tools) {
    const query = { pageIndex: 1, PageSize: 9999, CertifyStatus: CertifyStatus.COMPLETE }
    await keep(fx, async () => ({ staffManagerData: await colleagues(fx, query) }))
  },
}

const model = app.model({
  namespace: 'myCertify',
  shared: true,
  state: {} as Standing,
  effects: {
    ...myCertifyEffects,

    async getSohoByUser({ params }: { params?: PageRequest }, fx: Tools) {
      await keep(fx, async () => {
        const sohoProjectItems = await ownApplications(fx, 'soho', params)
        return sohoProjectItems && { sohoProjectItems }
      })
    },
  },
  subscriptions: [dispatch => customEvent.on('park logout', () => dispatch({ type: 'myCertify/init' }))],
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
