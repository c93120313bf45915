/*
 * Draws one evaluation with its author, stars, text and time, for both the detail page and the
 * full list.
 */
import { Rate } from 'antd-mobile'
import { Avatar } from '@/components/avatar/Avatar'
import { friendlyTime, HtmlContent } from '@/corekit'
import type { Topic } from '@/services/interactive'
import './evaluation.css'

/** What somebody thought of a resource. */
export function EvaluationRow({ evaluation }: { evaluation: Topic }) {
  const { ImgUrl, Inputer, RateScore, Title, InputTime } = evaluation
  // A missing score counts as 0 in the stars and in their label alike. Line breaks become `<br/>`,
  // since HTML would run the lines together.
  return (
    <article className="evaluation">
      <Avatar path={ImgUrl} size={50} />
      <div className="evaluation-texts">
        <header>
          <h3>{Inputer}</h3>
          <Rate readOnly value={RateScore ?? 0} aria-label={`${RateScore ?? 0}星`} />
        </header>
        <HtmlContent html={Title?.replaceAll('\n', '<br/>')} />
        <time>{friendlyTime(InputTime)}</time>
      </div>
    </article>
  )
}
