import { Children, isValidElement, useLayoutEffect, useRef, type ReactNode } from 'react'

const TIME = 250

interface RowAnimationProps {
  /** Milliseconds before a row appears. */
  delay?: number
  /** Rows with keys of their own: a key that comes slides in, one that goes slides out. */
  children: ReactNode
}

/** Lets the rows of a list slide in and out: `<RowAnimation>{rows.map(row => <Row key={row.ID} … />)}</RowAnimation>`. */
export function RowAnimation({ delay = 0, children }: RowAnimationProps) {
  return Children.toArray(children).map((row, i) => (
    <SlidingRow key={isValidElement(row) ? row.key : i} delay={delay}>
      {row}
    </SlidingRow>
  ))
}

function SlidingRow({ delay, children }: { delay: number; children: ReactNode }) {
  const row = useRef<HTMLDivElement>(null)
  const latestDelay = useRef(delay)
  useLayoutEffect(() => {
    const element = row.current
    if (!element) return
    slide(element, 'normal', latestDelay.current)
    return () => {
      // The row itself goes at once; a picture of it slides out in its place.
      const ghost = element.cloneNode(true) as HTMLDivElement
      ghost.inert = true
      element.after(ghost)
      slide(ghost, 'reverse').addEventListener('finish', () => ghost.remove())
    }
  }, [])
  return <div ref={row}>{children}</div>
}

function slide(element: HTMLElement, direction: PlaybackDirection, delay = 0): Animation {
  const overflow = 'hidden'
  return element.animate(
    [
      { height: 0, opacity: 0, transform: 'translateX(24px)', overflow },
      { height: `${element.offsetHeight}px`, opacity: 1, transform: 'none', overflow },
    ],
    // A row that has come in is as high as its content again.
    { duration: TIME, delay, direction, easing: 'ease-out', fill: direction === 'normal' ? 'backwards' : 'forwards' },
  )
}
