/*
 * Draws an article as one button: the title with a picture beside it, further pictures below, and
 * a line of small facts. picturesOf settles where pictures go, and facts the article lacks are
 * left out.
 */
import { StatusTag } from '@/components/tag/StatusTag'
import { friendlyTime, ImageAuto } from '@/corekit'
import type { Article } from '@/services/article'
import './article-row.css'

const MOST_PICTURES = 3

/** Beside the title stands the cover or a single picture, below it up to three. */
function picturesOf({ FileUsageUrl, ImgUrls = [] }: Article) {
  // A cover wins over ImgUrls, which are then not shown in the row.
  if (FileUsageUrl) return { side: FileUsageUrl, below: [] }
  if (ImgUrls.length === 1) return { side: ImgUrls[0], below: [] }
  // Two pictures both go below, five are cut to the first three, and none gives an empty list, for
  // which no strip is drawn.
  return { side: undefined, below: ImgUrls.slice(0, MOST_PICTURES) }
}

export function ArticleRow({ article, onOpen }: { article: Article; onOpen: () => void }) {
  // Views and CommentNum are compared with undefined below, so a count of 0 is still shown with
  // its word.
  const { Title, IsSticky, CatalogueName, PublishTime, Views, CommentNum } = article
  const { side, below } = picturesOf(article)
  return (
    <button type="button" className="card article-row" onClick={onOpen}>
      <span className="article-row-head">
        <span className="item-title two-lines article-row-title">{Title}</span>
        {side && <ImageAuto className="article-row-cover" path={side} />}
      </span>
      {below.length > 0 && (
        <span className="article-row-pictures">
          {below.map(path => (
            <ImageAuto key={path} path={path} />
          ))}
        </span>
      )}
      <span className="article-row-brief">
        {IsSticky && <StatusTag kind="refused">置顶</StatusTag>}
        {CatalogueName && <span className="article-row-catalogue">{CatalogueName}</span>}
        {PublishTime && <span>{friendlyTime(PublishTime)}</span>}
        {Views !== undefined && <span>{Views}浏览</span>}
        {CommentNum !== undefined && <span>{CommentNum}评论</span>}
      </span>
    </button>
  )
}
