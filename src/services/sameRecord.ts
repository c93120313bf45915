import { getToken, type Id, type LookUp } from '@/corekit'

/** Tells of a record's date whether it can come from the present try to write it. */
export type IsRecent = Parameters<NonNullable<LookUp<unknown>['find']>>[0]

const textOf = (value: unknown) => String((value ?? '') as Id).trim()

/**
 * Whether a record of the server says the same as what was sent, in these fields. Lists may leave some out; those say
 * nothing against it.
 */
export const agrees = <Sent extends object>(sent: Sent, record: object, ...fields: (keyof Sent & string)[]): boolean =>
  fields.every(field => {
    const held = (record as Record<string, unknown>)[field]
    return held === undefined || textOf(held) === textOf(sent[field])
  })

/** The account of the signed-in person, by which lists are asked for the own records. */
export const ownID = () => getToken()?.uid
