import { pageAddress } from '@/corekit'
import { currentPark } from '@/session/park'

const PARK = 'parkid'

/** The park that the present address names, if it does. */
export const parkInAddress = (): number | undefined =>
  Number(new URLSearchParams(pageAddress.route.split('?')[1]).get(PARK)) || undefined

/**
 * The address of the page in front with the current park: whoever opens it may be in another one. What an earlier link
 * said of the same is replaced.
 */
export function addressWithPark(more: Record<string, string> = {}): string {
  const [path, query] = pageAddress.route.split('?')
  const params = new URLSearchParams(query)
  for (const [name, value] of Object.entries({ [PARK]: currentPark().ParkID ?? '', ...more })) {
    params.delete(name)
    params.append(name, value)
  }
  return pageAddress.linkTo(`${path}?${params}`)
}
