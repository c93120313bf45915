import type { Fx, Id } from 'corekit'
import 'member/myCertify.model'

/** Whether an institution is the one for which the person acts. Any may stand in an address. */
export async function isOwnInstitution<S>(fx: Fx<S>, id: Id): Promise<boolean> {
  let own: number | undefined
  await fx.put({ type: 'myCertify/getOwnInstitution', callback: id => void (own = id) })
  return own === Number(id)
}
