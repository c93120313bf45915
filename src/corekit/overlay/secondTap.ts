/**
 * So long after something has appeared, in milliseconds, a tap there is the second one on what stood there before. Where
 * one tap follows another, their `timeStamp` tells: a slow phone gets to the second one late.
 */
export const SECOND_TAP = 400
