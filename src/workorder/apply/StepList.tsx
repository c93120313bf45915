import type { ReactNode } from 'react'
import { Icon } from '@/components/icon/Icon'
import './step-list.css'

interface Step {
  InputTime?: string
  title: ReactNode
  content?: ReactNode
}

/** "2026-12-22 17:45:20": as sent, without fractions of a second. */
const timeText = (time = '') => time.replace('T', ' ').replace(/\..*$/, '')

/** What has happened to an application, in the order in which it did. */
export const StepList = ({ steps, marksLast }: { steps: readonly Step[]; marksLast?: boolean }) => (
  <ol className={`step-list ${marksLast ? 'marks-last' : ''}`}>
    {steps.map(({ InputTime, title, content }, i) => (
      // Steps are only ever added at the end.
      <li key={i}>
        <Icon name="xuanzhong" size={18} />
        <time className="caption">{timeText(InputTime)}</time>
        <h3>{title}</h3>
        {content}
      </li>
    ))}
  </ol>
)

export const NoSteps = ({ children }: { children: ReactNode }) => (
  <div className="no-steps">
    <Icon name="oc-handle" tile={64} />
    {children}
  </div>
)
