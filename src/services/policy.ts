import {
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'
import type { Tag, TagsByClass } from './tag'

/** A tag as bound to a record. */
export interface PolicyApplyTag {
  ID: number
  Name: string
  Code?: string
}

/** Pictures, favourites and shares are bound to "KXPolicy". */
export interface Policy {
  ID: number
  Title?: string
  ShortName?: string
  PublishTime?: string
  /** First and last day of validity. */
  EffectTime?: string
  ExpirationTime?: string
  SourceUrl?: string
  InputTime?: string
  Views?: number
  /** Split by commas. */
  KeyWords?: string
  /** Percent to which it fits the person, in the recommended list. */
  Match?: number
  ApplyTags?: PolicyApplyTag[]
  /** HTML. */
  Content?: Partial<Record<'ContentHTML' | 'Support' | 'Conditions' | 'Process' | 'Documents' | 'Service', string>>
}

export interface PolicyTag extends Tag {
  TagCode?: string
  TagClass?: string
}

export interface PolicyTagClass {
  ClassName: string
  ClassCode?: string
  /** With any, only one of the tags can be chosen. */
  Remarks?: string
  FitTags?: PolicyTag[]
}

/** Tags are saved for an account; the binding has names of its own here. */
export interface UserSetTagRequest {
  ID: Id
  TableName: 'SYSAccount'
  ApplyTags: PolicyApplyTag[]
}

export class PolicyService extends HttpService<Policy> {
  constructor() {
    super('Policy/Index')
  }

  /** Counts a view. No user asked for it, so a failure stays silent. */
  addPolicyView(id: Id): Promise<unknown> {
    return this.httpPut(this.resolveUrl('View', id), undefined, { write: false })
  }

  /** 1 asks for the tags of policies, 2 for those of persons. */
  GetApplyTags(query: { ApplyTagFlags: number[] }): Promise<{ Policy?: PolicyTagClass[] }> {
    return this.httpGet('GetApplyTags', resolveRequestParams(query))
  }

  /** The tags that an account has saved. */
  GetTagApplyInfos(query: { name: 'SYSAccount'; id: Id }): Promise<PolicyTag[] | undefined> {
    return this.httpGet('GetTagApplyInfos', resolveRequestParams(query))
  }

  GetRecommandPolicyPaged(query: PageRequest): Promise<PagedResult<Policy>> {
    return this.httpPage('GetRecommandPolicyPaged', query)
  }

  /** Whether an account has saved any tags. */
  IsHasFit(query: { name: 'SYSAccount'; ID: Id }): Promise<boolean> {
    return this.httpGet('IsHasFit', resolveRequestParams(query))
  }

  UserSetTag(id: Id, body: UserSetTagRequest): Promise<unknown> {
    return this.httpPut(this.resolveUrl('UserSetTag', id), body)
  }

  GetUserPolicyTag(accountID: Id): Promise<TagsByClass | undefined> {
    return this.httpGet(this.resolveUrl('GetUserPolicyTag', accountID))
  }

  SetUserPolicyTag(accountID: Id, body: object): Promise<unknown> {
    return this.httpPut(this.resolveUrl('SetUserPolicyTag', accountID), body)
  }
}

export const policyService = resolveService(PolicyService)
