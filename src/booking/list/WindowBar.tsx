/*
 * Shows a booking window as two tappable ends with an arrow between them, and keeps no state of
 * its own. WindowBar turns the window into picker values, takes the choices for the start from its
 * caller and derives those for the end from the window itself. A pick goes out through onStart or
 * onEnd, and the new window has to come back in as a prop. WindowFrame and WindowMoment don't
 * depend on the picker, so the position list puts date pickers into the same frame.
 */
import type { ReactNode } from 'react'
import { Icon } from '@/components/icon/Icon'
import { formatDate, getDate, Picker, type PickerEntry } from '@/corekit'
import { weekdayLabel } from '../rules/days'
import { endEntries, pickedMoments, type BookingWindow, type PickedMoment } from '../rules/window'
import './window-bar.css'

interface WindowBarProps {
  window: BookingWindow
  /** Days and times that a window may begin with. */
  starts: readonly PickerEntry[]
  onStart: (moment: PickedMoment) => void
  onEnd: (moment: PickedMoment) => void
}

/** When a room is wanted, from and to. */
export function WindowBar({ window, starts, onStart, onEnd }: WindowBarProps) {
  const picked = pickedMoments(window)
  return (
    <WindowFrame>
      <MomentPicker name="开始" moment={window.start} options={starts} value={picked.start} onOk={onStart} />
      <MomentPicker name="结束" moment={window.end} options={endEntries(window)} value={picked.end} onOk={onEnd} />
    </WindowFrame>
  )
}

/** Start and end of a window with the way between them. */
export const WindowFrame = ({ children: [start, end] }: { children: [ReactNode, ReactNode] }) => (
  <div className="window-bar">
    {start}
    <div className="caption window-bar-way">
      预订时间
      <svg viewBox="0 0 88 8" aria-hidden="true">
        <path d="M0 4h86M82 1l4 3-4 3" />
      </svg>
    </div>
    {end}
  </div>
)

interface WindowMomentProps {
  /** What a screen reader says. */
  label: string
  /**
   * May carry a time as well, since MomentPicker passes its whole moment; only the date and the
   * weekday are shown from it.
   */
  day: string
  /** Beside the weekday. */
  time?: string
  onClick?: () => void
}

/** One end of a window; a tap chooses another. */
export function WindowMoment({ label, day, time, onClick }: WindowMomentProps) {
  const date = getDate(day)
  return (
    <button type="button" className="window-bar-moment" aria-label={label} onClick={onClick}>
      <strong className="detail-title">
        {formatDate(date, 'MM-dd')}
        <Icon name="caret-down-fill" size={12} />
      </strong>
      {date && weekdayLabel(date)} {time}
    </button>
  )
}

interface MomentPickerProps {
  name: string
  moment: string
  options: readonly PickerEntry[]
  value: PickedMoment
  onOk: (moment: PickedMoment) => void
}

const MomentPicker = ({ name, moment, options, value, onOk }: MomentPickerProps) => (
  <Picker
    title="预订时间"
    options={options}
    value={value}
    onOk={([day, time]) => {
      // A pick that lacks its day or its time is dropped, so onOk gets complete pairs of strings.
      if (day && time) onOk([String(day), String(time)])
    }}
  >
    {({ onClick }) => (
      <WindowMoment
        label={`${name}时间 ${moment.slice(0, 16)}`}
        day={moment}
        time={formatDate(moment, 'hh:mm')}
        onClick={onClick}
      />
    )}
  </Picker>
)
