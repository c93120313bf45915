import { useEffect, useRef, useSyncExternalStore, type CSSProperties } from 'react'

function subscribe(listener: () => void): () => void {
  const events = ['resize', 'scroll']
  for (const event of events) window.visualViewport?.addEventListener(event, listener)
  return () => events.forEach(event => window.visualViewport?.removeEventListener(event, listener))
}

/** What the keyboard leaves free of the screen, for styles: some phones draw it over the page, which keeps its height. */
export function useVisibleScreen(): CSSProperties {
  const top = useSyncExternalStore(subscribe, () => window.visualViewport?.offsetTop ?? 0)
  const height = useSyncExternalStore(subscribe, () => window.visualViewport?.height ?? window.innerHeight)
  const before = useRef(height)
  useEffect(() => {
    const hasShrunk = height < before.current
    before.current = height
    // Around the field that has raised the keyboard.
    if (hasShrunk) document.activeElement?.closest('.dialog-window :focus')?.scrollIntoView({ block: 'nearest' })
  }, [height])
  return { '--visible-top': `${top}px`, '--visible-height': `${height}px` } as CSSProperties
}
