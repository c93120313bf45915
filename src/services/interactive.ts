import {
  getToken,
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'
import type { TableBinding } from './file'
import { agrees, type IsRecent } from './sameRecord'

/** What comments, posts and replies have in common. */
interface Contribution {
  ID: number
  InputerID?: number
  Inputer?: string | null
  /** Avatar of the author. */
  ImgUrl?: string
  CompanyName?: string
  Title?: string
  ContentHTML?: string
  InputTime?: string
  IsValid?: boolean
  ParkID?: Id | null
  Source?: string
  IsEvaluate?: boolean
  /** Whether the signed-in person likes it. */
  IsPraise?: boolean
  PraisePoints?: number
}

/** A comment, an evaluation or a post of a circle. */
export interface Topic extends Contribution {
  BindTableName?: string
  BindTableID?: Id
  BindTableValue?: string
  /** Pictures of a post. */
  ImgUrls?: string[]
  /** How many comments a post has. */
  Replies?: number
  /** Whether the signed-in person follows the author. */
  IsFollow?: boolean
  /** Stars of an evaluation, 0 to 5. */
  RateScore?: number
  /** Names of the chosen tags of an evaluation, joined by commas. */
  Remarks?: string
  IsAnonymous?: boolean
  /** Newest first. */
  TopicPosts?: TopicPost[]
}

/** A reply to a comment, or a comment on a post of a circle. */
export interface TopicPost extends Contribution {
  TopicID?: number
  ReplyID?: number
  ReplyPerson?: string | null
  BindTableName?: string
  BindTableID?: Id
  /** 0 is the post itself. */
  Floor?: number
  IsAuthorReply?: boolean
  /** The replies, in the order that the query asks for. */
  ChildTopicPost?: TopicPost[]
}

/** The report of a post. */
export interface Tipoff extends TableBinding {
  BindTableValue?: string
  ParkID?: Id | null
  Source: number
  ReasonValue: string
  ReasonName: string
  Remarks: string
}

export enum FollowType {
  Favorite = 1,
  /** Of a person. */
  Follow = 2,
  /** Of a post, a comment or a reply. */
  Like = 3,
  LikeArticle = 20,
}

/** Follows, likes or keeps a record. Absent, `followType` means a favourite. */
export interface FollowRequest extends TableBinding {
  BindTableValue?: string
  Title?: string
  ParkID?: Id | null
  CompanyName?: string
  followType?: FollowType
}

export interface FollowRecord extends TableBinding {
  ID?: number
  BindTableValue?: string
  Title?: string
  FollowType?: FollowType
  InputerID?: number
  Inputer?: string
  InputTime?: string
  IsValid?: boolean
}

const isOwn = ({ InputerID, InputTime }: Contribution, isRecent: IsRecent) =>
  isRecent(InputTime) && Number(InputerID) === Number(getToken()?.uid)

export class InteractiveTopicService extends HttpService<Topic> {
  constructor() {
    super('Interactive/Topic')
  }

  getCommentListPaged(query: PageRequest): Promise<PagedResult<Topic>> {
    return this.getPaged(query)
  }

  /** With the replies to each comment. */
  getAPPCommentListPaged(query: PageRequest): Promise<PagedResult<Topic>> {
    return this.httpPage('GetAllTopicPage', query)
  }

  /** The saved record, or a mere true; anything false means that it wasn't saved. */
  override post(body: Partial<Topic>): Promise<Topic | boolean> {
    const { BindTableName, BindTableID } = body
    const find = async (isRecent: IsRecent) => {
      const query = {
        BindTableName,
        BindTableID,
        InputerID: getToken()?.uid,
        PageIndex: 1,
        PageSize: 20,
        orderBy: 'InputTime desc',
      }
      const newest = (await this.getPaged(query)).Items || []
      return newest.filter(made => isOwn(made, isRecent) && agrees(body, made, 'Title', 'ContentHTML'))
    }
    return this.httpPost('Post', body, { lookUp: { find, place: BindTableName === 'STDCircle' ? '全部动态' : '评论' } })
  }

  postComment(body: Partial<Topic>): Promise<Topic | boolean> {
    return this.post(body)
  }

  deletListItem({ ID }: { ID: Id }): Promise<unknown> {
    return this.delete(ID)
  }

  getfirstTopicComment(id: Id): Promise<Topic> {
    return this.get(id)
  }

  getCommentList(query: PageRequest): Promise<unknown> {
    return this.httpGet('getCommentList', resolveRequestParams(query))
  }

  isFollow(query: PageRequest): Promise<boolean> {
    return this.httpGet('IsFollow', resolveRequestParams(query))
  }
}

export class InteractiveTopicPostService extends HttpService<TopicPost> {
  constructor() {
    super('Interactive/TopicPost')
  }

  override post(body: Partial<TopicPost>): Promise<unknown> {
    const { TopicID } = body
    const find = async (isRecent: IsRecent) => {
      const newest =
        (await this.getPaged({ TopicID, PageIndex: 1, PageSize: 50, orderBy: 'InputTime desc' })).Items || []
      const same = newest.filter(made => isOwn(made, isRecent) && agrees(body, made, 'ReplyID', 'ContentHTML'))
      return same.map(({ ID }) => ID)
    }
    return this.httpPost('Post', body, { lookUp: { find, place: '评论' } })
  }

  getCommentReplyListPaged(query: PageRequest): Promise<PagedResult<TopicPost>> {
    return this.getPaged(query)
  }

  /** With the replies to each comment. */
  getPagedWithChild(query: PageRequest): Promise<PagedResult<TopicPost>> {
    return this.httpPage('GetPagedWithChild', query)
  }

  postCommentReply(body: Partial<TopicPost>): Promise<unknown> {
    return this.post(body)
  }

  deletListItem({ ID }: { ID: Id }): Promise<unknown> {
    return this.delete(ID)
  }
}

export class InteractiveTipoffService extends HttpService<Tipoff> {
  constructor() {
    super('Interactive/Tipoff')
  }

  /** What names the new report. */
  submitTopicReport(body: Tipoff): Promise<unknown> {
    return this.post(body)
  }
}

/** The answers to changes are true when they have been made. */
export class InteractiveFollowService extends HttpService<FollowRecord> {
  constructor() {
    super('Interactive/Follow')
  }

  isFollow(query: TableBinding & { FollowType: FollowType }): Promise<boolean> {
    return this.httpGet('IsFollow', resolveRequestParams(query))
  }

  follow(query: FollowRequest): Promise<boolean> {
    return this.httpGet('Follow', resolveRequestParams(query, { write: true }))
  }

  unFollow(query: FollowRequest): Promise<boolean> {
    return this.httpGet('UnFollow', resolveRequestParams(query, { write: true }))
  }

  UnFollowValid(body: FollowRequest): Promise<boolean> {
    return this.httpPut('UnFollowValid', body)
  }

  GetFollowCount(query: FollowRequest): Promise<number> {
    return this.httpGet('GetCount', resolveRequestParams(query))
  }

  GetPaged(query: PageRequest): Promise<PagedResult<FollowRecord>> {
    return this.getPaged(query)
  }
}

export const interactiveTopicService = resolveService(InteractiveTopicService)
export const interactiveTopicPostService = resolveService(InteractiveTopicPostService)
export const interactiveTipoffService = resolveService(InteractiveTipoffService)
export const interactiveFollowService = resolveService(InteractiveFollowService)
