import {
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'
import type { FollowRecord, Topic } from './interactive'

export interface Circle {
  ID: number
  CircleName: string
  CircleAbout?: string
  /** Label on the cover. */
  CircleType?: string
  IsSticky?: boolean
  Sequence?: number
  InputTime?: string
  IsValid?: boolean
  ParkID?: number
  /** Whether the signed-in person has joined. */
  IsCircleMember?: boolean
  JoinInNumber?: number
  TopicsNumber?: number
  /** The first one is the cover where `FileUsageUrl` is empty. */
  ImgUrls?: string[]
  FileUsageUrl?: string
}

/** What a person has in the circles, as numbers. */
export interface RelevantNumbers {
  TopicNum?: number
  CircleNum?: number
  FollowNum?: number
  FansNum?: number
}

/** Somebody who is followed or follows, with picture, company and whether the signed-in person follows them. */
export interface FollowedPerson extends FollowRecord {
  BindTableImageUrl?: string
  BindTableCompanyName?: string
  IsFollowBindTable?: boolean
  ImageUrl?: string
  InputerCompanyName?: string
  IsFollowInputer?: boolean
}

export class CircleService extends HttpService<Circle> {
  constructor() {
    super('Circle/Index')
  }

  Join(query: { id: Id; parkID: Id | null }): Promise<unknown> {
    return this.httpGet(this.resolveUrl('Join', query.id), resolveRequestParams(query, { write: true }))
  }

  Out(query: { id: Id; parkID: Id | null }): Promise<unknown> {
    return this.httpGet(this.resolveUrl('Out', query.id), resolveRequestParams(query, { write: true }))
  }

  GetReleventNum(query: PageRequest): Promise<RelevantNumbers | undefined> {
    return this.httpGet('GetReleventNum', resolveRequestParams(query))
  }

  /** Counts a view. No user asked for it, so a failure stays silent. */
  PostViews(id: Id): Promise<unknown> {
    return this.httpPost(this.resolveUrl('PostViews', id), undefined, { write: false })
  }

  GetHot(query: PageRequest): Promise<unknown> {
    return this.httpGet('GetHot', resolveRequestParams(query))
  }
}

export class CircleTopicService extends HttpService<Topic> {
  constructor() {
    super('Circle/Topic')
  }

  GetFollow(query: PageRequest): Promise<PagedResult<FollowedPerson>> {
    return this.httpPage('GetFollow', query)
  }
}

export const circleService = resolveService(CircleService)
export const circleTopicService = resolveService(CircleTopicService)
