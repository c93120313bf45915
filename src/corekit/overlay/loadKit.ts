import type { DialogShowProps, ToastShowProps } from 'antd-mobile'
import { isValidElement, type ReactNode } from 'react'

/** As much of the kit as messages and questions need. */
interface Kit {
  Toast: { show: (look: ToastShowProps) => unknown; clear: () => void }
  Dialog: { show: (dialog: DialogShowProps) => { close: () => void } }
}

/** The browser's own windows, which are always there. */
const plainKit: Kit = {
  Toast: {
    show: ({ icon, content }) => icon === 'loading' || window.alert(textOf(content)),
    clear: () => undefined,
  },
  Dialog: {
    show: ({ title, content, actions = [] }) => {
      const text = [title, content].map(textOf).filter(Boolean).join('\n')
      const buttons = actions.flat()
      if (buttons.length < 2) window.alert(text)
      const isYes = buttons.length < 2 || window.confirm(text)
      void buttons.at(isYes ? -1 : 0)?.onClick?.()
      return { close: () => undefined }
    },
  },
}

function textOf(node: ReactNode): string {
  if (Array.isArray(node)) return node.map(textOf).join('\n')
  if (isValidElement<{ children?: ReactNode }>(node)) return textOf(node.props.children)
  return typeof node === 'string' || typeof node === 'number' ? String(node) : ''
}

let kit: Promise<Kit> | undefined

/**
 * The kit's dialogs and toasts bring the library that moves them, a sixth of what the first screen needs without them.
 * So they come after it; an overlay that is asked for earlier appears as soon as they are there. A browser that couldn't
 * load them doesn't ask again for the whole visit, and questions would go unasked: then its own windows serve.
 */
export const loadKit = (): Promise<Kit> => (kit ??= import('./kit').catch(giveUp))

/** A page that is being left loads nothing either, and is gone a moment later: nobody needs its windows. */
const giveUp = () => new Promise<Kit>(resolve => setTimeout(() => resolve(plainKit), 500))
