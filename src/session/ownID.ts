import { getToken } from '@/corekit'

/** The account of the signed-in person, by which lists are asked for the own records. */
export const ownID = () => getToken()?.uid
