import { Icon } from 'components/icon/Icon'
import { alert } from 'corekit'
import type { MouseEvent } from 'react'

/** The name of a field, with what its designer has to say about it behind a mark. */
export function Label({ text, tooltip }: { text: string; tooltip: string | undefined }) {
  if (!tooltip) return text
  const tell = (event: MouseEvent) => {
    // Within the label of an input, which would take the focus.
    event.preventDefault()
    alert('提示', tooltip)
  }
  return (
    <>
      {text}
      <button type="button" className="form-tooltip" aria-label={`${text}说明`} onClick={tell}>
        <Icon name="gth" size={16} />
      </button>
    </>
  )
}
