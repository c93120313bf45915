import { List } from 'antd-mobile'
import { useState } from 'react'
import { Pending, CheckRow, NoData, RadioRow, Row, type Id } from '@/corekit'
import { ChoiceDrawer } from './ChoiceDrawer'
import { ResetConfirmBar } from './ResetConfirmBar'

interface Choice {
  ID: Id
  TagName: string
}

type PickerRowProps<Tag extends Choice> = {
  label: string
  /** Stands in the row while nothing is chosen. */
  placeholder: string
  required?: boolean
  options: readonly Tag[] | undefined
  /** Before the drawer opens; false keeps it closed. */
  onOpen?: () => boolean | void
} & (
  | { isMultiselect?: false; value: Partial<Tag> | null | undefined; onChange: (tag: Tag) => void }
  /** In the order in which they were chosen. */
  | { isMultiselect: true; value: readonly Tag[] | undefined; onChange: (tags: Tag[]) => void }
)

/**
 * A row of a form that shows what is chosen from a dictionary, and opens the list in a drawer:
 * `<PickerRow label="投诉类型" placeholder="请选择投诉类型(必选)" options={tags} value={tag} onChange={tag => …} />`
 */
export function PickerRow<Tag extends Choice>(props: PickerRowProps<Tag>) {
  const { label, placeholder, options, isMultiselect, required = isMultiselect } = props
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  const chosen: readonly Partial<Tag>[] = props.isMultiselect ? (props.value ?? []) : props.value ? [props.value] : []
  const isChosen = ({ ID }: Tag) => chosen.some(tag => tag.ID === ID)

  const choose = (tag: Tag) => {
    if (props.isMultiselect) {
      const { value = [] } = props
      return props.onChange(isChosen(tag) ? value.filter(({ ID }) => ID !== tag.ID) : [...value, tag])
    }
    close()
    props.onChange(tag)
  }

  return (
    <>
      <Row
        label={label}
        required={required}
        value={chosen.map(({ TagName }) => TagName).join(', ')}
        placeholder={placeholder}
        onClick={() => props.onOpen?.() !== false && setOpen(true)}
      />
      <ChoiceDrawer
        open={isOpen}
        onClose={close}
        title={label}
        foot={props.isMultiselect && <ResetConfirmBar reset={() => props.onChange([])} sureSearch={close} />}
      >
        {!options?.length && (options ? <NoData /> : <Pending />)}
        <List>
          {options?.map(tag =>
            isMultiselect ? (
              <CheckRow key={tag.ID} label={tag.TagName} checked={isChosen(tag)} onChange={() => choose(tag)} />
            ) : (
              <RadioRow key={tag.ID} label={tag.TagName} checked={isChosen(tag)} onChoose={() => choose(tag)} />
            ),
          )}
        </List>
      </ChoiceDrawer>
    </>
  )
}
