import { Toast as KitToast, type ToastShowProps } from 'antd-mobile'
import { adaptKit } from './adaptKit'

export { Dialog } from 'antd-mobile'

adaptKit()

/** Tells the messages to people who hear the screen, from whom the kit hides them. It must be there before the first one. */
const spoken = document.body.appendChild(document.createElement('div'))
spoken.setAttribute('aria-live', 'assertive')
spoken.style.cssText =
  'position: fixed; top: 0; width: 1px; height: 1px; overflow: hidden; opacity: 0; pointer-events: none'

export const Toast = {
  show: (look: ToastShowProps) => {
    KitToast.show(look)
    spoken.textContent = typeof look.content === 'string' ? look.content : ''
  },
  clear: () => {
    KitToast.clear()
    spoken.textContent = ''
  },
}
