/*
 * Gathers the pictures that other seeds declare and numbers them as stored files, then adds the
 * files of applications and of the library. Each picture names the table and the ID of the record
 * it belongs to. Its own ID and download address follow from its place in the list, so an
 * insertion shifts all later pictures.
 */
import { readFileSync } from 'node:fs'
import { ACTIVITY_PICTURES } from './activities'
import { APPLICATION_FILES } from './applicationFiles'
import { ARTICLE_PICTURES } from './articles'
import { POST_PICTURES } from './circlePosts'
import { CIRCLE_PICTURES } from './circles'
import { EMPLOYER_PICTURES } from './jobs'
import { LIBRARY_FILES } from './library'
import { MARKET_PICTURES } from './market'
import { AVATARS } from './people'
import { POSITION_PICTURES } from './positions'
import type { Picture, StoredFile } from './records'
import { ROOM_PICTURES } from './resources'
import { PROJECT_PICTURES } from './spaces'
import { WORK_ORDER_PICTURES } from './workOrders'

const PICTURES: Picture[] = [
  ...AVATARS,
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
  ...CIRCLE_PICTURES,
  ...POST_PICTURES,
  ...MARKET_PICTURES,
  ...EMPLOYER_PICTURES,
  ['park.svg', 'KXParkContent', 81, ''],
  ['valley.svg', 'KXParkContent', 81, ''],
]

/**
 * The path starts from the directory of this module, not from the working directory; a missing
 * drawing throws.
 */
export const drawing = (name: string): Uint8Array => readFileSync(`${import.meta.dirname}/../pictures/${name}`)

/**
 * A picture that names no group gets CustomType 0, and one without a name of its own is called
 * after its drawing.
 */
const pictures = () =>
  PICTURES.map(([file, table, id, usage, CustomType = 0, name = file], index): StoredFile => {
    const content = drawing(file)
    return {
      ID: index + 1,
      FileName: name,
      FileSize: content.length,
      Url: `File/Index/Download/${index + 1}`,
      Ext: 'svg',
      FileUsage: usage,
      BindTableName: table,
      BindTableID: String(id),
      CustomType,
      content,
    }
  })

/**
 * The application and library files are constants of their modules, so each call hands out shallow
 * copies; the bytes in content are still shared.
 */
export const seedFiles = () => ({
  files: [...pictures(), ...[...APPLICATION_FILES, ...LIBRARY_FILES].map(file => ({ ...file }))],
  /** The pieces of files on their way, by upload and file. */
  uploads: new Map<string, Uint8Array[]>(),
})
