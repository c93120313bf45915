import { Button } from 'antd-mobile'
import { useEffect, useRef, useState, type ReactNode } from 'react'
import './countdown.css'

const SECONDS = 60

/** Begins the seconds; what it returns ends them early, when the code couldn't be sent. */
export type StartCountdown = () => () => void

interface CountdownProps {
  content: ReactNode
  /** Gets the function that begins the seconds. The page calls it once its own checks have passed. */
  start: (begin: StartCountdown) => void
  /** Calls `start` by itself, this many milliseconds after the button has appeared. */
  startAfter?: number
}

/**
 * The button for a code by SMS, inert for 60 seconds after each request:
 * `<Countdown content="获取验证码" start={delay => this.sendVerifyCode(delay)} />`.
 */
export function Countdown({ content, start, startAfter }: CountdownProps) {
  const [left, setLeft] = useState(0)
  const timer = useRef<ReturnType<typeof setInterval>>(undefined)

  const begin: StartCountdown = () => {
    clearInterval(timer.current)
    // Read from the clock: the timers of a page rest while the user looks the code up in another app.
    const end = Date.now() + SECONDS * 1000
    const own = setInterval(() => {
      const seconds = Math.max(0, Math.ceil((end - Date.now()) / 1000))
      setLeft(seconds)
      if (!seconds) clearInterval(own)
    }, 1000)
    timer.current = own
    setLeft(SECONDS)
    return () => {
      // A request that fails late mustn't end the seconds of a later one.
      if (timer.current !== own) return
      clearInterval(own)
      setLeft(0)
    }
  }

  const latest = useRef(() => start(begin))
  useEffect(() => {
    latest.current = () => start(begin)
  })
  useEffect(() => {
    const waiting = startAfter === undefined ? undefined : setTimeout(() => latest.current(), startAfter)
    return () => {
      clearTimeout(waiting)
      clearInterval(timer.current)
    }
  }, [startAfter])

  return (
    <Button
      className="countdown"
      color="primary"
      fill="outline"
      size="small"
      disabled={left > 0}
      onClick={() => {
        // The kit would wait for an effect that the page returns, and report its failure a second time.
        start(begin)
      }}
    >
      {left > 0 ? `${left} 秒` : content}
    </Button>
  )
}
