import { HttpService, resolveService, type Id, type PagedResult } from '@/corekit'

export enum FileFlag {
  /** A folder; anything else is a file. */
  PaperFile = 0,
  Papers = 1,
  SystemFile = 2,
  ShareFile = 3,
}

export interface FileAttach {
  ID: number
  FileName: string
  /** A MIME type. */
  FileType?: string
  /** Bytes. */
  FileSize?: number
  /** Where the file is stored. */
  FilePath: string
  /** What the phone can open. */
  Url: string
}

/** A folder or a file of the library. */
export interface FileEntry {
  /** Of a folder: the `ParentID` of what it holds. */
  ID: number
  Name: string
  FileFlag: FileFlag
  /** Either opens a folder. */
  IsControl?: boolean
  IsLook?: boolean
  Inputer?: string
  InputTime?: string
  FileSize?: number
  AttachCount?: number
  Attachs?: FileAttach[]
}

interface FileQuery {
  UnitID: Id
  /** Looks through the whole library, whatever the folder. */
  IsIgnoreParentID: boolean
  PageIndex: number
  Key: string
  /** 1 is the library itself. */
  ParentID: Id
  FileFlag?: FileFlag
}

export class FileManageService extends HttpService {
  constructor() {
    super('FileManage/Index')
  }

  getFileList(query: FileQuery): Promise<PagedResult<FileEntry>> {
    return this.httpPage('Get', { ...query })
  }
}

export const fileManageService = resolveService(FileManageService)
