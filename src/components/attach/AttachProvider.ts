import { getToken, insist, isAnonymous, lostText, ServiceError, toast, transformUrl, type Id } from '@/corekit'
import { fileService, type AttachRecord, type AttachSaveRequest, type FileService } from '@/services/file'
import { numLimitOf, refusalOf, type AttachLimits } from './limits'
import { prepare } from './prepare'
import { sendInChunks } from './sendInChunks'
import { signedInAgain } from './signedInAgain'

/** A file of a group: stored with the record, or chosen here. */
export interface AttachFile {
  name: string
  ext: string
  /** Bytes. */
  size: number
  /** Where it can be seen; empty until there is such a place. */
  url: string
  /** Absent until the server has all of it. */
  ID?: number
  FileUsage?: AttachRecord['FileUsage']
  /** Only of files that were chosen here. */
  file?: File
  /** How much of it has gone out, while it is on its way. */
  percentage?: number
  /** It couldn't be uploaded. */
  isError?: boolean
}

export interface AttachOptions extends AttachLimits {
  /** The table of the record that the files belong to, and its id if it is known from the start. */
  tableName?: string
  tableId?: Id
  /** Tells apart several groups of one record. */
  customType?: Id
  /** False: the group holds one file, and a new one takes its place. */
  multiple?: boolean
  /** The form doesn't ask for these files at the moment: nobody misses those that couldn't be uploaded. */
  isUnasked?: boolean
  /** Gets the ids of what was chosen here and is on the server, whenever they change. */
  uploadSuccess?: (ids: number[]) => void
  /** Gets the files that aren't lost, whenever there are others. */
  fileSuccess?: (files: readonly AttachFile[]) => void
}

/** Milliseconds after which people who wait for a list are offered another try. */
const SHORT_WAIT = 5000

/** So many files of a group go up at once. */
const MOST_AT_ONCE = 3

const extensionOf = (name: string) => /\.([^.]+)$/.exec(name)?.[1] ?? ''

const storedFile = ({ ID, FileName, FileSize, Url, Ext, FileUsage }: AttachRecord): AttachFile => {
  return { ID, name: FileName, size: FileSize, url: transformUrl(Url), ext: Ext, FileUsage }
}

/**
 * The files of one group. Chosen files go up at once, before their record needs to exist; `saveAttach` binds them to it.
 * All this outlives the page, which may close as soon as its record is on the way.
 */
export class AttachProvider {
  files: readonly AttachFile[] = []
  /** The server couldn't list what is stored with the record. A refusal is something else: there is nothing to see then. */
  isUnread = false
  /** Ends when it is known what is stored with the record, or that nobody knows; absent while nothing is asked. */
  loading: Promise<void> | undefined
  private readonly uploadID = fileService.guid('attach')
  private readonly uploads = new Map<AttachFile, { ended: Promise<void>; abort: () => void }>()
  private readonly waiting: (() => Promise<void>)[] = []
  private running = 0
  private readonly listeners = new Set<() => void>()
  private loads = 0
  private removedIDs: number[] = []
  private tableID: Id | undefined

  constructor(
    private readonly options: () => AttachOptions,
    private readonly service: FileService,
  ) {
    this.tableID = options().tableId
  }

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  get isInProgress(): boolean {
    return this.uploads.size > 0
  }

  /** Takes all that the limits allow; of too many files none. `url` shows a picture before it is on the server. */
  add(chosen: readonly { file: File; url?: string }[]): void {
    const options = this.options()
    const { multiple = true } = options
    const held = () => (multiple ? this.files : [])
    if (held().length + chosen.length > numLimitOf(options)) return toast.fail('文件数量超过限制！', 3)
    // Whoever keeps the ids of all files would lose those that nobody has seen.
    if (this.isUnread) void this.loadAttach()
    for (const { file, url = '' } of chosen) {
      const refusal = refusalOf(file, held(), options)
      if (refusal) {
        toast.fail(refusal, 1)
        continue
      }
      if (!multiple) for (const old of this.files) this.remove(old)
      const { name, size } = file
      const added: AttachFile = { name, size, ext: extensionOf(name), url, file, percentage: 0 }
      this.change([...this.files, added])
      this.start(added, file)
    }
  }

  /** Uploads what couldn't be uploaded. */
  tryAgain(file: AttachFile): void {
    if (!file.file || !file.isError) return
    Object.assign(file, { isError: undefined, percentage: 0 } satisfies Partial<AttachFile>)
    this.start(file, file.file)
    this.change(this.files)
  }

  /** Also stops its upload. */
  remove(file: AttachFile): void {
    this.uploads.get(file)?.abort()
    if (file.ID) this.removedIDs.push(file.ID)
    this.change(this.files.filter(other => other !== file))
    if (file.ID && file.file) this.reportIDs()
  }

  /** Shows what the server has of a record, or notes that nobody knows. What was chosen here meanwhile stays. */
  loadAttach(id?: Id): Promise<void> {
    const loading = this.readStored(id).finally(() => {
      if (this.loading === loading) this.loading = undefined
    })
    return (this.loading = loading)
  }

  private async readStored(id?: Id): Promise<void> {
    const load = ++this.loads
    if (Number(id) > 0) this.tableID = id
    const { tableName, customType } = this.options()
    if (!tableName || !this.tableID || !(Number(this.tableID) > 0)) return
    this.isUnread = false
    this.showStored([])
    const query = { BindTableName: tableName, BindTableID: this.tableID, customType }
    let records: AttachRecord[] | undefined
    try {
      records = await insist(() => this.service.getAll(query), SHORT_WAIT)
    } catch (error) {
      const { status = 500 } = error as Partial<ServiceError>
      if (load !== this.loads || status < 500) return
      this.isUnread = true
      return this.redraw()
    }
    if (load !== this.loads) return
    this.removedIDs = []
    this.showStored(records?.map(storedFile) ?? [])
    this.reportFiles()
  }

  /**
   * Waits for the files on their way, then binds all to the record. Gives whether there was anything to bind, and rejects if
   * a file was lost: then it can be called again. Where the sign-in has ended, that is once there is a new one.
   */
  async saveAttach(id?: Id): Promise<boolean> {
    const person = getToken()?.uid
    if (Number(id) > 0) this.tableID = id
    for (const file of this.files) this.tryAgain(file)
    const awaited = new Map(this.uploads)
    await Promise.all(Array.from(awaited.values(), ({ ended }) => ended))
    // Nobody should hear that files couldn't be saved when there are none.
    if (!awaited.size && !this.addedIDs.length && !this.removedIDs.length) return false
    const { tableName, customType } = this.options()
    const binding: Partial<AttachSaveRequest> = {
      BindTableName: tableName,
      BindTableID: this.tableID,
      UploadID: this.uploadID,
      IsChunk: true,
      CustomType: customType,
      DeleteIDs: this.removedIDs,
      AddIDs: this.addedIDs,
      FileUsage: this.files.map(({ ID, FileUsage }) => ({ AttachID: ID, FileUsage: [FileUsage || ''].flat().join() })),
    }
    try {
      await this.service.post(binding)
    } catch (error) {
      if (!isAnonymous() || (error as Partial<ServiceError>).status !== 401) throw error
      await signedInAgain(person)
      throw new ServiceError(lostText(this.files.filter(({ file }) => file).length))
    }
    // Those that have arrived are safe.
    if (this.lostCount) throw new ServiceError(lostText(this.lostCount))
    return true
  }

  /** How many files are missing since they couldn't be uploaded. */
  get lostCount(): number {
    return this.options().isUnasked ? 0 : this.files.filter(({ isError }) => isError).length
  }

  private get addedIDs(): number[] {
    return this.files.flatMap(({ file, ID }) => (file && ID ? [ID] : []))
  }

  private start(file: AttachFile, source: File): void {
    const controller = new AbortController()
    const ended = new Promise<void>(resolve => {
      this.waiting.push(() => this.upload(file, source, controller.signal).then(resolve))
    })
    this.uploads.set(file, { ended, abort: () => controller.abort() })
    void this.startWaiting()
  }

  private async startWaiting(): Promise<void> {
    if (this.running === MOST_AT_ONCE) return
    const next = this.waiting.shift()
    if (!next) return
    this.running++
    await next()
    this.running--
    return this.startWaiting()
  }

  private async upload(file: AttachFile, source: File, signal: AbortSignal): Promise<void> {
    const onProgress = (fraction: number) => {
      file.percentage = fraction * 100
      this.redraw()
    }
    try {
      if (signal.aborted) throw signal.reason
      const sent = await prepare(source)
      const { ID, Url } = await sendInChunks(this.uploadID, sent, { signal, onProgress })
      // Removed in the very moment in which it arrived.
      if (signal.aborted) this.removedIDs.push(ID)
      Object.assign(file, { ID, url: file.url || transformUrl(Url), name: sent.name, size: sent.size })
    } catch {
      file.isError = !signal.aborted
    }
    file.percentage = undefined
    this.uploads.delete(file)
    if (signal.aborted) return
    this.redraw()
    if (file.isError) this.reportFiles()
    else this.reportIDs()
  }

  private showStored(records: AttachFile[]): void {
    const own = this.files.filter(({ file, ID }) => file && !records.some(record => record.ID === ID))
    this.redraw([...records, ...own])
  }

  private change(files: readonly AttachFile[]): void {
    this.redraw(files)
    this.reportFiles()
  }

  private reportFiles(): void {
    this.options().fileSuccess?.(this.files.filter(({ isError }) => !isError))
  }

  private reportIDs(): void {
    this.options().uploadSuccess?.(this.addedIDs)
  }

  /** The files themselves change while they go up; views look at the list. */
  private redraw(files = this.files): void {
    this.files = [...files]
    for (const listener of this.listeners) listener()
  }
}
