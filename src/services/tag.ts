import { HttpService, resolveRequestParams, resolveService, type Id, type PageRequest } from '@/corekit'

/** An entry of a dictionary, whose class is a text such as "SERVICE/touslx". */
export interface Tag {
  ID: number
  TagName: string
  TagValue?: string
  /** 0 at the top. */
  ParentID?: number
  Layer?: number
}

export type TagsByClass = Record<string, Tag[] | undefined>

export class TagService extends HttpService<Tag> {
  constructor() {
    super('Tag/Index')
  }

  /** In the current park. */
  getTagByTagClass(tagClass: string): Promise<Tag[]> {
    const parkID = localStorage.getItem('ParkID')
    return this.httpGet('GetTagByTagClass', resolveRequestParams({ tagClass, parkID }))
  }

  /** Several classes, joined by commas, in the current park unless the query names another. */
  getTagMutiple(query: { tagClass: string; parkID?: Id }): Promise<TagsByClass> {
    const parkID = localStorage.getItem('ParkID')
    return this.httpGet('GetTagByTagClasses', resolveRequestParams({ parkID, ...query }))
  }
}

export class TagTagGroupService extends HttpService {
  constructor() {
    super('Tag/TagGroup')
  }

  getTagGroups(query: PageRequest): Promise<unknown> {
    return this.httpGet('GetTagGroups', resolveRequestParams(query))
  }
}

export const tagService = resolveService(TagService)
export const tagTagGroupService = resolveService(TagTagGroupService)
