/*
 * Shows the options of one field in a drawer and sends what is picked to the model as `choose`
 * actions. What it shows comes from outside: the `drawer` prop carries the event, the search text,
 * and the options or a failure. Which rows are ticked is read from the record and not kept here,
 * so a tick appears only once the record has changed. With Multiple, a tap is sent at once and the
 * drawer stays open; otherwise one tap closes it and sends the choice.
 */
import { List, Skeleton } from 'antd-mobile'
import { useState } from 'react'
import { ChoiceDrawer, ResetConfirmBar } from '@/components/form'
import { Button, CheckRow, NoData, RadioRow, SearchBar, StateView } from '@/corekit'
import { ActionType } from '@/services/flowForm'
import { useFieldHost } from './fields/host'
import './form-drawer.css'
import type { FormDrawer as Shown } from './formEffects'
import { chosenIn, isAmong, toggled } from './record/choices'
import { find, type FormRecord } from './record/record'

interface FormDrawerProps {
  record: FormRecord
  /** Absent while nothing is being chosen. */
  drawer: Shown | undefined
  onClose: () => void
}

/** The list from which one field is chosen, beside the form. */
export function FormDrawer({ record, drawer, onClose }: FormDrawerProps) {
  // Its content stays until it has slid out.
  const [last, setLast] = useState(drawer)
  // Setting state while drawing makes React start over with the new value, and the comparison
  // keeps that from repeating. When `drawer` becomes undefined, `last` still holds the previous
  // one and only `isOpen` turns false.
  if (drawer && drawer !== last) setLast(drawer)
  const shown = drawer ?? last
  return shown ? <Choices record={record} drawer={shown} isOpen={drawer !== undefined} onClose={onClose} /> : null
}

interface ChoicesProps extends FormDrawerProps {
  drawer: Shown
  isOpen: boolean
}

function Choices({ record, drawer, isOpen, onClose }: ChoicesProps) {
  const { act, isPreview } = useFieldHost()
  const { code, event, key, options, failure } = drawer
  const chosen = chosenIn(record, code)
  const isSearched = event.ActionType === ActionType.USER || (event.ActionApi?.includes('GetSimple') ?? false)
  // Typing asks for the drawer again with the same field and event but a new key. The retry after
  // a failure goes the same way with the key it already had.
  const search = (text: string) => act({ type: 'openDrawer', code, event, key: text })

  const content = () => {
    if (failure) return <StateView kind="failed" text={failure} action="重新加载" onAction={() => search(key)} />
    // Undefined options mean that they are still awaited, while an empty list means there is
    // nothing to choose. The failure is tested first, since without options it would otherwise
    // look like waiting.
    if (!options) return <Skeleton.Paragraph animated lineCount={6} className="form-drawer-wait" />
    if (!options.length) return <NoData />
    return (
      <List>
        {options.map((option, i) =>
          event.Multiple ? (
            <CheckRow
              key={i}
              label={option.label}
              checked={isAmong(chosen, option)}
              onChange={() => act({ type: 'choose', code, options: toggled(chosen, option), isQuiet: true })}
            />
          ) : (
            <RadioRow
              key={i}
              label={option.label}
              checked={isAmong(chosen, option)}
              disabled={isPreview}
              onChoose={() => {
                onClose()
                act({ type: 'choose', code, options: [option] })
              }}
            />
          ),
        )}
      </List>
    )
  }

  const cancelBar = (
    <div className="form-drawer-foot">
      <Button block color="primary" size="large" onClick={onClose}>
        取消
      </Button>
    </div>
  )
  // Choosing an empty list clears the field; the drawer stays open, as nothing here calls onClose.
  const reset = () => act({ type: 'choose', code, options: [], isQuiet: true })
  return (
    <ChoiceDrawer
      open={isOpen}
      onClose={onClose}
      title={find(record, code)?.ControlName || '选择'}
      full={isSearched}
      head={isSearched && <SearchBar value={key} onChange={search} />}
      foot={event.Multiple ? <ResetConfirmBar reset={reset} sureSearch={onClose} /> : isSearched && cancelBar}
    >
      {content()}
    </ChoiceDrawer>
  )
}
