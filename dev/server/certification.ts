/*
 * Handles the records that tie a member to a company, from the application through approval or
 * return to leaving, and searches the companies to apply to. A record starts without `IsValid`,
 * which means that it waits; an administrator's decision sets it to true or false, and leaving
 * sets it to false together with `IsCancel`. Routes that work on a single existing record get it
 * through helpers that throw when the caller has no right to it, so the code after them can change
 * the stored object directly. Answers that show a record go through `asRecord`, which builds a new
 * object around it.
 */
import { paged } from './core/paged'
import { type Context, fail, get, post, put, requireUser } from './core/route'
import { deliver, Scene } from './deliver'
import type { Store } from './seed'
import { now } from './seed/dates'
import type { MemberCertify } from './seed/people'
import { newID } from './seed/session'

/**
 * A request's fields are all optional here, so each handler has to supply defaults or refuse what
 * is missing.
 */
type Certification = Omit<Partial<MemberCertify>, 'ParkID'> & { ParkID?: number | string }

/** With the applicant. What a write has to say about itself is empty in a stored record. */
function asRecord(store: Store, record: MemberCertify) {
  const Member = store.members.find(({ ID }) => ID === record.MemberID)
  const Account = store.accounts.find(({ MemberID }) => MemberID === record.MemberID)
  const operation = { UserType: null, Source: null, Operation: null, OperationValue: null }
  // `record` is spread after the nulls, so the `CancelStatus` that a cancellation stored replaces
  // the empty one.
  return { ...operation, CancelStatus: null, ...record, Account, Member }
}

/**
 * The caller needs an approved record of the same company with the administrator's permission. A
 * waiting, returned or cancelled one gives no rights, because its `IsValid` isn't true.
 */
const administers = (ctx: Context<unknown>, companyID: number | undefined) => {
  const { MemberID } = requireUser(ctx)
  return ctx.store.certifications.some(
    entry => entry.MemberID === MemberID && entry.CompanyID === companyID && entry.IsValid && isAdmin(entry),
  )
}
/**
 * One entry with ID 1 is enough, whatever other permissions stand beside it.
 */
const isAdmin = ({ Permission }: MemberCertify) => Permission.some(({ ID }) => ID === 1)

/**
 * IDs are compared as text because they may come from the path or from a JSON body. `fail` throws,
 * so callers never get undefined.
 */
function findRecord(ctx: Context<unknown>, id: unknown): MemberCertify {
  return ctx.store.certifications.find(({ ID }) => String(ID) === String(id)) ?? fail(404, '认证信息不存在')
}

/** The record of one's own, or of the staff that one administers. */
function openRecord(ctx: Context<unknown>, id: unknown): MemberCertify {
  const record = findRecord(ctx, id)
  const isOwn = record.MemberID === requireUser(ctx).MemberID
  return isOwn || administers(ctx, record.CompanyID) ? record : fail(403, '没有权限')
}

/** Colleagues may see each other as well. */
function readRecord(ctx: Context<unknown>): MemberCertify {
  const record = findRecord(ctx, ctx.id)
  const { MemberID } = requireUser(ctx)
  const isColleague = ctx.store.certifications.some(
    own => own.MemberID === MemberID && own.IsValid && own.CompanyID === record.CompanyID,
  )
  // Being a colleague opens approved records only. A waiting or returned one falls through to
  // `openRecord`, which admits its owner and the company's administrators.
  return record.IsValid && isColleague ? record : openRecord(ctx, ctx.id)
}

/**
 * Stricter than `openRecord`: owning the record isn't enough, so applicants can't approve
 * themselves unless they already administer the company.
 */
function adminRecord(ctx: Context<unknown>, id: unknown): MemberCertify {
  const record = findRecord(ctx, id)
  return administers(ctx, record.CompanyID) ? record : fail(403, '只有企业管理员可以操作')
}

function apply(ctx: Context<Certification>) {
  const { store, body } = ctx
  const { MemberID } = requireUser(ctx)
  const company = store.companies.find(({ ID }) => ID === body.CompanyID) ?? fail(400, '请选择认证企业')
  const Permission = body.Permission ?? []
  // `IsValid` is left out, so the record waits, and the permissions asked for have no effect in
  // `administers` until it is approved. The park is the company's, not the one in the request.
  const record: MemberCertify = {
    ID: newID(store),
    MemberID,
    ParkID: company.ParkID,
    ParkName: body.ParkName ?? '',
    CompanyID: company.ID,
    CompanyName: company.CustomerName,
    Permission,
    PermissionIDs: Permission.map(({ ID }) => ID).join(),
    PermissionNames: Permission.map(({ Name }) => Name).join(),
    RoleName: '企业认证',
    RealName: body.RealName ?? '',
    Mobile: body.Mobile ?? '',
    PositionName: body.PositionName ?? '',
    InputTime: now(),
    UpdateTime: now(),
  }
  store.certifications.push(record)
  return asRecord(store, record)
}

/** 0 waiting, 1 passed, 2 returned; empty for all. Who has left isn't listed. */
function matchesStatus({ IsValid, IsCancel }: MemberCertify, status: number | undefined): boolean {
  if (status === undefined) return !IsCancel
  // The status is an index into the list: 0 looks for undefined, 1 for true, 2 for false.
  // Cancelled records also have `IsValid` false, so without the first test they would show up
  // among the returned ones.
  return !IsCancel && IsValid === [undefined, true, false][status]
}

export const certificationsWaiting = (store: Store, companyID: number | undefined): number =>
  store.certifications.filter(entry => entry.CompanyID === companyID && matchesStatus(entry, 0)).length

export const certificationRoutes = [
  get('Member/Index/GetCertify/:id', ctx => asRecord(ctx.store, readRecord(ctx))),
  post<Certification>('Member/Index/Certify', apply),

  /** Like the park's server it gives the staff of every company when none is named. */
  get('Member/Index/GetCertifyPaged', ctx => {
    requireUser(ctx)
    const { store, query } = ctx
    const [companyID, parkID, status] = ['CompanyID', 'ParkID', 'CertifyStatus'].map(name => query.number(name))
    // A filter whose parameter is undefined lets everything through. `filter` makes a new array,
    // so sorting by the latest update leaves the store's order alone.
    const rows = store.certifications
      .filter(entry => companyID === undefined || entry.CompanyID === companyID)
      .filter(entry => parkID === undefined || entry.ParkID === parkID)
      .filter(entry => matchesStatus(entry, status) && entry.RealName.includes(query.text('key')))
      .sort((a, b) => b.UpdateTime.localeCompare(a.UpdateTime))
    return paged(
      query,
      rows.map(entry => asRecord(store, entry)),
    )
  }),

  put<Certification[]>('Member/Index/CertifyUpdate', ctx => {
    for (const { ID, IsValid, Remarks } of ctx.body) {
      const record = adminRecord(ctx, ID)
      // A decision can't be changed here: true and false both count as handled, and so does a
      // cancelled record, whose `IsValid` is false.
      if (record.IsValid !== undefined) fail(400, '该申请已经处理')
      // Without this test a missing result would leave the record waiting while the applicant is
      // told that it was returned.
      if (typeof IsValid !== 'boolean') return fail(400, '缺少审核结果')
      Object.assign(record, { IsValid, Remarks: Remarks ?? '', UpdateTime: now() })
      deliver(ctx.store, {
        to: ctx.store.accounts.find(({ MemberID }) => MemberID === record.MemberID)?.ID,
        scene: Scene.SERVICE,
        ParkID: record.ParkID,
        subject: IsValid ? '企业认证审核通过' : '您的企业认证被退回',
        text: `<p>${IsValid ? `您已是“${record.CompanyName}”的员工。` : Remarks}</p>`,
        table: 'STDMemberCertify',
        id: record.ID,
      })
    }
    return true
  }),

  put<Certification>('Member/Index/CertifyCancel', ctx => {
    const { ID, CancelStatus } = ctx.body
    const record = openRecord(ctx, ID)
    if (CancelStatus !== 1 && CancelStatus !== 2) return fail(400, '缺少取消方式')
    // The record stays in the store. `IsValid` false ends the rights of a colleague or
    // administrator, and `IsCancel` keeps it out of the lists.
    Object.assign(record, { IsValid: false, IsCancel: true, CancelStatus, UpdateTime: now() })
    return true
  }),

  put<Certification>('Member/Certify/Put/:id', ctx => {
    const record = adminRecord(ctx, ctx.id)
    const { PermissionIDs = '', PermissionNames = '' } = ctx.body
    // `isAdmin` reads the list and not the texts, so both are replaced together. Without
    // `PermissionIDs` the ID becomes 0, which ends an administrator's rights.
    const Permission = [{ ID: Number(PermissionIDs), Name: PermissionNames }]
    Object.assign(record, { PermissionIDs, PermissionNames, Permission, UpdateTime: now() })
    return true
  }),

  get('Customer/Index/GetSimple', ctx => {
    const { store, query } = ctx
    const companies = store.companies.filter(
      ({ ParkID, CustomerName }) => ParkID === query.number('ParkID') && CustomerName.includes(query.text('key')),
    )
    return paged(query, companies)
  }),
]
