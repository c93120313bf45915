import {
  getToken,
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'
import type { Account } from './authorization'
import type { Personal } from './personal'
import { agrees, type IsRecent } from './sameRecord'
import { SharedAnswer } from './sharedAnswer'

export interface Member {
  ID: number
  AccountID: number
  /** 1 public, 2 with a verified name, 3 of a company. */
  MemberRoleID?: number
  IsValid?: boolean
  Account?: Account
  /** In all parks. The first one for a park counts there. */
  Certify?: MemberCertify[]
}

/** A person's certification with a company of a park. Its proof pictures are bound to "STDMemberCertify". */
export interface MemberCertify {
  ID: number
  MemberID?: number
  /** A number or its text: compare it as a number. */
  ParkID: Id
  ParkName?: string
  CompanyID?: number
  CompanyName?: string
  /** Absent or null while nobody has decided, false when returned. */
  IsValid?: boolean | null
  /** Withdrawn or unbound. */
  IsCancel?: boolean
  CancelStatus?: number | null
  /** Roles in the company: 1 administrator, 2 staff, 3 business administrator. */
  Permission?: { ID: number; Name?: string }[]
  PermissionIDs?: string
  PermissionNames?: string
  RoleID?: number
  RoleName?: string
  RealName?: string
  Mobile?: string
  PositionName?: string
  /** Why it was returned. */
  Remarks?: string
  InputTime?: string
  UpdateTime?: string
  /** These four tell the server who does what from where, with every write. */
  UserType?: number | null
  Source?: number | null
  Operation?: string | null
  OperationValue?: number | null
  Account?: Account
  Member?: Member
}

/** The park that a member is in at present. */
export interface MemberConfig {
  AccountID: Id
  CurrentParkID: Id | null
  CurrentParkName: string | null
  MemberRoleID: 1
  MemberRole: '公众会员'
  MemberRoleTagValue: 1
}

/** What everybody may see of somebody. */
export interface UserInfo {
  ImgUrl?: string
  AvatarUrl?: string
  MemberInfo?: Partial<Member>
  Personal?: Partial<Personal>
}

export interface DailySignState {
  IsSign?: boolean
  ContinuitySignDay?: number
  TodayIntegral?: number
  TomorrowIntegral?: number
}

/** `get` takes the id of the account, not of the member. */
export class MemberService extends HttpService<Member> {
  private readonly currentUser = new SharedAnswer<Account>(true)

  constructor() {
    super('Member/Index')
  }

  getCertify(id: Id): Promise<MemberCertify> {
    return this.httpGet(this.resolveUrl('GetCertify', id))
  }

  getCertifyDetail(id: Id): Promise<MemberCertify> {
    return this.getCertify(id)
  }

  getStaffCertify(query: PageRequest): Promise<PagedResult<MemberCertify>> {
    return this.httpPage('GetCertifyPaged', query)
  }

  certify(body: Partial<MemberCertify>): Promise<MemberCertify> {
    const find = async (isRecent: IsRecent) => {
      const own = (await this.get(getToken()?.uid ?? 0)).Certify ?? []
      return own.filter(made => isRecent(made.InputTime) && agrees(body, made, 'ParkID', 'CompanyID'))
    }
    return this.httpPost('Certify', body, { lookUp: { find, place: '企业认证' } })
  }

  /** An administrator's decisions. */
  certifyUpdate(body: MemberCertify[]): Promise<unknown> {
    return this.httpPut('CertifyUpdate', body)
  }

  /** Withdraws an application or unbinds a member. */
  certifyCancel(body: MemberCertify): Promise<unknown> {
    const find = async () => ((await this.getCertify(body.ID)).IsCancel ? [true] : [])
    return this.httpPut('CertifyCancel', body, { lookUp: { find } })
  }

  /** True when the server has noted the park. The app does so by itself, so a failure stays silent. */
  config(body: MemberConfig): Promise<boolean> {
    return this.httpPut('config', body, { write: false })
  }

  GetUserInfo(query: { UserID: Id }): Promise<UserInfo> {
    return this.httpGet('GetUserInfo', resolveRequestParams(query))
  }

  /** Asked for once, until `clearCurrentUser`. */
  getCurrentUser(): Promise<Account> {
    return this.currentUser.get(() => this.httpGet('GetCurrentUser'))
  }

  clearCurrentUser(): void {
    this.currentUser.drop()
  }

  SendResetCode(mobile: string): Promise<unknown> {
    return this.httpGet('SendResetCode', resolveRequestParams({ mobile }, { write: true }))
  }
}

export class MemberCertifyService extends HttpService<MemberCertify> {
  constructor() {
    super('Member/Certify')
  }

  CertifyChangeInfo(body: MemberCertify): Promise<unknown> {
    return this.put(body.ID, body)
  }

  CertifyUntying({ certifyID }: { certifyID: Id }): Promise<unknown> {
    return this.httpPut(this.resolveUrl('Delete', certifyID))
  }
}

export class MemberDailyCheckService extends HttpService {
  constructor() {
    super('Member/DailyCheck')
  }

  /** Signs in for today; true when that counts. */
  getIntegralSign(): Promise<boolean> {
    return this.httpGet('IntegralSign', resolveRequestParams({}, { write: true }))
  }

  getIsSign(): Promise<DailySignState | undefined> {
    return this.httpGet('IsSign')
  }

  getSignDay(query: PageRequest): Promise<unknown> {
    return this.httpGet('GetSignDay', resolveRequestParams(query))
  }

  getContinuitySignDay(): Promise<unknown> {
    return this.httpGet('ContinuitySignDay')
  }
}

export const memberService = resolveService(MemberService)
export const memberCertifyService = resolveService(MemberCertifyService)
export const memberDailyCheckService = resolveService(MemberDailyCheckService)
