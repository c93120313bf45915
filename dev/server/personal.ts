/*
 * Serves a person's own record and the tags chosen to describe that person. The handlers pass
 * through checkOwner, which compares the table and ID asked for with the signed-in account and
 * hands back the account's ID as text. Records are bound by that text, while the tag map has
 * numeric keys, so the tag handlers convert it. The code relies on fail not returning.
 */
import { type Context, fail, get, post, put, requireUser } from './core/route'
import { newID } from './seed/session'

type Fields = Record<string, unknown>

/** Only one's own record may be read and written. */
export function checkOwner(ctx: Context<unknown>, table: unknown, id: unknown): string {
  const owner = String(requireUser(ctx).ID)
  return table === 'SYSAccount' && String(id) === owner ? owner : fail(403, '没有权限')
}

export const personalRoutes = [
  get('Personal/Index/GetByQuery', ctx => {
    const owner = checkOwner(ctx, ctx.query.text('BindTableName'), ctx.query.text('BindTableID'))
    return ctx.store.personals.find(({ BindTableID }) => BindTableID === owner)
  }),
  post<Fields>('Personal/Index/Post', ctx => {
    const { BindTableName, BindTableID } = ctx.body
    const owner = checkOwner(ctx, BindTableName, BindTableID)
    // The spread comes first, so that an ID or owner sent by the client is overwritten.
    const record = { ...ctx.body, ID: newID(ctx.store), BindTableName: 'SYSAccount', BindTableID: owner }
    ctx.store.personals.push(record)
    return record
  }),
  put<Fields>('Personal/Index/Put/:id', ctx => {
    const record = ctx.store.personals.find(({ ID }) => String(ID) === ctx.id) ?? fail(404, '记录不存在')
    // The owner is known only from the record found, so an unknown ID gives 404 before ownership
    // is checked.
    checkOwner(ctx, record.BindTableName, record.BindTableID)
    const { ID, BindTableName, BindTableID } = record
    Object.assign(record, ctx.body, { ID, BindTableName, BindTableID })
    return record
  }),

  get('Policy/Index/GetUserPolicyTag/:id', ctx => {
    const chosen = ctx.store.personTags.get(Number(checkOwner(ctx, 'SYSAccount', ctx.id))) ?? []
    return Object.fromEntries(
      ctx.store.personClasses.map(({ ClassCode }) => [
        ClassCode,
        ctx.store.tags.filter(({ ID, TagClass }) => TagClass === ClassCode && chosen.includes(ID)),
      ]),
    )
  }),
  put<{ ApplyTags?: { ID: number }[] }>('Policy/Index/SetUserPolicyTag/:id', ctx => {
    const owner = Number(checkOwner(ctx, 'SYSAccount', ctx.id))
    // What the person has chosen for policies stays.
    const classes = ctx.store.personClasses.map(({ ClassCode }) => ClassCode)
    const isPersonal = (id: number) =>
      ctx.store.tags.some(({ ID, TagClass }) => ID === id && classes.includes(TagClass))
    // One list holds both kinds of tags. If 1 is personal and 9 is not, applying 2 to [1, 9] gives
    // [9, 2].
    const others = (ctx.store.personTags.get(owner) ?? []).filter(id => !isPersonal(id))
    ctx.store.personTags.set(owner, [...others, ...(ctx.body.ApplyTags ?? []).map(({ ID }) => ID)])
    return true
  }),
]
