/** By what lists of activities can be sorted. */
export const sortTabs = [
  { label: '最新发布', field: 'InputTime' },
  { label: '热门点击', field: 'Views' },
  { label: '最多参与', field: 'AppliedMembers' },
  { label: '活动时间', field: 'StartTime' },
] as const

export interface Sorting {
  tab: number
  /** The direction of each tab: true is descending. */
  descending: readonly boolean[]
}

/** The newest first. */
export const START: Sorting = { tab: 0, descending: [true, false, false, false] }

/** Every tap turns the direction of its tab, also the one that opens it. */
export const turn = ({ descending }: Sorting = START, tab: number): Sorting => ({
  tab,
  descending: descending.map((isDescending, i) => (i === tab ? !isDescending : isDescending)),
})

/** As the server reads it: "Views desc". */
export function orderOf({ tab, descending }: Sorting = START): string {
  return `${sortTabs[tab]?.field ?? ''} ${descending[tab] ? 'desc' : 'asc'}`
}
