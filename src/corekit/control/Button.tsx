import { Button as KitButton, type ButtonProps as KitButtonProps } from 'antd-mobile'
import { useEffect, useRef, useState, type MouseEvent, type ReactNode } from 'react'
import { SECOND_TAP } from '../overlay/secondTap'
import { isThenable, press, waitAtButton } from '../waiting'

export interface ButtonProps extends Omit<KitButtonProps, 'onClick' | 'loading' | 'loadingText'> {
  /** While what it returns is under way, the button is inert. */
  onClick?: (event: MouseEvent) => unknown
  /** Shown meanwhile ("登录中..."). */
  busyText?: ReactNode
  loading?: boolean
}

/** A button whose write can't be started twice. */
export function Button({ onClick, busyText, loading = false, ...props }: ButtonProps) {
  const [isBusy, setBusy] = useState(false)
  useEffect(() => (isBusy ? waitAtButton() : undefined), [isBusy])
  // A second tap may come before the disabled button is drawn.
  const isTaken = useRef(false)

  const tap = (event: MouseEvent) => {
    if (isTaken.current) return
    const work = onClick && press(() => onClick(event))
    if (!isThenable(work)) return
    isTaken.current = true
    setBusy(true)
    const free = () => {
      isTaken.current = false
      setBusy(false)
    }
    // A quick answer may come between the halves of a double tap.
    const tappedAt = performance.now()
    const end = () => {
      const rest = SECOND_TAP - (performance.now() - tappedAt)
      if (rest > 0) setTimeout(free, rest)
      else free()
    }
    // Failures are shown by whoever started the work.
    work.then(end, end)
  }

  return <KitButton {...props} loading={loading || isBusy} loadingText={busyText as string} onClick={tap} />
}
