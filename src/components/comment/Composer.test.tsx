/*
 * Mounts `Composer` in a small page that empties the text as soon as it is sent, and taps through
 * one sending and a reopening. Fake timers stand in for the delay with which the line closes.
 */
import { act, useState } from 'react'
import { createRoot } from 'react-dom/client'
import { afterAll, expect, test, vi } from 'vitest'
import { Composer } from './Composer'

const root = createRoot(document.body.appendChild(document.createElement('div')))
const onSend = vi.fn<(text: string) => void>()

/** Accepts each text at once, as a quick server would. */
function Page() {
  const [text, setText] = useState('好文')
  const send = () => {
    onSend(text)
    setText('')
  }
  return (
    <Composer
      value={text}
      onChange={setText}
      onSend={send}
      invitation="请输入您的评论"
      placeholder="评论..."
      maxLength={200}
      keyboardHook="setHeightFooter"
    />
  )
}

const tap = async (selector: string) => act(async () => document.querySelector<HTMLElement>(selector)?.click())

afterAll(() => {
  act(() => root.unmount())
  vi.useRealTimers()
})

test('a second tap on an accepted text sends nothing; whoever opens the empty line again is told what is missing', async () => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  vi.useFakeTimers()
  await act(async () => root.render(<Page />))
  await tap('.composer-field')
  await tap('.composer-send')
  await tap('.composer-send')
  // The first tap emptied the value and left `isSent` true, so the second returned before
  // `onSend`.
  expect(onSend.mock.calls).toEqual([['好文']])
  // The line closes by itself.
  await act(async () => void vi.advanceTimersByTime(1000))
  // Works only once the 200 ms of `LINGER` are over and the button has replaced the input. Opening
  // resets `isSent`, so the empty text gets through.
  await tap('.composer-field')
  await tap('.composer-send')
  expect(onSend.mock.lastCall).toEqual([''])
})
