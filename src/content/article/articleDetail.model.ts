/*
 * Loads an article for its detail page, records that it was read, and shares it. initPage is the
 * way in: it stores the article first, then starts the view count and fetches the pictures.
 * Sharing works from what these steps have left in the state.
 */
import { readIfThere } from '@/components/readIfThere'
import { shareRecord } from '@/components/share/shareRecord'
import { TrackingEvents } from '@/components/tracking'
import { app } from '@/corekit'
import { articleService, type Article } from '@/services/article'
import { pictureHttpService } from '@/services/file'
import { globalService } from '@/services/global'

const bindingOf = (id: number) => ({ BindTableName: 'STDArticle', BindTableID: id })

const model = app.model({
  namespace: 'articleDetail',
  state: {} as {
    /** null: it is no longer there. */
    articleDetail?: Article | null
    /**
     * Absent until getPictures has its answer. The first one goes along when the article is
     * shared.
     */
    pictures?: string[]
    /** How many comments it has: at first as the article says, then as they are listed. */
    number?: number
  },
  effects: {
    async initPage({ id }: { id: number }, fx) {
      const articleDetail = await readIfThere(articleService.get(id))
      fx.input({ articleDetail, number: articleDetail?.CommentNum })
      // For an article that is gone, no view is counted and no pictures are asked for.
      if (!articleDetail) return
      // Not awaited, so the pictures need not wait for the count.
      fx.put({ type: 'addViewCounts', articleId: id })
      await fx.put({ type: 'getPictures', articleId: id })
    },
    async getPictures({ articleId }: { articleId: number }, fx) {
      fx.input({ pictures: await pictureHttpService.getPictureUrls(bindingOf(articleId)) })
    },
    /** Counts a view and notes that the person has read it: notices are marked as read by that. */
    async addViewCounts({ articleId }: { articleId: number }) {
      await articleService.addView(articleId)
      // Comes second: if addView fails, the reading is not noted either.
      await globalService.PostBrowse(bindingOf(articleId))
    },
    async startShareArticle({ id }: { id: number }, fx) {
      // Taken as the state stands at the tap; before the pictures have come, the article is shared
      // without one.
      const { articleDetail, pictures } = fx.state
      await shareRecord({
        bindTableName: 'STDArticle',
        bindTableID: id,
        title: articleDetail?.Title,
        markup: articleDetail?.Content?.ContentHTML,
        picture: pictures?.[0],
        ViewName: '资讯分享',
        ViewCode: 'Article_Share',
        events: {
          qq: TrackingEvents.parkHeadlineQQShare,
          weixin: TrackingEvents.parkHeadlineWeChatShare,
          weibo: TrackingEvents.parkHeadlineWeiboShare,
          qqspace: TrackingEvents.parkHeadlineSpaceShare,
        },
      })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    articleDetail: typeof model
  }
}
