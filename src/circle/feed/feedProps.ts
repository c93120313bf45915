export interface FeedProps {
  /** How often the tabs around the feed have been tapped; absent before the first tap. */
  clickNum?: number
}
