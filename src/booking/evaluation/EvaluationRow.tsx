import { Rate } from 'antd-mobile'
import { Avatar } from 'components/avatar/Avatar'
import { friendlyTime, HtmlContent } from 'corekit'
import type { Topic } from 'services/interactive'
import './evaluation.css'

/** What somebody thought of a resource. Withdrawn evaluations aren't shown. */
export function EvaluationRow({ evaluation }: { evaluation: Topic }) {
  const { IsValid, ImgUrl, Inputer, RateScore, Title, InputTime } = evaluation
  if (!IsValid) return null
  return (
    <article className="evaluation">
      <Avatar path={ImgUrl} size={50} />
      <div className="evaluation-texts">
        <header>
          <h3>{Inputer}</h3>
          <Rate readOnly value={RateScore ?? 0} aria-label={`${RateScore ?? 0}星`} />
        </header>
        <HtmlContent html={Title} />
        <time>{friendlyTime(InputTime)}</time>
      </div>
    </article>
  )
}
