import { alert, dispatch, toast } from '@/corekit'
import type { Member } from '@/services/member'
import { currentCertify } from '@/session/currentCertify'

type CurrentMember = Partial<Member> | undefined

interface Gate {
  (member: CurrentMember, featureName: string, certify: () => void): boolean
  /** The same, without a word. What is free admits nobody in particular as well. */
  admits: (member: CurrentMember, featureName: string) => boolean
}

/** Tells the person why a feature doesn't open. */
type Objection = (featureName: string, certify: () => void) => false

/** Who gets into a feature: everybody certified, or only who is more than staff. */
type Entrance = 'certified' | 'admin'

interface GateRules {
  entranceOf: (featureName: string) => Entrance | undefined
  /** Lets in only who has been passed for certain, not who has an undecided null. */
  isStrict: boolean
}

const GATED_PREFIXES = ['会议室预订', '工位预订', '物业报修', '通讯录', '需求提报', '物业投诉', '停车位申请']

const GATED_NAMES: Partial<Record<string, Entrance>> = {
  会议室预订: 'certified',
  工位预订: 'certified',
  广告位预订: 'certified',
  场地预订: 'certified',
  物业报修: 'certified',
  通讯录: 'certified',
  需求提报: 'certified',
  物业投诉: 'certified',
  停车位申请: 'certified',
  信息填报: 'admin',
  SOHO入驻: 'certified',
}

/** Says that a feature is for companies and offers the certification form. */
export const alertCertifyRequired = (featureName: string, certify: () => void) =>
  offer(`${featureName}功能只对企业用户开放，是否去认证企业？`, certify)

export const alertAdminRequired = (featureName: string, certify: () => void) =>
  offer(`${featureName}功能只对企业管理员开放，是否去认证企业管理员？`, certify)

function offer(message: string, certify: () => void): false {
  alert('操作提示', message, [{ text: '取消' }, { text: '认证', onPress: certify }])
  return false
}

function refuse(message: string): false {
  toast.fail(message, 1)
  return false
}
const refuseWaiting = () => refuse('您的认证申请正在审核，请审核通过后使用')
const refuseReturned = () => refuse('您的认证申请已退回，请审核通过后使用')

/** A gate answers whether the feature may open. If not, it has told the person why. */
function gate({ entranceOf, isStrict }: GateRules): Gate {
  const refusalOf = (member: CurrentMember, featureName: string): Objection | undefined => {
    const entrance = entranceOf(featureName)
    if (!entrance) return undefined
    const certification = currentCertify(member)
    if (!certification) return alertCertifyRequired
    const { IsValid, CancelStatus, PermissionNames } = certification
    if (IsValid === undefined) return refuseWaiting
    if (IsValid === false) return CancelStatus ? alertCertifyRequired : refuseReturned
    if (isStrict && IsValid !== true) return alertCertifyRequired
    return entrance === 'admin' && PermissionNames === '企业员工' ? alertAdminRequired : undefined
  }
  const check = (member: CurrentMember, featureName: string, certify: () => void) =>
    refusalOf(member, featureName)?.(featureName, certify) ?? true
  return Object.assign(check, {
    admits: (member: CurrentMember, featureName: string) => !refusalOf(member, featureName),
  })
}

/** For features known by the beginning of their name. */
export const checkCertifyAccess = gate({
  entranceOf: name => (GATED_PREFIXES.some(prefix => name.startsWith(prefix)) ? 'certified' : undefined),
  isStrict: false,
})

/** For the entries of the home screen and the service hall, known by their whole name. */
export const checkCertifyAccessExact = gate({ entranceOf: name => GATED_NAMES[name], isStrict: true })

/** For the booking of meeting rooms alone: says in one line why somebody has to wait, without a way to certify. */
export function checkMeetingRoomCertify(member: CurrentMember, featureName: string): boolean {
  if (!featureName.startsWith('会议室预订')) return true
  const { IsValid, CancelStatus } = currentCertify(member) ?? { IsValid: false, CancelStatus: 1 }
  if (IsValid === undefined) return refuseWaiting()
  if (IsValid !== false) return true
  return CancelStatus ? refuse('请审核通过后使用') : refuseReturned()
}

interface Waiting {
  /** Whether the person still waits for the feature. */
  isWanted: () => boolean
  certify: () => void
}

/**
 * Whether the gate lets the person into a feature; if not, it has told why. Nobody is refused before the member has been
 * read anew: an administrator may have passed the person meanwhile, or given another role. Once the person has gone on to
 * something else, nothing is said any more.
 */
export async function mayOpen(check: Gate, featureName: string, { isWanted, certify }: Waiting): Promise<boolean> {
  if (check.admits(undefined, featureName)) return true
  let answer: { member: CurrentMember } | undefined
  const callback = (member: CurrentMember) => (answer = { member })
  const isEnough = (member: CurrentMember) => check.admits(member, featureName)
  const fail = (errmsg: string) => isWanted() && toast.fail(errmsg)
  await dispatch({ type: 'member/findMember', isEnough, callback, fail }).then(undefined, () => undefined)
  return answer !== undefined && isWanted() && check(answer.member, featureName, certify)
}
