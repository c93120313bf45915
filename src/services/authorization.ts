import {
  HttpService,
  isAnonymous,
  logout,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
} from '@/corekit'
import { SharedAnswer } from './sharedAnswer'

export interface Account {
  ID: number
  UserName?: string
  LoginName?: string
  NickName?: string
  RealName?: string
  Mobile?: string
  Email?: string
  /** 1 man, 2 woman. */
  Gender?: number
  Birthday?: string | null
  Avatar?: string
  Dept?: string
  MemberID?: number
}

/** An account with what only its owner sees. */
export interface AccountEdit {
  Account: Account
  Positions?: {
    UnitID?: number
    UnitName?: string
    DeptName?: string
    PositionName?: string
    IsPartTime?: boolean
  }[]
}

/** A bound account of a social network. */
export interface SocialBinding {
  OpenPlatformCode: string
  OpenID: string
}

/** The settings of the signed-in person by name, among them "HomeMenus" with a park id. */
export interface UserProfile {
  /** Stored path of the avatar. */
  Image?: string
  /** Ids of the subscribed scenes, joined by commas; absent while the person never chose. */
  NotificationScene?: string
  PolicyUserType?: string
  [name: string]: string | undefined
}

/** One setting to save. */
interface UserSetting {
  Name: string
  Value: string
  UserID: Id
  AppID?: number
}

/** The subscribed scenes to save. The server wants `value` in lower case here. */
interface SceneSetting {
  AppID: 1
  GroupID: 0
  Group: '系统'
  Name: 'NotificationScene'
  value: string
  UserID: Id
}

export class AuthorizationService extends HttpService<Account> {
  private readonly currentUser = new SharedAnswer<Account>(true)
  private readonly edit = new SharedAnswer<AccountEdit>()

  constructor() {
    super('Authorization/Index')
  }

  /** The signed-in account, asked for once; a record without `ID` while nobody is signed in. */
  async getCurrentUser(): Promise<Partial<Account>> {
    return isAnonymous() ? {} : this.currentUser.get(() => this.getCurrentUserRefreshi())
  }

  clearCurrentUser(): void {
    this.currentUser.drop()
  }

  refreshCurrentUser(): Promise<Partial<Account>> {
    this.clearCurrentUser()
    return this.getCurrentUser()
  }

  /** Always a request of its own. */
  getCurrentUserRefreshi(): Promise<Account> {
    return this.httpGet('GetCurrentUser')
  }

  /** Nothing while nobody is signed in. A request under way serves all who ask meanwhile. */
  async getEdit({ id }: { id: Id }): Promise<AccountEdit | undefined> {
    return isAnonymous() ? undefined : this.edit.get(() => this.httpGet(this.resolveUrl('GetEdit', id)))
  }

  /** The whole account. It may be repeated only where no later change can have come between. */
  modifyPersonMessage(body: { Account: Partial<Account> }, id: Id, isRepeatable = false): Promise<unknown> {
    return this.httpPut(this.resolveUrl('PutAccount', id), body, { isRepeatable })
  }

  fastQuery(query: { Mobile?: string }): Promise<PagedResult<Account> | undefined> {
    return this.httpGet('FastQuery', resolveRequestParams(query))
  }

  getSocialAccount(): Promise<SocialBinding[] | undefined> {
    return this.httpGet('AccountAccess')
  }

  /** Sends a code to the new mobile number. */
  sendBindCode(body: { mobile: string; password: string }): Promise<unknown> {
    return this.httpPut('SendEditMobileCode', body)
  }

  bindMobile(body: { mobile: string; code: string }): Promise<unknown> {
    return this.httpPut('EditMobile', body)
  }

  /** Sends a code to somebody who has forgotten the password. */
  sendResetCode(body: { Mobile: string }): Promise<unknown> {
    return this.httpPut('SendGuestResetPwd', body)
  }

  resetPwd(body: { Mobile: string; Code: string; NewPassword: string; ReNewPassword: string }): Promise<unknown> {
    return this.httpPut('GuestResetPwd', body)
  }

  changePwd(body: { OldPassword: string; NewPassword: string; ReNewPassword: string }): Promise<unknown> {
    return this.httpPut('ResetPwd', body)
  }

  logout(): void {
    this.clearCurrentUser()
    logout()
  }
}

export class AuthorizationUserProfileService extends HttpService<UserProfile> {
  private readonly profile = new SharedAnswer<UserProfile | undefined>()

  constructor() {
    super('Authorization/UserProfile')
  }

  /** The whole profile. A request under way serves all who ask meanwhile. */
  getHeadImage(): Promise<UserProfile | undefined> {
    return this.profile.get(() => this.httpGet('Get'))
  }

  uploadAvatar(file: Blob | FormData): Promise<unknown> {
    return this.httpUpload(this.resolveUrl('UploadAvatar'), file)
  }

  uploadPortrait(body: object): Promise<unknown> {
    return this.httpPost('UploadAvatar', body)
  }

  postUserProfile(body: UserSetting): Promise<unknown> {
    return this.httpPost('Post', body, { isRepeatable: true })
  }

  postTake(body: SceneSetting): Promise<unknown> {
    return this.httpPost('Post', body, { isRepeatable: true })
  }

  canclePostTake(body: object): Promise<unknown> {
    return this.httpPost('CancelPost', body)
  }
}

export const authorizationService = resolveService(AuthorizationService)
export const authorizationUserProfileService = resolveService(AuthorizationUserProfileService)
