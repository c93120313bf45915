/** What the home hands to the lists in its tabs. */
export interface HomeListProps {
  /** Whether it is the signed-in person's own. */
  isOwn: boolean
  /** Something has been added or removed: the counts above the tabs follow, and the other lists. */
  onChange: (origin?: unknown) => void
}
