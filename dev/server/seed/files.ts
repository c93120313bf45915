import { readFileSync } from 'node:fs'
import { ACTIVITY_PICTURES } from './activities'
import { APPLICATION_FILES } from './applicationFiles'
import { ARTICLE_PICTURES } from './articles'
import { POSITION_PICTURES } from './positions'
import { ROOM_PICTURES } from './resources'
import { PROJECT_PICTURES } from './spaces'
import { WORK_ORDER_PICTURES } from './workOrders'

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

/** A picture of a first record, by the drawing's file name in "pictures". */
export type Picture = [drawing: string, table: string, id: number, usage: string]

const PICTURES: Picture[] = [
  ['avatar.svg', 'SYSAccount', 1001, '1'],
  ['park.svg', 'KXPark', 71, '1'],
  ['room-lounge.svg', 'KXPark', 71, ''],
  ['room-stage.svg', 'KXPark', 71, ''],
  ['room-talk.svg', 'KXPark', 71, ''],
  ['valley.svg', 'KXPark', 72, '1'],
  ['room-classroom.svg', 'KXPark', 72, ''],
  ...ROOM_PICTURES,
  ...POSITION_PICTURES,
  ...PROJECT_PICTURES,
  ...ACTIVITY_PICTURES,
  ...ARTICLE_PICTURES,
  ...WORK_ORDER_PICTURES,
  ['work-card.svg', 'STDMemberCertify', 4004, ''],
  ['work-card.svg', 'STDMemberCertify', 4005, ''],
]

export const drawing = (name: string): Uint8Array => readFileSync(`${import.meta.dirname}/../pictures/${name}`)

const pictures = () =>
  PICTURES.map(([name, table, id, usage], index): StoredFile => {
    const content = drawing(name)
    return {
      ID: index + 1,
      FileName: name,
      FileSize: content.length,
      Url: `File/Index/Download/${index + 1}`,
      Ext: 'svg',
      FileUsage: usage,
      BindTableName: table,
      BindTableID: String(id),
      CustomType: 0,
      content,
    }
  })

export const seedFiles = () => ({
  files: [...pictures(), ...APPLICATION_FILES.map(file => ({ ...file }))],
  /** The pieces of files on their way, by upload and file. */
  uploads: new Map<string, Uint8Array[]>(),
})
