import {
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'
import type { Contact } from './contact'

/** An event of a park. Registrations, pictures and comments are bound to "STDActivity". */
export interface Activity {
  ID: number
  Title: string
  StartTime?: string
  EndTime?: string
  /** When registration opens. */
  ApplyStartTime?: string
  Address?: string
  HostUnit?: string
  ContentHTML?: string
  AppliedMembers?: number
  ApplyMembersMax?: number
  /** 0 not started, 1 open for registration, 2 under way, 5 over, -1 not published. */
  ActivityStatus?: number
  IsValid?: boolean
  FileUsageUrl?: string
  /** Used when there is no cover. */
  ImgUrls?: string[]
  ActivitySort?: number
  InputTime?: string
  Views?: number
  /** Only in the answer of `Registed`: false when the person's registration no longer counts. */
  IsRegistValid?: boolean
}

export interface Registration extends Omit<Contact, 'ID'> {
  activityID: Id
  ParkID: Id | null
}

export class ActivityService extends HttpService<Activity> {
  constructor() {
    super('Activity/Index')
  }

  /** The server reads the two ids from the address. True when the person is registered. */
  regist(body: Registration): Promise<boolean> {
    const { activityID, ParkID } = body
    const find = async () => {
      const [newest] = (await this.Registed({ iD: activityID })).Items || []
      return newest && newest.IsRegistValid !== false ? [true] : []
    }
    const options = { lookUp: { find, place: '我的活动' } }
    return this.httpPost(`Regist/?${resolveRequestParams({ activityID, ParkID }).query}`, body, options)
  }

  /** What the person has registered for: one activity by its `iD`, or all. */
  Registed(query: { iD: Id } | PageRequest): Promise<PagedResult<Activity>> {
    return this.httpPage('Registed', query)
  }

  /** `id` is that of the registration. */
  signIn(request: { id: Id; status: Id | boolean }): Promise<unknown> {
    return this.httpPut(
      `${this.resolveUrl('SignIn', request.id)}?status=${encodeURIComponent(request.status)}`,
      request,
    )
  }

  UnRegist(request: { activityID: Id }): Promise<unknown> {
    return this.httpPost(`UnRegist/?activityID=${encodeURIComponent(request.activityID)}`, request)
  }

  /** Counts a view. */
  addActivityView(id: Id): Promise<unknown> {
    return this.httpGet(this.resolveUrl('View', id))
  }
}

export const activityService = resolveService(ActivityService)
