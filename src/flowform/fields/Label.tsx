import type { MouseEvent } from 'react'
import { Icon } from '@/components/icon/Icon'
import { alert } from '@/corekit'

interface LabelProps {
  text: string
  required: boolean
  tooltip: string | undefined
}

/** The name of a field, with what its designer has to say about it behind a mark. */
export function Label({ text, required, tooltip }: LabelProps) {
  const tell = (event: MouseEvent) => {
    // Within the label of an input, which would take the focus.
    event.preventDefault()
    alert('提示', tooltip)
  }
  return (
    <>
      <span className={required ? 'row-label is-required' : undefined}>{text}</span>
      {tooltip && (
        <button type="button" className="form-tooltip" aria-label={`${text}说明`} onClick={tell}>
          <Icon name="gth" size={16} />
        </button>
      )}
    </>
  )
}
