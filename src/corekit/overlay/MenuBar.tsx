/*
 * Draws a bar of dropdown menus whose open state lies with the caller: a tap on a title or the
 * back key only asks for a change through `onOpen`, and the `open` key passed back decides what
 * shows. A tap on an option travels from the list through the bar to that menu's own `onChoose`.
 */
import { Dropdown } from 'antd-mobile'
import type { PickerEntry } from '../control/pickerEntries'
import './menu-bar.css'
import { useOverlay } from './Popup'

export interface Menu {
  /**
   * Must differ from menu to menu, since `open` is matched against it.
   */
  key: string
  /** In the bar: what is chosen. */
  title: string
  options: readonly PickerEntry[]
  value: PickerEntry['value'] | undefined
  /** Every tap on the title, also while the menu is open. */
  onTap?: () => void
  onChoose: (value: PickerEntry['value']) => void
}

interface MenuBarProps {
  menus: readonly Menu[]
  /** The key of the open menu. */
  open: string | undefined
  onOpen: (key: string | undefined) => void
}

/** Menus under the navigation bar, one open at a time: `<MenuBar menus={[{ key: 'sort', title: '排序', … }]} … />`. */
export function MenuBar({ menus, open, onOpen }: MenuBarProps) {
  const { getContainer } = useOverlay({ open: open !== undefined, onClose: () => onOpen(undefined) })
  return (
    <Dropdown
      className="menu-bar"
      activeKey={open ?? null}
      onChange={key => onOpen(key ?? undefined)}
      getContainer={getContainer}
    >
      {menus.map(({ key, title, onTap, ...menu }) => (
        <Dropdown.Item
          key={key}
          title={
            <button type="button" aria-expanded={open === key} onClick={onTap}>
              {title}
            </button>
          }
        >
          <MenuOptions
            {...menu}
            onChoose={value => {
              // Closes first, so that an `onChoose` which opens another menu has the last word.
              // Tapping the option already chosen reports it again.
              onOpen(undefined)
              menu.onChoose(value)
            }}
          />
        </Dropdown.Item>
      ))}
    </Dropdown>
  )
}

const MenuOptions = ({ options, value, onChoose }: Omit<Menu, 'key' | 'title' | 'onTap'>) => (
  <ul className="menu-bar-options">
    {options.map(option => {
      // Strict, so a `value` that equals no option's leaves all unmarked.
      const isChosen = option.value === value
      return (
        <li key={option.value}>
          <button type="button" aria-pressed={isChosen} onClick={() => onChoose(option.value)}>
            {option.label}
            {isChosen && (
              <svg viewBox="0 0 24 24" aria-hidden="true">
                <path d="m4.5 13 5 5 10-10.5" />
              </svg>
            )}
          </button>
        </li>
      )
    })}
  </ul>
)
