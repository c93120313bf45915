/*
 * Decides what a person can do with an activity, and carries the registration form to and from the
 * stored contact. offerOf weighs status, head count and own registrations. formOf fills the form
 * from a contact, checksOf tests what was typed, and bodyOf turns it into the fields of a contact
 * again.
 */
import { composeControl, Validators } from '@/corekit'
import type { Activity } from '@/services/activity'
import type { Contact } from '@/services/contact'
import { ActivityStatus, activityStatusText } from './activityStatus'

/** What the foot of an activity offers: to register, to sign in, or the state of things. */
export type Offer = 'signUp' | 'signIn' | { text: string } | undefined

/** `registrations`: those of the person for this activity, absent while nobody knows. */
export function offerOf(activity: Activity | undefined, registrations: readonly Activity[] | undefined): Offer {
  if (!activity || !registrations) return undefined
  // Without a limit, Infinity makes both comparisons with the head count fail, so such an activity
  // is never full.
  const { ActivityStatus: status, AppliedMembers = 0, ApplyMembersMax = Infinity } = activity
  const isOpen = status === ActivityStatus.SignUp
  const isListed = registrations.length > 0
  // More have registered than there is room for.
  if (AppliedMembers > ApplyMembersMax) return { text: isOpen && isListed ? '您已报名' : '已满' }
  if (isOpen) {
    // Asked before the room is: at 10 of 10 a registered person reads 您已报名, not 已满. An absent flag
    // counts as valid; just an explicit false lets the person register again.
    if (registrations[0] && registrations[0].IsRegistValid !== false) return { text: '您已报名' }
    return AppliedMembers === ApplyMembersMax ? { text: '已满' } : 'signUp'
  }
  if (status === ActivityStatus.OnGoing && isListed) return 'signIn'
  // A numeric enum has its numbers as keys at run time, so 0 is found and gives 未开始, while 9 is
  // not and gives undefined.
  return status !== undefined && status in ActivityStatus ? { text: activityStatusText(activity) } : undefined
}

/** What somebody registers with. */
export interface RegistrationForm {
  company?: string
  userName?: string
  mobile?: string
  email?: string
  remarks?: string
}

/**
 * One entry for each checked field, in this order. The remarks have none and may stay empty.
 */
export const checksOf = ({ company, userName, mobile, email }: RegistrationForm): string[][] => [
  composeControl(company, '企业名称', Validators.required),
  composeControl(userName, '姓名', Validators.required),
  composeControl(mobile, '手机号', Validators.required, Validators.cellphone),
  composeControl(email, '邮箱', Validators.required, Validators.email),
]

type ContactBody = Pick<Contact, 'Remarks' | 'ContactName' | 'CompanyName' | 'Mobile' | 'Email'>

export const bodyOf = ({ company, userName, mobile, email, remarks }: RegistrationForm): ContactBody => ({
  Remarks: remarks,
  ContactName: userName,
  CompanyName: company,
  Mobile: mobile,
  Email: email,
})

export const formOf = ({ CompanyName, ContactName, Mobile, Email, Remarks }: ContactBody): RegistrationForm => ({
  company: CompanyName,
  userName: ContactName,
  mobile: Mobile,
  email: Email,
  remarks: Remarks,
})
