/*
 * Draws the stars and the tags that belong to the chosen score, and keeps no state of its own.
 * Each tap is handed to `onChange` as a partial evaluation, which the owner merges and passes back
 * in. A new score also empties `selectTags`, because the tags chosen before hang below another
 * score.
 */
import { Rate } from 'antd-mobile'
import { ChoiceTag } from '@/corekit'
import type { Evaluation } from './evaluate.model'
import { offeredTags, toggleTag } from './evaluation'
import './evaluate.css'

interface EvaluationFieldsProps {
  evaluation: Evaluation
  onChange: (change: Partial<Evaluation>) => void
  /** In front of the stars. */
  label?: string
}

/** The stars, and the tags that go with so many. */
export function EvaluationFields({ evaluation, onChange, label }: EvaluationFieldsProps) {
  const { satisfaction, evaluateTags, selectTags = [] } = evaluation
  // Empty while no tags are loaded or when no top tag carries this score; the tag block is then
  // left out.
  const tags = offeredTags(evaluateTags, satisfaction)
  return (
    <div className="evaluate-fields">
      <div className="evaluate-stars">
        {label && <span>{label}</span>}
        <Rate
          allowClear={false}
          value={satisfaction}
          onChange={satisfaction => onChange({ satisfaction, selectTags: [] })}
        />
      </div>
      {tags.length > 0 && (
        <div className="evaluate-tags">
          {tags.map(tag => (
            <ChoiceTag
              key={tag.ID}
              chosen={selectTags.includes(tag)}
              onTap={() => onChange({ selectTags: toggleTag(selectTags, tag) })}
            >
              {tag.TagName}
            </ChoiceTag>
          ))}
        </div>
      )}
    </div>
  )
}
