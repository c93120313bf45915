/*
 * Shows the start and the end of the wanted time as two pickers and reports a new moment for
 * either. The window stays with the parent, which works out the next one and passes it back in.
 * Start entries are handed in, while end entries are derived here from the window, so they follow
 * the chosen start.
 */
import { Icon } from 'components/icon/Icon'
import { formatDate, getDate, Picker, type PickerEntry } from 'corekit'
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
  // Splits the window into the day and time pairs that the pickers take as their value.
  const picked = pickedMoments(window)
  return (
    <div className="window-bar">
      <MomentPicker name="开始" moment={window.start} options={starts} value={picked.start} onOk={onStart} />
      <div className="window-bar-way">
        预订时间
        <svg viewBox="0 0 88 8" aria-hidden="true">
          <path d="M0 4h86M82 1l4 3-4 3" />
        </svg>
      </div>
      <MomentPicker name="结束" moment={window.end} options={endEntries(window)} value={picked.end} onOk={onEnd} />
    </div>
  )
}

interface MomentPickerProps {
  name: string
  /**
   * The moment as text; its first 16 characters, as long as "yyyy/MM/dd hh:mm", go into the spoken
   * label.
   */
  moment: string
  options: readonly PickerEntry[]
  value: PickedMoment
  onOk: (moment: PickedMoment) => void
}

function MomentPicker({ name, moment, options, value, onOk }: MomentPickerProps) {
  const date = getDate(moment)
  return (
    <Picker
      title="预订时间"
      options={options}
      value={value}
      onOk={([day, time]) => {
        // Passes on a pick only if both columns have a value, and as strings, since picker values
        // may also be numbers or null.
        if (day && time) onOk([String(day), String(time)])
      }}
    >
      {({ onClick }) => (
        <button
          type="button"
          className="window-bar-moment"
          aria-label={`${name}时间 ${moment.slice(0, 16)}`}
          onClick={onClick}
        >
          <strong>
            {formatDate(date, 'MM-dd')}
            <Icon name="caret-down-fill" size={12} />
          </strong>
          {date && weekdayLabel(date)} {formatDate(date, 'hh:mm')}
        </button>
      )}
    </Picker>
  )
}
