import type { Id } from '../../../src/corekit'
import type { ResourceOrder } from '../../../src/services/resource'

// What several files of first records speak of.

export interface StoredOrder extends ResourceOrder {
  ParkID: number
  /** The account that booked. */
  InputerID: number
  InputTime: string
  /** The single items, where they are booked by their number. */
  ItemIDs?: Id[]
  /** What points have paid of it. */
  points?: { setID: number; count: number }
}

export interface StoredFollow {
  ID: number
  BindTableName: string
  BindTableID: string
  /** 1 kept, 2 followed, 3 liked, 20 liked article. */
  FollowType: number
  InputerID: number
  Inputer?: string
  InputTime: string
  Title: string
  BindTableValue: string
  /** False: the follow has ended, and only its record is left. */
  IsValid?: boolean
}

export interface Tag {
  ID: number
  TagClass: string
  TagName: string
  TagValue: string
  TagCode: string
  ParentID: number
  Layer: number
}

/** A picture of a first record, by the drawing's file name in "pictures"; `name` is what people called the file. */
export type Picture = [drawing: string, table: string, id: number, usage: string, customType?: number, name?: string]

export interface StoredFile {
  ID: number
  FileName: string
  FileSize: number
  Url: string
  Ext: string
  /** "1" marks the cover picture; several marks are joined by commas. */
  FileUsage: string
  /** Empty until the file is bound to a record. */
  BindTableName: string
  BindTableID: string
  CustomType: number
  ownerID?: number
  Inputer?: string
  InputTime?: string
  content: Uint8Array
}

/** A comment, an evaluation or a post, as somebody sent it. */
export interface StoredTopic {
  ID: number
  BindTableName: string
  BindTableID: string
  Title: string
  ContentHTML: string
  Inputer: string | null
  InputerID: number
  InputTime: string
  IsValid: boolean
  IsEvaluate: boolean
  [field: string]: unknown
}

export interface StoredPost {
  ID: number
  TopicID: number
  /** 0 is the comment itself. */
  Floor: number
  Title: string
  ContentHTML: string
  Inputer: string | null
  InputerID: number
  InputTime: string
  IsValid: boolean
  IsAuthorReply: boolean
  [field: string]: unknown
}
