/*
 * Serves activities and the registrations for them. A registration is a contact record in the
 * store, bound to its activity by table name and a textual ID, and to the person by InputerID.
 * AppliedMembers on the activity is kept beside those records, so signing up and cancelling have
 * to change both together. The checks come before either change, since fail is relied on to end
 * the request.
 */
import { paged } from './core/paged'
import { type Context, fail, get, post, put, requireUser } from './core/route'
import { coverOf, isOf } from './file'
import type { Store } from './seed'
import type { StoredContact } from './seed/contacts'
import { now } from './seed/dates'
import { newID } from './seed/session'

const TABLE = 'STDActivity'
const SIGN_UP = 1
const ON_GOING = 2

/**
 * Hands out the store's own object, not a copy, so the counters raised on it by the handlers last.
 */
const find = ({ store }: Context<unknown>, id: string) =>
  store.activities.find(({ ID }) => String(ID) === id) ?? fail(404, '活动不存在或已被删除')

/** As lists carry them: the others count only where there is no cover. */
const picturesOf = (store: Store, id: number) => {
  const record = { BindTableName: TABLE, BindTableID: String(id) }
  return {
    FileUsageUrl: coverOf(store, TABLE, id),
    ImgUrls: store.files.filter(file => isOf(file, record)).map(({ Url }) => Url),
  }
}

const isFor = (contact: StoredContact, activity: string) =>
  contact.BindTableName === TABLE && contact.BindTableID === activity

/** Those of the asking person, with the newest in front. */
const ownRegistrations = (ctx: Context<unknown>) => {
  const { ID } = requireUser(ctx)
  // The filter makes a new array, so sorting leaves the store's order alone, but its elements are
  // still the stored records. Equal times fall back to the higher ID.
  return ctx.store.contacts
    .filter(({ BindTableName, InputerID }) => BindTableName === TABLE && InputerID === ID)
    .sort((a, b) => b.InputTime.localeCompare(a.InputTime) || b.ID - a.ID)
}

type Form = Partial<Pick<StoredContact, 'CompanyName' | 'ContactName' | 'Mobile' | 'Email' | 'Remarks'>>

export const activityRoutes = [
  get('Activity/Index/GetPaged', ({ store, query }) => {
    // No status given means all of them; otherwise the texts become numbers to compare with
    // ActivityStatus.
    const states = query.list('activityStatus').map(Number)
    const rows = store.activities
      .filter(({ ParkID, CatalogueID }) => {
        return ParkID === query.number('parkID') && CatalogueID === query.number('catalogueID')
      })
      .filter(({ Title }) => Title.includes(query.text('key')))
      .filter(({ ActivityStatus }) => !states.length || states.includes(ActivityStatus))
    return paged(
      query,
      rows.map(row => ({ ...row, ...picturesOf(store, row.ID) })),
    )
  }),
  get('Activity/Index/Get/:id', ctx => find(ctx, ctx.id)),
  get('Activity/Index/View/:id', ctx => {
    find(ctx, ctx.id).Views++
    return true
  }),

  /** One activity by its id, or all of the person in a park. */
  get('Activity/Index/Registed', ctx => {
    const { query } = ctx
    // With an ID the park is ignored; without one, only activities of the asked park stay. The
    // activity is joined before that filter because the contact record doesn't hold a ParkID.
    const one = query.text('ID')
    const rows = ownRegistrations(ctx)
      .filter(({ BindTableID }) => !one || BindTableID === one)
      .map(({ BindTableID, InputTime }) => ({ ...find(ctx, BindTableID), Apply: { InputTime } }))
      .filter(({ ParkID }) => one || ParkID === query.number('ParkID'))
      .map(row => ({ ...row, IsRegistValid: true }))
    return paged(query, rows)
  }),
  post<Form>('Activity/Index/Regist/', ctx => {
    const { store, query, body } = ctx
    const account = requireUser(ctx)
    const activity = find(ctx, query.text('activityID'))
    const id = String(activity.ID)
    if (activity.ActivityStatus !== SIGN_UP) fail(400, '该活动当前不能报名')
    // With a maximum of 20, the twentieth person sees 19 and gets in, which makes it 20; the next
    // one is refused.
    if (activity.AppliedMembers >= activity.ApplyMembersMax) fail(400, '报名人数已满')
    if (ownRegistrations(ctx).some(contact => isFor(contact, id))) fail(400, '您已报名，请勿重复提交')
    const { CompanyName = '', ContactName = '', Mobile = '', Email = '', Remarks = '' } = body
    // The fields are picked one by one, so a body can't set the ID, the owner or the time of the
    // record.
    store.contacts.push({
      ...{ ID: newID(store), BindTableName: TABLE, BindTableID: id, InputerID: account.ID, InputTime: now() },
      ...{ IsDefault: false, CompanyName, ContactName, Mobile, Email, Remarks },
    })
    activity.AppliedMembers++
    return true
  }),
  post('Activity/Index/UnRegist/', ctx => {
    const activity = find(ctx, ctx.query.text('activityID'))
    const own = ownRegistrations(ctx).find(contact => isFor(contact, String(activity.ID))) ?? fail(400, '您还没有报名')
    if (activity.ActivityStatus !== SIGN_UP) fail(400, '活动已开始，不能取消报名')
    // indexOf compares by identity and finds the record because own is the stored object. Were it
    // a copy, the result would be -1 and splice would remove the last contact instead.
    ctx.store.contacts.splice(ctx.store.contacts.indexOf(own), 1)
    activity.AppliedMembers--
    return true
  }),
  /** The id is that of the registration. */
  put('Activity/Index/SignIn/:id', ctx => {
    const own = ownRegistrations(ctx).find(({ ID }) => String(ID) === ctx.id) ?? fail(403, '没有您的报名信息')
    if (find(ctx, own.BindTableID).ActivityStatus !== ON_GOING) fail(400, '不在签到时间内')
    // IsDefault serves as the sign-in mark here: it starts as false, and any status other than
    // "true" sets it back to false.
    own.IsDefault = ctx.query.text('status') === 'true'
    return true
  }),

  // ---- Registrations as records of their own

  get('Contact/Index/GetPaged', ({ store, query }) =>
    paged(
      query,
      store.contacts.filter(({ BindTableName, BindTableID }) => {
        return BindTableName === query.text('BindTableName') && query.list('BindTableIDs').includes(BindTableID)
      }),
    ),
  ),
  /** In groups, one for each activity. */
  get('Contact/Index/GetContacts', ctx => {
    // The parameter is compared as one whole ID, so the answer holds one group at most, and an
    // empty list when the person isn't registered.
    const g = ownRegistrations(ctx).filter(contact => isFor(contact, ctx.query.text('bindTableIDs')))
    return { Items: g.length ? [{ g }] : [] }
  }),
  put<Form>('Contact/Index/Put/:id', ctx => {
    const own = ownRegistrations(ctx).find(({ ID }) => String(ID) === ctx.id) ?? fail(403, '没有您的报名信息')
    // All five fields are replaced together, and one missing from the body becomes undefined, so
    // the caller has to send the full form.
    const { CompanyName, ContactName, Mobile, Email, Remarks } = ctx.body
    Object.assign(own, { CompanyName, ContactName, Mobile, Email, Remarks })
    return true
  }),
]
