import { Tabs as KitTabs } from 'antd-mobile'
import { useState, type ReactNode } from 'react'
import './tabs.css'

interface TabsProps {
  /** Without `content` the tabs are a bar alone, for a list that stands below them. */
  tabs: readonly { title: ReactNode; content?: ReactNode }[]
  /** The tab that is open at first. A later change opens another one. */
  index?: number
  /** Another tab was opened. */
  onChange?: (index: number) => void
  /** Every tap, also on the open tab. */
  onTap?: (index: number) => void
  /** Makes all panes at once, not each on its first tap. Made panes stay. */
  eager?: boolean
  /** Bar below the content. */
  below?: boolean
  /** False: the tabs stand together at the left. */
  stretch?: boolean
  className?: string
}

/** Tabs by position: `<Tabs tabs={[{ title: '手机', content: … }, …]} onChange={index => …} />`. */
export function Tabs({ tabs, index = 0, onChange, onTap, eager, below, stretch = true, className = '' }: TabsProps) {
  const [open, setOpen] = useState(index)
  const [given, setGiven] = useState(index)
  if (index !== given) {
    setGiven(index)
    setOpen(index)
  }
  // Some positions come from addresses.
  const shown = tabs[open] ? open : 0
  const isBar = tabs.every(({ content }) => content === undefined)

  return (
    <KitTabs
      className={`tabs ${isBar ? 'tabs-bar' : ''} ${below ? 'tabs-below' : ''} ${className}`}
      activeLineMode="fixed"
      stretch={stretch}
      activeKey={String(shown)}
      onChange={key => {
        setOpen(Number(key))
        onTap?.(Number(key))
        onChange?.(Number(key))
      }}
    >
      {tabs.map(({ title, content }, i) => (
        <KitTabs.Tab
          key={i}
          forceRender={eager}
          title={
            // The kit says nothing of a tap on the open tab.
            <div className="tabs-title" onClick={i === shown ? () => onTap?.(i) : undefined}>
              {title}
            </div>
          }
        >
          {content}
        </KitTabs.Tab>
      ))}
    </KitTabs>
  )
}
