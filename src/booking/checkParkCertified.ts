import { toast, type Id } from '@/corekit'
import type { Member } from '@/services/member'
import { certifiesIn } from '@/session/currentCertify'

/** Whether the person may book in a park; says why not. The first certification for the park counts. */
export function checkParkCertified(member: Member, parkName = '', parkID?: Id): boolean {
  const [certify] = certifiesIn(parkID, member)
  const refuse = (text: string) => {
    toast.info(text, 2)
    return false
  }
  if (!certify) return refuse(`${parkName}园区未认证，请审核通过后使用`)
  // Nobody has decided yet.
  if (certify.IsValid === undefined || certify.IsValid === null) {
    return refuse(`您在${parkName}园区的认证申请正在审核，请审核通过后使用`)
  }
  if (certify.IsValid) return true
  if (certify.CancelStatus) return refuse(`${parkName}园区未认证，请审核通过后使用`)
  return refuse(`您在${parkName}园区的认证申请已退回，请审核通过后使用`)
}
