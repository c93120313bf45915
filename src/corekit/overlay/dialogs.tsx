import { isValidElement, type ReactNode } from 'react'
import { isThenable, press } from '../waiting'
import { popstateManager } from './backKey'
import { enter, lastUsed } from './focus'
import { loadKit } from './loadKit'
import { SECOND_TAP } from './secondTap'
import { toast } from './toast'

export interface DialogButton {
  text: ReactNode
  /** The screen is blocked while what it returns is under way, since no button is left that could show it. */
  onPress?: () => unknown
  danger?: boolean
}

/** The texts of the usual question. */
export const QUESTION = { title: '操作提示', cancel: '取消', ok: '确定' }

/** What the kit draws dialogs and sheets in. */
const BODIES = '.adm-dialog-body, .adm-action-sheet'

type Close = (then?: () => unknown) => void

/** What is done at once needs no sign. */
function showWaiting(work: unknown): void {
  if (!isThenable(work)) return
  let isOver = false
  let hide: (() => void) | undefined
  const end = () => {
    isOver = true
    // A moment later, when a failure has been told in its place.
    setTimeout(() => hide?.())
  }
  work.then(end, end)
  setTimeout(() => {
    if (isOver || toast.isLoading) return
    toast.loading('提交中...')
    hide = toast.takeLoading()
  })
}

/**
 * Closes once, whoever asks first: a button, the mask, the back key or the page; then runs what that end asks for. `onTaken`:
 * another page has come before anybody has chosen.
 */
export function closeOnce(
  open: (close: Close) => { close: () => void },
  onDismiss?: () => void,
  onTaken = onDismiss,
): Close {
  const key = {}
  const opener = lastUsed()
  let isClosed = false
  const close: Close = (then = onDismiss) => {
    if (isClosed) return
    isClosed = true
    handle.close()
    enter(opener?.closest('.layer'), opener)
    void popstateManager.removePopstateListener(key)
    if (then) showWaiting(press(then))
  }
  const handle = open(close)
  popstateManager.popstateListener(() => close(), key, { onTaken: () => close(onTaken) })
  // Readers don't find what still moves, and the kit doesn't tell when a sheet has come to rest.
  setTimeout(() => isClosed || enter([...document.querySelectorAll(BODIES)].at(-1)), SECOND_TAP)
  return close
}

/** The open dialogs by their texts: a second tap on what asks a question mustn't ask it twice. */
const asked = new Map<string, () => void>()

/** Whether this question stands on the screen. */
export const isAsked = (title: string, message: string): boolean => asked.has(`${title}\n${message}`)

/**
 * Opens a dialog with buttons, the last one bold. Returns the function that closes it. `onTaken`: another page has come in
 * its place.
 */
export function alert(
  title: ReactNode,
  message?: ReactNode,
  buttons: DialogButton[] = [{ text: QUESTION.ok }],
  onTaken?: () => void,
): () => void {
  const text = typeof title === 'string' && typeof message === 'string' ? `${title}\n${message}` : undefined
  const open = text && asked.get(text)
  if (open) return open
  const dialog = {
    title,
    content: typeof message === 'string' || isValidElement(message) ? message : lines(message),
    actions: [
      buttons.map(({ text, onPress, danger }, i) => ({
        key: i,
        text,
        danger,
        bold: i === buttons.length - 1,
        onClick: () => close(onPress),
      })),
    ],
  }
  const show = () => {
    const shown = loadKit().then(({ Dialog }) => Dialog.show(dialog))
    return {
      close: () => {
        if (text) asked.delete(text)
        // The kit never removes a dialog that is closed before it has been drawn, and it would go on taking taps.
        void shown.then(({ close }) => requestAnimationFrame(() => requestAnimationFrame(close)))
      },
    }
  }
  const close = closeOnce(show, undefined, onTaken)
  const end = () => close()
  if (text) asked.set(text, end)
  return end
}

const lines = (message: ReactNode) =>
  // The lines of one message never change places.
  Array.isArray(message) ? message.map((line: ReactNode, i) => <div key={i}>{line}</div>) : message

interface ModalTexts {
  ok: string
  cancel: string
}

/** Asks before something is done. The last argument is a title of its own or the texts of both buttons. */
export function callModal(
  text: ReactNode,
  onOk?: () => unknown,
  onCancel?: () => void,
  _unused?: unknown,
  titleOrTexts: string | ModalTexts = QUESTION.title,
): () => void {
  const { ok, cancel } = typeof titleOrTexts === 'string' ? QUESTION : titleOrTexts
  return alert(typeof titleOrTexts === 'string' ? titleOrTexts : QUESTION.title, text, [
    { text: cancel, onPress: onCancel },
    { text: ok, onPress: onOk },
  ])
}
