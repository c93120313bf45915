/*
 * Draws the fields that hold text: single line, several lines and formatted. A field can be typed
 * into only if its control has no click or load event and the form isn't a preview; otherwise it
 * becomes a row or an area that reports taps. `useTyping` ties typing, focus and blur to the code
 * of the control and hands them to `act`.
 */
import { HtmlContent, InputRow, PlainText, Row, TextAreaRow } from '@/corekit'
import { EnumFlowDataTypes, EventType } from '@/services/flowForm'
import { firstEvent, isOfType, textOf, type Control } from '../record/control'
import { canTap } from '../record/sources'
import { useFieldHost, type FieldProps } from './host'
import { RichTextEditor } from './RichTextEditor'

/** A field that does something when it is tapped, or by itself, can't be typed into. */
const isTyped = (control: Control) => !firstEvent(control, EventType.CLICK, EventType.LOAD)

function useTyping({ ControlCode: code }: Control) {
  const { act } = useFieldHost()
  return {
    onChange: (value: string) => act({ type: 'change', code, value }),
    onFocus: () => act({ type: 'focus', code }),
    onBlur: () => act({ type: 'blur', code }),
  }
}

export function InputField({ record, control, isEditable, title }: FieldProps) {
  const { act, isPreview } = useFieldHost()
  const typing = useTyping(control)
  const text = textOf(control)
  if (isEditable && isTyped(control) && !isPreview) {
    const type = isOfType(control, EnumFlowDataTypes.Number) ? 'figure' : 'text'
    return <InputRow {...title} {...typing} type={type} value={text} placeholder={control.Placeholder} />
  }
  // Who taps it has come to it, also after a choice that was closed without one.
  const tap = () => {
    typing.onFocus()
    act({ type: 'tap', code: control.ControlCode })
  }
  // A control that only has a focus event must be tappable too, since a plain row offers no other
  // way to set that event off.
  const isTapped = isEditable && (canTap(control) || firstEvent(control, EventType.FOCUS))
  const row = (
    <Row
      {...title}
      className={record.index.sums.has(control.ControlCode) ? 'form-sum' : undefined}
      value={text}
      placeholder={isEditable ? control.Placeholder : undefined}
      onClick={isTapped ? tap : undefined}
    />
  )
  if (!isEditable || !firstEvent(control, EventType.BLUR)) return row
  // Only what can have the focus tells that somebody leaves it.
  return (
    <div
      className="form-leaving"
      tabIndex={-1}
      onBlur={({ currentTarget, relatedTarget }) => {
        // In React `onBlur` bubbles, so it also comes when the focus moves within the wrapper;
        // that is not leaving. If nothing else takes the focus, `relatedTarget` is null,
        // `contains` gives false and the blur is reported.
        if (!currentTarget.contains(relatedTarget)) typing.onBlur()
      }}
    >
      {row}
    </div>
  )
}

export function TextAreaField({ cell, control, isEditable, title }: FieldProps) {
  const { act, isPreview } = useFieldHost()
  const typing = useTyping(control)
  const text = textOf(control)
  if (!isEditable) {
    return (
      <Row {...title}>
        <PlainText text={text} />
      </Row>
    )
  }
  // When this is false, taps are reported in place of typing, and that includes a preview.
  const isOpen = isTyped(control) && !isPreview
  return (
    <TextAreaRow
      {...title}
      {...typing}
      rows={5}
      value={text}
      placeholder={control.Placeholder || cell.label}
      typing={isOpen}
      onClick={isOpen ? undefined : () => act({ type: 'tap', code: control.ControlCode })}
    />
  )
}

/**
 * Doesn't look at `isEditable`: `FormField` lets a read-only rich text through only when
 * `record.files` is there, and then it is shown as HTML without an editor.
 */
export function RichTextField({ record, cell, control, title }: FieldProps) {
  // The editor takes no focus or blur callbacks, so a rich text reports changes only.
  const { onChange } = useTyping(control)
  const value = textOf(control)
  if (record.files) {
    return (
      <Row {...title}>
        <HtmlContent html={value} />
      </Row>
    )
  }
  return (
    <Row {...title}>
      <RichTextEditor value={value} placeholder={control.Placeholder || cell.label} onChange={onChange} />
    </Row>
  )
}
