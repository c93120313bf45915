import { formatDate } from '@/corekit'
import type { ResourceQuery } from '@/services/resource'
import { roomQuery } from './roomQuery'

const stamp = (moment: string | undefined) => formatDate(moment, 'yyyy/MM/dd hh:mm:ss')

/** As for rooms, but for the spelling of the window; and what is typed replaces the text that the list was opened with. */
export function positionQuery(...[list, filter]: Parameters<typeof roomQuery>): ResourceQuery {
  const addressKey = filter.key === undefined ? list.addressKey : undefined
  const { StartDate, EndDate, ...query } = roomQuery({ ...list, addressKey }, filter)
  return { ...query, startDate: stamp(StartDate), endDate: stamp(EndDate) }
}
