import { askHost, tellHost } from './bridge'

export interface Place {
  Address: string
  Longitude: number
  Latitude: number
}

/** Where the phone is; nothing if it doesn't know. Rejects when the user refuses to tell. */
export const getLocation = (): Promise<Place | undefined> => askHost<Place>('getLocation')

/** Opens the phone's map navigation. */
export const gotoMap = (name: string, address: string): void => tellHost('gotoMap', { name, address })

export type ScanAnswer =
  | { type: 'MeetingRoom' | 'Activity'; ID: number | string; msg?: undefined }
  /** Nothing was read. */
  | { type?: undefined; msg: string }

export const scan = async (): Promise<ScanAnswer> => (await askHost<ScanAnswer>('scan')) ?? { msg: '' }
