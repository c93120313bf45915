import {
  authProvider,
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type RequestOptions,
  type UploadTrack,
} from '@/corekit'

/** Ties a comment, a file, a favourite or a payment to the record it concerns. */
export interface TableBinding {
  BindTableName: string
  BindTableID: Id
}

/** Selects the pictures of a record. */
export interface PictureQuery extends TableBinding {
  customType?: Id
  /** 1 is the cover picture. */
  FileUsage?: number
  /** Width in pixels of the picture to deliver. */
  FileWidth?: number
  /** Multiplies `FileWidth`, for `getPictureSrc` only. */
  width?: number
  /** A time stamp that defeats caching. */
  key?: Id
}

/** A stored file of a record. */
export interface AttachRecord {
  ID: number
  FileName: string
  /** Bytes. */
  FileSize: number
  Url: string
  Ext: string
  FileUsage?: Id | Id[]
  /** Who uploaded it, and when. */
  Inputer?: string
  InputTime?: string
}

/** What the server answers to the last piece of a file. */
export interface UploadedFile {
  ID: number
  Url: string
}

/** Binds the uploaded and the removed files to a record that has been saved. */
export interface AttachSaveRequest extends TableBinding {
  UploadID: string
  IsChunk: true
  CustomType?: Id
  DeleteIDs: Id[]
  AddIDs: Id[]
  FileUsage: { AttachID?: Id; FileUsage: Id }[]
}

export class FileService extends HttpService<AttachRecord> {
  private counter = 0

  constructor(basePath = 'File/Index', options?: RequestOptions) {
    super(basePath, options)
  }

  /** A new upload id. The counter tells apart what the clock and chance don't. */
  guid(prefix?: string): string {
    const chance = Array.from({ length: 5 }, () => Math.floor(Math.random() * 65_535).toString(32))
    return (prefix || 'wu_') + Date.now().toString(32) + chance.join('') + (this.counter++).toString(32)
  }

  /** The `Authorization` header of the chunk requests. */
  getToken(): string {
    return authProvider.getCurrentToken()
  }

  getUrlToken(): string {
    return authProvider.getUrlToken()
  }

  getSid(): string {
    return authProvider.getSid()
  }

  getRid(): string {
    return authProvider.getRid()
  }

  /** Binds files to their record. */
  override post(body?: unknown): Promise<unknown> {
    return this.httpPost('Post', body, { isRepeatable: true })
  }

  /** Posts a piece of a file. Only the answer to the last one names the stored file. */
  uploadChunk(uploadId: string, piece: FormData, track: UploadTrack): Promise<UploadedFile | undefined> {
    return this.httpUpload(this.resolveUrl('UploadChunk', uploadId), piece, track)
  }

  /** Where all chunks of an upload id go. */
  getUploadUrl(uploadId: string): string {
    return this.addressOf(this.resolveUrl('UploadChunk', uploadId))
  }

  getDownloadUrl(uploadId: string | undefined, file: { ID?: Id; mark?: Id }): string {
    const action = this.resolveUrl('Download', file.mark || file.ID)
    return this.addressOf(`${action}?uploadID=${encodeURIComponent(uploadId ?? '')}&${this.getUrlToken()}`)
  }

  protected addressOf(action: string): string {
    return this.getRootUrl(this.transformUrl(action))
  }
}

/** Whether the server gives a drawing in place of a picture that there isn't. */
export const isNoPicture = (path: string): boolean => path.includes('nopic.jpg')

export class FilePictureService extends FileService {
  constructor(basePath = 'File/Picture', options?: RequestOptions) {
    super(basePath, options)
  }

  /** Server paths of all pictures; `transformUrl` makes addresses of them. */
  getPictureUrls(query: PictureQuery): Promise<string[]> {
    return this.httpGet('GetPictureUrls', resolveRequestParams(query))
  }

  /** Server path of one picture; `isNoPicture` tells whether there is none of that usage. */
  getPictureUrl(query: PictureQuery): Promise<string> {
    return this.httpGet('GetPictureUrl', resolveRequestParams(query))
  }

  /** The address of a picture, without a request. The width asked for is written back into the query. */
  getPictureSrc(query: PictureQuery): string {
    query.FileWidth = (query.FileWidth || 512) * (query.width || 1)
    return this.addressOf(`GetPicture?${resolveRequestParams(query).query}`)
  }

  getAllPictureSrc(query: PictureQuery): string {
    return this.addressOf(`GetPictureUrl?${resolveRequestParams(query).query}`)
  }

  /** Where a rich-text editor posts pictures of its text. */
  getEditorUploadUrl(): string {
    return this.addressOf(`UploadIMG?${this.getUrlToken()}`)
  }
}

/** Turns documents into something that a browser shows. */
export class FileConvertService extends HttpService {
  constructor() {
    super('File/Convert')
  }

  /** The address of the viewable copy of a file. */
  preview(id: Id): Promise<string | undefined> {
    return this.httpGet(this.resolveUrl('Preview', id))
  }
}

export const fileConvertService = resolveService(FileConvertService)
export const fileService = resolveService(FileService)
export const filePictureService = resolveService(FilePictureService)
export { filePictureService as pictureHttpService }
