import { HttpService, resolveService, type Id } from '@/corekit'

/** A headline, a notice or other news of a park. Pictures, comments and favourites are bound to "STDArticle". */
export interface Article {
  ID: number
  Title: string
  CatalogueName?: string
  PublishTime?: string
  InputTime?: string
  /** Pinned. */
  IsSticky?: boolean
  Views?: number
  CommentNum?: number
  /** Cover picture. */
  FileUsageUrl?: string
  /** Used when there is no cover. */
  ImgUrls?: string[]
  /** `get` gives it, lists don't need to. */
  Content?: { ContentHTML?: string }
  ContentTEXT?: string
}

export class ArticleService extends HttpService<Article> {
  constructor() {
    super('Article/Index')
  }

  /** Counts a view. No user asked for it, so a failure stays silent. */
  addView(id: Id): Promise<unknown> {
    return this.httpPut(this.resolveUrl('View', id), undefined, { write: false })
  }
}

export const articleService = resolveService(ArticleService)
