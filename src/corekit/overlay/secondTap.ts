/** So long after something has appeared, in milliseconds, a tap there is the second one on what stood there before. */
export const SECOND_TAP = 400
