/*
 * Builds the accounts with their passwords, members, certifications and profiles from tables of
 * tuples. PEOPLE is completed by two pushes while the module loads, and seedPeople numbers its
 * rows by position, so their order fixes ids and mobile numbers. seedCertifications then joins
 * CERTIFICATIONS to the accounts by login and to the companies by id. Avatar paths and AVATARS
 * both come from PICTURED and rely on its order.
 */
import { moment } from './dates'
import { seedParks } from './parks'
import type { Picture } from './records'

export interface Account {
  ID: number
  MemberID: number
  UserName: string
  LoginName: string
  NickName: string
  RealName: string
  Mobile: string
  Email: string
  Gender: number
  Birthday: string | null
  Avatar: string
  Dept: string
}

interface Member {
  ID: number
  AccountID: number
  MemberRoleID: number
  MemberRole: string
  CurrentParkID?: number
  CurrentParkName?: string
}

/**
 * PermissionIDs and PermissionNames repeat as text what Permission holds. The seed gives each
 * record one role, so both are single values here.
 */
export interface MemberCertify {
  ID: number
  MemberID: number
  ParkID: number
  ParkName: string
  CompanyID: number
  CompanyName: string
  /** Absent while nobody has decided, false when returned or ended. */
  IsValid?: boolean
  IsCancel?: boolean
  /** 1 withdrawn, 2 unbound. */
  CancelStatus?: number
  Permission: { ID: number; Name: string }[]
  PermissionIDs: string
  PermissionNames: string
  RoleName: string
  RealName: string
  Mobile: string
  PositionName: string
  Remarks?: string
  InputTime: string
  UpdateTime: string
}

const ADMIN = { ID: 1, Name: '企业管理员' }
const STAFF = { ID: 2, Name: '企业员工' }
const BUSINESS_ADMIN = { ID: 3, Name: '业务管理员' }

export const PASSWORD = 'qingyu2026'
/**
 * One account gets this in place of PASSWORD, picked by its login in seedPeople.
 */
const WEAK_PASSWORD = 'abcdef'

type Person = [login: string, name: string, nick: string, gender: number, birthday: string | null, dept: string]

/** The first has the mobile number 13800138000, the next 13800138001 and so on. */
const PEOPLE: Person[] = [
  ['linzhixia', '林知夏', '知夏', 2, '1992-06-18', '行政中心'],
  ['zhouyuan', '周屿安', '屿安', 1, '1995-03-02', '研发一部'],
  ['chenwanzhou', '陈晚舟', '晚舟', 1, null, ''],
  ['xuwenxi', '许闻溪', '闻溪', 2, '1998-11-27', '市场部'],
  ['shenshuhe', '沈书禾', '书禾', 2, '1996-09-09', '产品部'],
  ['jiangyubai', '江予白', '予白', 1, '1990-01-15', '财务部'],
  ['gunanqiao', '顾南乔', '南乔', 2, '1988-04-23', '总经办'],
  ['luxingye', '陆星野', '星野', 1, '1994-07-30', '生产部'],
  ['yeqinghe', '叶清和', '清和', 1, '1986-12-05', '综合管理部'],
  ['sunianchu', '苏念初', '念初', 2, '1997-02-14', '设计部'],
  ['chengyizhou', '程亦舟', '亦舟', 1, '1991-08-08', '运营部'],
  ['hanruotang', '韩若棠', '若棠', 2, null, ''],
]

/** So many that the staff of the first company fills two pages. */
const COLLEAGUES =
  '方知许 宋南枝 梁见川 唐语冰 蒋承宇 邓清晏 冯既白 曹疏影 彭望舒 潘以宁 袁听澜 董书砚 余知微 苏景行 吕安歌 丁远山'.split(
    ' ',
  )
// The twelve rows above come first, so these sixteen get the ids 1013 to 1028. The nickname is the
// name without its first character, and the gender alternates between 1 and 2.
PEOPLE.push(
  ...COLLEAGUES.map((name, i): Person => [`staff${i + 1}`, name, name.slice(1), (i % 2) + 1, null, '研发二部']),
)

/** For the letters of the address book; the last one has no name yet. */
const LATE_STARTERS = ['欧阳靖', 'Amy', '']
// Pushed last, as ids 1029 to 1031, so that the ids before them stay put. Someone without a name
// still gets a nickname.
PEOPLE.push(...LATE_STARTERS.map((name, i): Person => [`late${i + 1}`, name, name || '小舟', 1, null, '研发二部']))

/**
 * The days are negative for the past. Leaving out isValid keeps it undefined, which stands for
 * undecided, so it must not be defaulted to false.
 */
type Certification = [
  login: string,
  companyID: number,
  role: { ID: number; Name: string },
  days: number,
  isValid?: boolean,
  remarks?: string,
]

/**
 * Ids count from 4001 in this order, and messages.ts refers to two of them: 4001, the approved
 * first row, and 4005, the returned fifth. A new row belongs at the end. A login may appear more
 * than once, for someone certified at two companies.
 */
const CERTIFICATIONS: Certification[] = [
  ['linzhixia', 301, ADMIN, -420, true],
  ['zhouyuan', 301, STAFF, -180, true],
  ['xuwenxi', 303, STAFF, -60, true],
  ['shenshuhe', 301, STAFF, -1],
  ['jiangyubai', 301, STAFF, -5, false, '证明材料不清晰，请重新上传工牌或在职证明'],
  ['gunanqiao', 302, ADMIN, -700, true],
  ['luxingye', 302, STAFF, -240, true],
  ['yeqinghe', 305, ADMIN, -365, true],
  ['sunianchu', 303, STAFF, -90, true],
  ['sunianchu', 306, STAFF, -30, true],
  ['chengyizhou', 301, BUSINESS_ADMIN, -150, true],
  ...COLLEAGUES.map((_, i): Certification => [`staff${i + 1}`, 301, STAFF, -200 - i, true]),
  ...LATE_STARTERS.map((_, i): Certification => [`late${i + 1}`, 301, STAFF, -300 - i, true]),
]

/** Who has a picture, by the drawing's file name. These are the first files, in this order. */
const PICTURED: [id: number, drawing: string][] = [
  [1001, 'avatar.svg'],
  [1005, 'room-lounge.svg'],
  [1008, 'park.svg'],
  [1010, 'valley.svg'],
  [1011, 'room-talk.svg'],
]
export const AVATARS = PICTURED.map(([id, drawing]): Picture => [drawing, 'SYSAccount', id, '1'])
const avatarPath = (account: number) => {
  // The path carries the place in PICTURED, not the account's id: 1005 stands second and gets the
  // path ending in 2. findIndex gives -1 for an account without a picture, which would otherwise
  // become a path ending in 0.
  const index = PICTURED.findIndex(([id]) => id === account)
  return index < 0 ? '' : `File/Index/Download/${index + 1}`
}

/**
 * Accounts come first because the passwords, members and certifications are derived from them. ID
 * and MemberID run in step, so the fifth person is account 1005 and member 2005.
 */
export function seedPeople() {
  const accounts = PEOPLE.map(([login, name, nick, gender, birthday, dept], index): Account => {
    return {
      ID: 1001 + index,
      MemberID: 2001 + index,
      UserName: login,
      LoginName: login,
      NickName: nick,
      RealName: name,
      Mobile: String(13800138000 + index),
      Email: `${login}@example.com`,
      Gender: gender,
      Birthday: birthday,
      Avatar: avatarPath(1001 + index),
      Dept: dept,
    }
  })
  // In the profiles a later entry replaces an earlier one with the same id. Account 1002 has its
  // own entry at the end, so adding it to PICTURED as well would lose its Image.
  return {
    accounts,
    passwords: new Map(accounts.map(({ ID, LoginName }) => [ID, LoginName === 'xuwenxi' ? WEAK_PASSWORD : PASSWORD])),
    members: accounts.map(({ ID, MemberID }): Member => ({
      ID: MemberID,
      AccountID: ID,
      MemberRoleID: 1,
      MemberRole: '公众会员',
    })),
    certifications: seedCertifications(accounts),
    /** The settings of each account by name. Who never chose message scenes has no `NotificationScene`. */
    profiles: new Map<number, Record<string, string>>([
      ...PICTURED.map(([id]): [number, Record<string, string>] => [id, { Image: avatarPath(id) }]),
      [1002, { NotificationScene: '3,12' }],
    ]),
  }
}

function seedCertifications(accounts: Account[]): MemberCertify[] {
  const { parks, companies } = seedParks()
  return CERTIFICATIONS.map(([login, companyID, role, days, IsValid, Remarks], index) => {
    // A login or company id that doesn't exist throws when its fields are read below.
    const account = accounts.find(({ LoginName }) => LoginName === login)!
    const company = companies.find(({ ID }) => ID === companyID)!
    // The park is the company's: a certification at company 305 belongs to park 2. PositionName is
    // filled with the account's department, and both times fall on the same day.
    return {
      ID: 4001 + index,
      MemberID: account.MemberID,
      ParkID: company.ParkID,
      ParkName: parks.find(({ ID }) => ID === company.ParkID)!.ParkName,
      CompanyID: company.ID,
      CompanyName: company.CustomerName,
      IsValid,
      Permission: [role],
      PermissionIDs: String(role.ID),
      PermissionNames: role.Name,
      RoleName: '企业认证',
      RealName: account.RealName,
      Mobile: account.Mobile,
      PositionName: account.Dept,
      Remarks,
      InputTime: moment(days, '10:20'),
      UpdateTime: moment(days, '15:40'),
    }
  })
}
