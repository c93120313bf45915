import { fromToday } from '@/corekit'
import type { Account } from '@/services/authorization'
import type { Member } from '@/services/member'
import type { Catalogue } from '@/services/park'
import { certifiesIn, validCertifies } from '@/session/currentCertify'
import { currentPark } from '@/session/park'

/** Who announces the visit: the person who is visited, or the visitor. */
export const VisitorRole = { Respondent: 1, Visitor: 2 } as const
export type VisitorRole = (typeof VisitorRole)[keyof typeof VisitorRole]

const roleNames = { [VisitorRole.Respondent]: '受访者', [VisitorRole.Visitor]: '访客' }

export interface Visit {
  type: VisitorRole
  visitorName: string
  visitorMobile: string
  /** How many come along. */
  visitorNum: string
  /** "yyyy-MM-dd" and "hh:mm". */
  stateDate: string
  visitorTime?: string
  visitorReason: string
  /** The visited company: chosen by a visitor, typed by a respondent. */
  byCompanyName: string
  byCompanyID?: number
  companyName: string
  byUserName: string
  byMobile: string
  /** Who asks. */
  contactName: string
  contactMobile: string
  contactEmail: string
  /** The own company. */
  customerName: string
}

/** The day and the time that count now: a time was meant for its day alone. */
export function timeOf({ stateDate, visitorTime }: Visit): Pick<Visit, 'stateDate' | 'visitorTime'> {
  const day = fromToday(stateDate)
  return { stateDate: day, visitorTime: day === stateDate ? visitorTime : undefined }
}

const PUBLIC_MEMBER = 1

type Person = Partial<Pick<Account, 'RealName' | 'Mobile' | 'Email'>>

/** What a form begins with in a role. */
export function presetsOf(type: VisitorRole, user: Person, member: Partial<Member> | undefined): Partial<Visit> {
  const [company] = validCertifies(member)
  const { CompanyName = '', CompanyID } = company ?? {}
  const { RealName = '', Mobile = '', Email = '' } = (type === VisitorRole.Respondent && member?.Account) || user
  const contact = { contactName: RealName, contactMobile: Mobile, contactEmail: Email, customerName: CompanyName }
  const isHost = type === VisitorRole.Respondent
  return {
    type,
    ...contact,
    byCompanyName: isHost ? CompanyName : '',
    byCompanyID: isHost ? CompanyID : undefined,
    companyName: isHost ? CompanyName : '',
    byUserName: isHost ? RealName : '',
    byMobile: isHost ? Mobile : '',
    visitorName: isHost ? '' : RealName,
    visitorMobile: isHost ? '' : Mobile,
  }
}

/** Who the person probably is; nothing for somebody with another role in the park and without a company. */
export function likelyRole(member: Partial<Member> | undefined): VisitorRole | undefined {
  if (!member) return undefined
  if (validCertifies(member).length) return VisitorRole.Respondent
  return member.Certify?.length || member.MemberRoleID === PUBLIC_MEMBER ? VisitorRole.Visitor : undefined
}

/** Why somebody can't receive visitors; nothing when that is fine. */
export function hostObstacle(member: Partial<Member> | undefined): 'uncertified' | 'pending' | undefined {
  const here = certifiesIn(currentPark().ParkID, member)
  if (here.length) return here[0]?.IsValid ? undefined : 'pending'
  return member?.Certify?.length || member?.MemberRoleID === PUBLIC_MEMBER ? 'uncertified' : undefined
}

/** The order of a visit. The server knows its binding by these spellings. */
export function visitOrder(
  visit: Visit,
  user: Person,
  member: Partial<Member> | undefined,
  { ID, CatalogName }: Catalogue,
) {
  const isGuest = visit.type === VisitorRole.Visitor
  const CustomerID = isGuest ? visit.byCompanyID : validCertifies(member)[0]?.CompanyID
  const reason = toStored(visit.visitorReason)
  return {
    CatalogueName: CatalogName,
    CatalogueID: ID,
    ContactPerson: visit.contactName || user.RealName,
    ContactMobile: visit.contactMobile || user.Mobile,
    ContactEmail: visit.contactEmail || user.Email,
    Description: reason,
    CustomerID,
    CustomerName: visit.customerName,
    Subject: `[${CatalogName}] ${roleNames[visit.type]} ${reason}`,
    FormXML: JSON.stringify({
      访客姓名: visit.visitorName,
      访客电话: visit.visitorMobile,
      陪同人数: visit.visitorNum,
      到访日期: visit.stateDate,
      到访时间: visit.visitorTime,
      受访企业名称: isGuest ? visit.byCompanyName : visit.companyName,
      受访者姓名: visit.byUserName,
      受访者电话: visit.byMobile,
    }),
    bindTableID: CustomerID,
    bindTableName: 'KXCustomer',
  }
}

/** Typed line breaks as stored texts have them. A field keeps what was typed: its keyboard may still be composing it. */
export const toStored = (text: string): string => text.replace(/\r?\n/g, '<br/>').replace(/\s/g, ' ')
