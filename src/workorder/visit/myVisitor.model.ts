/*
 * Registers two models for reviewing visits: a paged list, and a single work order with the
 * actions that refuse or finish it. The list request goes out only when the company asked for is
 * the one that the member may review; otherwise the page is empty. The models share no state, and
 * the two actions report through their callback without touching the stored detail.
 */
import { app, type Id, type PagedResult } from '@/corekit'
import type { Member } from '@/services/member'
import { workOrderService, type WorkOrderDetail, type WorkOrderItem } from '@/services/workOrder'
import { actsForCompany } from '@/session/companyRole'
import { validCertifies } from '@/session/currentCertify'
import { ownMember } from '@/session/member.model'
import { currentPark } from '@/session/park'

/** The company whose visitors somebody may review: the own one, and only for its administrators. */
const reviewedCompany = (member: Partial<Member> | undefined): number | undefined =>
  validCertifies(member).find(actsForCompany)?.CompanyID

interface VisitQuery {
  page: number
  pages?: number
  /** "" for all. */
  status: number | ''
  companyID: Id
}

/** The visits to a company. */
const myVisitor = app.model({
  namespace: 'myVisitor',
  state: {} as PagedResult<WorkOrderItem>,
  effects: {
    // One request can cover several pages: pages 1 asks for 15 items, pages 3 for 45.
    async getMyVisitorList({ page, pages = 1, status, companyID }: VisitQuery, fx) {
      await fx.page(
        async () => {
          // The conversion to a number lets an ID given as text match: "42" passes for 42. A
          // member without a reviewable company gets an empty result, and no request is made.
          const CustomerID = reviewedCompany(await ownMember(fx))
          // Whatever the address says: nobody sees the visitors of another company.
          if (!CustomerID || CustomerID !== Number(companyID)) return { Items: [] }
          return workOrderService.getPaged({
            PageIndex: page,
            PageSize: 15 * pages,
            Codes: 'FKYY_fk,FKYY_sfz',
            Status: status,
            ParkID: currentPark().ParkID,
            CustomerID,
          })
        },
        { pages },
      )
    },
  },
})

/** One visit under review. */
const myVisitorDetail = app.model({
  namespace: 'myVisitorDetail',
  state: {} as { visitorAuditingDetail?: WorkOrderDetail; realName?: string },
  effects: {
    // Both values are stored after the answer, so a failed request leaves the former detail in
    // place.
    async getMyVisitorDetail({ data }: { data: Id }, fx) {
      const visitorAuditingDetail = await workOrderService.get(data)
      fx.input({ visitorAuditingDetail, realName: fx.select('user')?.RealName })
    },
    // The callback runs only once the service has answered; a rejected call skips it.
    async refuseVisitor({
      params,
      callback,
    }: {
      params: { ID: Id; Remark: string }
      callback: (done: unknown) => void
    }) {
      callback(await workOrderService.refuse(params))
    },
    async finishVisitor({ params, callback }: { params: Id; callback: (done: unknown) => void }) {
      callback(await workOrderService.finish(params))
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myVisitor: typeof myVisitor
    myVisitorDetail: typeof myVisitorDetail
  }
}
