/*
 * Turns a short table of activity registrations into contact records, copying name, mobile and
 * email from the account found by login, and the company name from a certification with the same
 * MemberID.
 */
import { moment } from './dates'
import { seedPeople } from './people'

/** Somebody who takes part in something. */
export interface StoredContact {
  ID: number
  BindTableName: string
  BindTableID: string
  InputerID: number
  InputTime: string
  /** Signed in at the activity. */
  IsDefault: boolean
  CompanyName: string
  ContactName: string
  Mobile: string
  Email: string
  Remarks: string
}

/** Who has registered for which activity, and whether they have signed in there. */
const REGISTERED: [login: string, activity: number, days: number, isSigned?: boolean][] = [
  ['linzhixia', 2, -3],
  ['linzhixia', 11, -1],
  ['linzhixia', 4, -9, true],
  ['zhouyuan', 2, -2, true],
]

export function seedContacts() {
  const { accounts, certifications } = seedPeople()
  return {
    contacts: REGISTERED.map(([login, activity, days, IsDefault = false], i): StoredContact => {
      // The login must exist, or this destructuring throws. Without a matching certification the
      // company name stays empty. The third row gives contact 5103 for activity 4, nine days ago
      // at 10:00 and signed in.
      const { ID, MemberID, RealName, Mobile, Email } = accounts.find(({ LoginName }) => LoginName === login)!
      return {
        ID: 5101 + i,
        BindTableName: 'STDActivity',
        BindTableID: String(activity),
        InputerID: ID,
        InputTime: moment(days, '10:00'),
        IsDefault,
        CompanyName: certifications.find(certification => certification.MemberID === MemberID)?.CompanyName ?? '',
        ContactName: RealName,
        Mobile,
        Email,
        Remarks: '',
      }
    }),
  }
}
