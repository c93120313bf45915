/*
 * Takes uploads in pieces, keeps the finished files in the store and serves them as downloads,
 * previews and pictures. An uploaded file starts without a record: takeChunk gathers its pieces in
 * store.uploads and passes the whole to storeFile, and saveAttach later binds it by BindTableName
 * and BindTableID. Lists and picture routes find files through that pair, while downloads and
 * previews go by the file's ID alone.
 */
import { type Context, FileAnswer, fail, get, post, requireUser } from './core/route'
import type { Store } from './seed'
import { now } from './seed/dates'
import { drawing } from './seed/files'
import { pdf } from './seed/pdf'
import type { StoredFile } from './seed/records'
import { newID } from './seed/session'

/**
 * The keys are lower case, as storeFile writes Ext. Other extensions are sent as plain bytes.
 */
const TYPES: Record<string, string> = {
  svg: 'image/svg+xml',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  gif: 'image/gif',
  webp: 'image/webp',
  pdf: 'application/pdf',
  txt: 'text/plain; charset=utf-8',
}
/** What the server turns into PDFs. */
const OFFICE = ['doc', 'docx', 'wps', 'xls', 'xlsx', 'ppt', 'pptx']

const typeOf = ({ Ext }: StoredFile) => TYPES[Ext] ?? 'application/octet-stream'

/** Callers tell by this name that there is no such picture. */
const NO_PICTURE = 'Assets/images/nopic.jpg'

/** People file applications without signing in, too; such a file has no owner. */
export function storeFile(ctx: Context<unknown>, name: string, content: Uint8Array, binding?: Partial<StoredFile>) {
  // Drawn first because the Url contains it. The binding is spread last and overrides the
  // defaults, so a caller can store a file that belongs to a record from the start.
  const ID = newID(ctx.store)
  const file: StoredFile = {
    ID,
    FileName: name,
    FileSize: content.length,
    Url: `File/Index/Download/${ID}`,
    Ext: /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? '',
    FileUsage: '',
    BindTableName: '',
    BindTableID: '',
    CustomType: 0,
    ownerID: ctx.account?.ID,
    Inputer: ctx.account?.RealName,
    InputTime: now(),
    content,
    ...binding,
  }
  ctx.store.files.push(file)
  return file
}

interface Chunk {
  file?: File
  name?: string
  size?: string
  chunk?: string
  chunks?: string
}

/** Keeps a piece; the one that completes the file gets the file's `ID` and `Url`. */
async function takeChunk(ctx: Context<Chunk>) {
  // The fields of a form arrive as text, hence the Number() calls below. Without chunk and chunks
  // the request counts as a whole file.
  const { file, name = '', size, chunk = 0, chunks = 1 } = ctx.body
  if (typeof file !== 'object' || !name) return fail(400, '没有收到文件')
  const { uploads } = ctx.store
  const key = `${ctx.id}/${size}/${name}`
  const pieces = uploads.get(key) ?? []
  // Set before the await, so that pieces arriving at the same time share one array. Otherwise each
  // could start its own, and the file would not be completed.
  uploads.set(key, pieces)
  pieces[Number(chunk)] = new Uint8Array(await file.arrayBuffer())
  // Pieces may come in any order, and filter skips the holes: when the last of three comes first,
  // the length is 3 already but the count is 1.
  if (pieces.filter(Boolean).length < Number(chunks)) return undefined

  // Forgotten before the size is checked, so that a failed upload can begin again with no old
  // pieces. A missing size fails the check as well.
  uploads.delete(key)
  const content = Buffer.concat(pieces)
  if (content.length !== Number(size)) fail(400, '文件不完整，请重新上传')
  const { ID, Url } = storeFile(ctx, name, content)
  return { ID, Url }
}

interface AttachSaveRequest {
  BindTableName?: string
  BindTableID?: number | string
  CustomType?: number | string
  AddIDs?: number[]
  DeleteIDs?: number[]
  FileUsage?: { AttachID?: number; FileUsage?: string | number }[]
}

/** Binds uploaded files to their record and drops the removed ones. */
function saveAttach(ctx: Context<AttachSaveRequest>) {
  const owner = ctx.account?.ID
  const { BindTableName, BindTableID, CustomType, AddIDs = [], DeleteIDs = [], FileUsage = [] } = ctx.body
  if (!BindTableName || !Number(BindTableID)) return fail(400, '缺少附件所属的记录')
  // Attachments of a KXFlowState can be saved without signing in. The owner is then undefined, and
  // isFresh finds the files uploaded without an account.
  if (BindTableName !== 'KXFlowState') requireUser(ctx)
  const record = { BindTableName, BindTableID: String(BindTableID) }
  const { store } = ctx
  // Only a file of the same owner that has no record yet can be bound, so AddIDs can't move a file
  // from one record to another.
  const isFresh = (file: StoredFile) => file.ownerID === owner && !file.BindTableName
  // Removal comes first: an ID in both lists is dropped, not bound. IDs that the caller may not
  // remove are passed over without an error.
  store.files = store.files.filter(
    file => !(DeleteIDs.includes(file.ID) && ((owner && isOf(file, record)) || isFresh(file))),
  )
  for (const file of store.files) {
    if (AddIDs.includes(file.ID) && isFresh(file)) Object.assign(file, record, { CustomType: Number(CustomType ?? 0) })
  }
  // Runs after the binding, so that files added by the same request can get their usage too. A
  // usage of 0 or none clears it.
  for (const { AttachID, FileUsage: usage } of FileUsage) {
    const file = store.files.find(({ ID }) => ID === AttachID)
    if (file && isOf(file, record)) file.FileUsage = String(usage || '')
  }
  return true
}

type Binding = Pick<StoredFile, 'BindTableName' | 'BindTableID'>

/**
 * Table names match in any letter case. The IDs are compared as strings, which is why callers
 * convert numbers first.
 */
export const isOf = (file: Binding, record: Binding) =>
  file.BindTableName.toLowerCase() === record.BindTableName.toLowerCase() && file.BindTableID === record.BindTableID

/** The files of a record; without `customType` those of all its groups. */
function filesOf({ store, query }: Context<unknown>): StoredFile[] {
  const record = { BindTableName: query.text('BindTableName'), BindTableID: query.text('BindTableID') }
  const group = query.number('customType')
  const usage = query.text('FileUsage')
  // Unbound files have an empty table name and ID, so a query without them would match all of
  // those if the name weren't checked first. FileUsage is a list: "1,3" matches 3, but "13"
  // doesn't.
  return store.files.filter(
    file =>
      record.BindTableName !== '' &&
      isOf(file, record) &&
      (group === undefined || file.CustomType === group) &&
      (usage === '' || file.FileUsage.split(',').includes(usage)),
  )
}

/** Stored path of a record's cover picture, as lists carry it. */
export const coverOf = (store: Store, table: string, id: number) =>
  store.files.find(
    file => isOf(file, { BindTableName: table, BindTableID: String(id) }) && file.FileUsage.split(',').includes('1'),
  )?.Url ?? ''

const picturesOf = (ctx: Context<unknown>) => filesOf(ctx).filter(file => typeOf(file).startsWith('image/'))

/**
 * Keeps the bytes and the owner out of the JSON.
 */
const asRecord = ({ content: _, ownerID: __, ...record }: StoredFile) => record

/**
 * A download may be kept by the phone because its address holds the ID of one file. The picture of
 * a record can be replaced under the same address, so GetPicture leaves isFixed off.
 */
const deliver = (file: StoredFile, isFixed = false) =>
  new FileAnswer(typeOf(file), file.content, file.FileName, isFixed)
const noPicture = () => new FileAnswer('image/svg+xml', drawing('nopic.svg'))

export const fileRoutes = [
  post('File/Index/UploadChunk/:id', takeChunk),
  // Pictures and the phone open stored addresses, and neither sends a token.
  get('File/Index/Download/:id', ({ store, id }) =>
    deliver(store.files.find(({ ID }) => String(ID) === id) ?? fail(404, '文件不存在'), true),
  ),
  /** Browsers show pictures, texts and PDFs as they are. Of office files there is a copy that they can show. */
  get('File/Convert/Preview/:id', ({ store, id }) => {
    const file = store.files.find(({ ID }) => String(ID) === id) ?? fail(404, '文件不存在')
    // These types are shown from their download address; the pattern takes whatever starts with
    // image or text or ends in pdf.
    if (/^(image|text)|pdf$/.test(typeOf(file))) return file.Url
    return OFFICE.includes(file.Ext) ? `File/Convert/Copy/${file.ID}` : fail(415, '文件格式不支持预览')
  }),
  get('File/Convert/Copy/:id', ({ id }) => new FileAnswer('application/pdf', Buffer.from(pdf(`Copy of file ${id}`)))),
  get('File/Index/GetAll', ctx => filesOf(ctx).map(asRecord)),
  get('File/Picture/GetAll', ctx => picturesOf(ctx).map(asRecord)),
  post('File/Index/Post', saveAttach),
  post('File/Picture/Post', saveAttach),
  get('File/Picture/GetPicture', ctx => {
    const [picture] = picturesOf(ctx)
    return picture ? deliver(picture) : noPicture()
  }),
  get('File/Picture/GetPictureUrl', ctx => picturesOf(ctx)[0]?.Url ?? NO_PICTURE),
  get('File/Picture/GetPictureUrls', ctx => picturesOf(ctx).map(({ Url }) => Url)),
  get(NO_PICTURE, noPicture),
]
