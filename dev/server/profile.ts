/*
 * Keeps a person's settings as named texts and stores the avatar. Both the settings and the
 * account belong to the signed-in user, and settings() creates an empty object on first use.
 */
import { type Context, fail, get, post, requireUser } from './core/route'
import { isOf, storeFile } from './file'

function settings(ctx: Context<unknown>): Record<string, string> {
  const { ID } = requireUser(ctx)
  const held = ctx.store.profiles.get(ID) ?? {}
  // Stored even when new, so that what callers write into the returned object is kept.
  ctx.store.profiles.set(ID, held)
  return held
}

interface Setting {
  Name?: string
  Value?: string
  /** The message centre spells it so. */
  value?: string
  UserID?: number | string
}

export const profileRoutes = [
  get('Authorization/UserProfile/Get', settings),
  post<Setting>('Authorization/UserProfile/Post', ctx => {
    const { Name, Value, value, UserID } = ctx.body
    const held = settings(ctx)
    if (String(UserID) !== String(ctx.account?.ID)) fail(403, '没有权限')
    held[Name || fail(400, '缺少设置名称')] = Value ?? value ?? ''
    return true
  }),
  post<{ Image?: File }>('Authorization/UserProfile/UploadAvatar', async ctx => {
    const account = requireUser(ctx)
    const { Image } = ctx.body
    if (typeof Image !== 'object') return fail(400, '请选择图片')
    const content = new Uint8Array(await Image.arrayBuffer())
    const record = { BindTableName: 'SYSAccount', BindTableID: String(account.ID) }
    // Earlier files of the account go before the new one is stored; afterwards the filter would
    // remove that as well.
    ctx.store.files = ctx.store.files.filter(file => !isOf(file, record))
    const { Url } = storeFile(ctx, Image.name, content, { ...record, FileUsage: '1' })
    account.Avatar = settings(ctx).Image = Url
    return { Image: Url }
  }),
]
