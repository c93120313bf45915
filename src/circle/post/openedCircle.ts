import type { Match } from '@/corekit'

const FROM_CIRCLE = /\/(circleDetail\/:ID\/topic\/:topicID|topic\/:topicID\/:ID)$/

/**
 * The circle that a post was opened from. Other addresses name circles too, such as the one through which people came to
 * the home of the author.
 */
export const openedCircle = ({ path, params }: Match): string | undefined =>
  FROM_CIRCLE.test(path) ? params.ID : undefined
