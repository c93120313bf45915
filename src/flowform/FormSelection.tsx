import { Fragment, useState, type ReactNode } from 'react'
import { Popup } from '@/corekit'
import type { SelectionProps } from './ApprovalFormSelectds'
import { useFieldHost } from './fields/host'
import { chosenIn } from './record/choices'
import { find, type FormRecord } from './record/record'
import { buildDataSourceParams, pagedEvent, sourceOf } from './record/sources'

interface FormSelectionProps {
  record: FormRecord
  /** The field that is being chosen for. */
  code: string | undefined
  onClose: () => void
  render: (selection: SelectionProps) => ReactNode
}

/** The list in pages from which one field is chosen, over the whole form. */
export function FormSelection({ record, code, onClose, render }: FormSelectionProps) {
  const { act } = useFieldHost()
  // Each opening begins anew, and its content stays until it has slid out.
  const [shown, setShown] = useState({ code, last: code, opening: 0 })
  if (code !== shown.code) setShown({ code, last: code ?? shown.last, opening: shown.opening + (code ? 1 : 0) })

  const content = () => {
    const control = find(record, shown.last)
    const event = control && pagedEvent(record, control)
    const source = sourceOf(record, event?.Source)
    if (!control || !event || !source) return null
    const { ControlCode } = control
    return render({
      source,
      event,
      params: buildDataSourceParams(record, ControlCode, source).params,
      chosen: chosenIn(record, ControlCode),
      onClose,
      onConfirm: options => {
        onClose()
        act({ type: 'choose', code: ControlCode, options, isQuiet: true })
      },
    })
  }
  return (
    <Popup full open={code !== undefined} maskClosable={false} onClose={onClose}>
      <Fragment key={shown.opening}>{content()}</Fragment>
    </Popup>
  )
}
