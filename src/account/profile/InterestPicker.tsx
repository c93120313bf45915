/*
 * Lets a person pick interests in a popup and hands over the whole selection on confirmation. The
 * inner component is mounted only while the popup is open and keeps the picks as a draft in its
 * state, so closing drops them. Cancelling calls onClose alone; confirming calls onConfirm alone,
 * so the parent has to close the popup itself.
 */
import { useState } from 'react'
import { Button, Popup, toast } from '@/corekit'
import type { Interest } from './fields'
import './interest-picker.css'

const MOST = 10

interface InterestPickerProps {
  open: boolean
  options: readonly Interest[]
  value: Interest[]
  onClose: () => void
  onConfirm: (chosen: Interest[]) => void
}

export function InterestPicker({ open, options, value, onClose, onConfirm }: InterestPickerProps) {
  return (
    <Popup open={open} onClose={onClose} maskClosable={false}>
      {/* Each opening starts from what was confirmed last. */}
      {open && <Choice options={options} value={value} onClose={onClose} onConfirm={onConfirm} />}
    </Popup>
  )
}

function Choice({ options, value, onClose, onConfirm }: Omit<InterestPickerProps, 'open'>) {
  const [chosen, setChosen] = useState(value)

  const toggle = (tag: Interest) => {
    // Compared by TagValue, as the chosen objects need not be the ones in options. If nothing
    // falls out, the tag is new: with 10 chosen, an eleventh gives just the toast, while one of
    // the 10 can still be removed.
    const rest = chosen.filter(({ TagValue }) => TagValue !== tag.TagValue)
    if (rest.length < chosen.length) setChosen(rest)
    else if (chosen.length < MOST) setChosen([...chosen, { TagName: tag.TagName, TagValue: tag.TagValue }])
    else toast.fail(`最多选${MOST}个哦～`)
  }

  return (
    <div className="interests">
      <h2 className="section-title">找到更多志同道合的小伙伴</h2>
      <p className="caption">最多选{MOST}个哦</p>
      <div className="interests-tags">
        {options.map(tag => (
          <button
            key={tag.TagValue}
            type="button"
            aria-pressed={chosen.some(({ TagValue }) => TagValue === tag.TagValue)}
            onClick={() => toggle(tag)}
          >
            {tag.TagName}
          </button>
        ))}
      </div>
      <div className="interests-end">
        <Button block size="large" onClick={onClose}>
          取消
        </Button>
        <Button block color="primary" size="large" onClick={() => onConfirm(chosen)}>
          确定
        </Button>
      </div>
    </div>
  )
}
