import { ActionType, EnumFlowDataTypes, type EventType, type FormControl, type TriggerEvent } from '@/services/flowForm'
import type { Links } from './layout'

export type Control = FormControl & Links

/** Every cell of a sub-table is a control of its own. */
export const cellCode = (table: string, column: string, row: string) => `${table}_${column}_${row}`

/** Only the first event of a kind counts. */
export const firstEvent = (control: FormControl | undefined, ...types: EventType[]): TriggerEvent | undefined =>
  control?.TriggerEvent?.find(({ EventType: type }) => types.includes(type))

/** Some servers send it as a text. */
export const isOfType = ({ DataType }: FormControl, type: EnumFlowDataTypes): boolean =>
  String(DataType ?? EnumFlowDataTypes.String) === String(type)

const RICH_TEXT = 1

export const isRichText = ({ StorageRegion }: FormControl): boolean => StorageRegion === RICH_TEXT

/** Values come as texts, as numbers, or not at all. */
export const asText = (value: unknown): string =>
  typeof value === 'string' ? value : typeof value === 'number' || typeof value === 'boolean' ? String(value) : ''

export const textOf = (control: FormControl | undefined): string => asText(control?.Value)

export const scriptOf = (event: TriggerEvent | undefined): string | undefined =>
  event?.ActionType === ActionType.SCRIPT ? event.ActionArgs : undefined
