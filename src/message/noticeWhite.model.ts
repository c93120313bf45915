/*
 * Loads articles as notices into `noticeList`, and adds the model to the `Models` type under its
 * namespace.
 */
import { app, type PagedResult } from '@/corekit'
import { articleService, type Article } from '@/services/article'
import type { noticeQuery } from './assistant.model'

const PAGE_SIZE = 25

interface NoticeQuery extends ReturnType<typeof noticeQuery> {
  /** A search text. */
  key?: string
}

/** The park's notices, all or those that a search has found. */
const model = app.model({
  namespace: 'noticeWhite',
  state: {} as { noticeList?: PagedResult<Article> },
  effects: {
    async getnoticeList({ data, pages = 1 }: { data: NoticeQuery; pages?: number }, fx) {
      // Several pages come in one request: 3 pages ask for 25 * 3 = 75 rows. `data` is spread
      // last, so its own values win over these defaults.
      const query = { PageSize: PAGE_SIZE * pages, IsValid: true, ...data }
      await fx.page(() => articleService.getPaged(query), { key: 'noticeList', pages })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    noticeWhite: typeof model
  }
}
