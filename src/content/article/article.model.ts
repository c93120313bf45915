import { app, customEvent, type PagedResult, type PageRequest } from '@/corekit'
import { articleService, type Article } from '@/services/article'
import { currentPark } from '@/session/park'

const PAGE_SIZE = 25

/** The catalogue of the headlines in this installation. */
const HEADLINES = Number(import.meta.env.VITE_HEADLINE_CATALOGUE) || 984771878453499

/** A page of the current park's headlines. */
export const headlineQuery = (key: string | undefined, PageIndex = 1) => ({
  PageIndex,
  key,
  parkID: currentPark().ParkID,
  CatalogueCode: 'DTZX',
})

/** After the park has changed they are asked for by the id of their catalogue. */
export const headlineRefreshQuery = () => ({
  PageIndex: 1,
  parkID: currentPark().ParkID,
  CatalogueIDs: [HEADLINES],
})

/** Headlines, notices or other articles of one catalogue. The home strip and the list page each have their own. */
const model = app.model({
  namespace: 'article',
  state: {} as {
    articleList?: PagedResult<Article>
    /** Those of the latest answer, whatever its page. */
    articleListhome?: Article[]
  },
  effects: {
    async initPage({ data }: { data: PageRequest }, fx) {
      await fx.put({ type: 'getArticleList', data })
    },
    /** `pages`: how many pages of the list the request asks for in one. */
    async getArticleList({ data, pages = 1 }: { data: PageRequest; pages?: number }, fx) {
      const query = { PageSize: PAGE_SIZE * pages, IsValid: true, ...data }
      const answer = await fx.page(() => articleService.getPaged(query), { key: 'articleList', pages })
      if (answer) fx.input({ articleListhome: answer.Items || [] })
    },
  },
  subscriptions: [dispatch => customEvent.on('park', () => dispatch({ type: 'article/init' }))],
})

declare module '@/corekit' {
  interface Models {
    article: typeof model
  }
}
