/*
 * Shows a text cut to a few lines, with a button to unfold and fold it when it doesn't fit.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import { Icon } from '@/components/icon/Icon'
import { PlainText } from '@/corekit'

const LINES = 3

/** A long text, cut until somebody wants to read all of it. */
export function FoldedText({ text }: { text: string }) {
  const box = useRef<HTMLDivElement>(null)
  const [isLong, setLong] = useState(false)
  const [isOpen, setOpen] = useState(false)
  useLayoutEffect(() => {
    const shown = box.current?.firstElementChild
    // Measured only while folded: unfolded, nothing is cut, and the button that folds the text
    // again would disappear. The one pixel leaves room for rounded heights.
    if (shown && !isOpen) setLong(shown.scrollHeight > shown.clientHeight + 1)
  }, [isOpen])
  return (
    <div ref={box} className="folded-text">
      <PlainText text={text} lines={isOpen ? undefined : LINES} />
      {isLong && (
        <button type="button" aria-expanded={isOpen} onClick={() => setOpen(!isOpen)}>
          {isOpen ? '收起' : '展开'}
          <Icon name="caret-down-bold" size={12} />
        </button>
      )}
    </div>
  )
}
