/** What an order form tells of its latest order. */
export interface Ordering {
  /** Ends when nobody waits for that order any more. */
  ordering?: Promise<void>
}
