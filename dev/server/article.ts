/*
 * Serves articles as a paged list and one by one, and counts their views. Both kinds of reading go
 * through complete, which adds pictures, the number of comments and plain text to a copy, so the
 * stored article stays as it is. Articles that aren't valid count as missing throughout.
 */
import { paged } from './core/paged'
import { type Context, fail, get, put } from './core/route'
import { coverOf, isOf } from './file'
import { isBound } from './interactive'
import type { StoredArticle } from './seed/articles'

const find = ({ store, id }: Context<unknown>) =>
  store.articles.find(({ ID, IsValid }) => String(ID) === id && IsValid) ?? fail(404, '文章不存在或已被删除')

/** With what the server counts and collects for every answer. */
function complete({ store }: Context<unknown>, article: StoredArticle) {
  const record = { BindTableName: 'STDArticle', BindTableID: String(article.ID) }
  const FileUsageUrl = coverOf(store, 'STDArticle', article.ID)
  // Evaluations and withdrawn topics are bound to the article as well, but don't count as
  // comments.
  const comments = store.topics.filter(topic => isBound(topic, record) && topic.IsValid && !topic.IsEvaluate)
  return {
    ...article,
    FileUsageUrl,
    ImgUrls: FileUsageUrl ? [] : store.files.filter(file => isOf(file, record)).map(({ Url }) => Url),
    CommentNum: comments.length,
    ContentTEXT: article.Content.ContentHTML.replace(/<[^>]+>/g, ''),
  }
}

export const articleRoutes = [
  get('Article/Index/GetPaged', ctx => {
    const { store, query } = ctx
    // IDs win over the code: when any are given, the code is ignored. With neither, every
    // catalogue fits.
    const ids = query.list('CatalogueIDs').map(Number)
    const code = query.text('CatalogueCode')
    const rows = store.articles
      .filter(({ ParkID, IsValid }) => IsValid && ParkID === query.number('parkID'))
      .filter(({ CatalogueCode, CatalogueID }) =>
        ids.length ? ids.includes(CatalogueID) : !code || CatalogueCode === code,
      )
      .filter(({ Title }) => Title.includes(query.text('key')))
      .sort(
        (a, b) => Number(b.IsSticky) - Number(a.IsSticky) || b.PublishTime.localeCompare(a.PublishTime) || b.ID - a.ID,
      )
    // Pages are cut before the rows are completed, so files and topics are searched only for the
    // articles in the answer.
    const answer = paged(query, rows)
    return {
      ...answer,
      Items: answer.Items.map(article => {
        // Leaves the HTML out of lists; ContentTEXT still carries the words.
        const { Content: _, ...row } = complete(ctx, article)
        return row
      }),
    }
  }),
  get('Article/Index/Get/:id', ctx => complete(ctx, find(ctx))),
  put('Article/Index/View/:id', ctx => {
    find(ctx).Views++
    return true
  }),
]
