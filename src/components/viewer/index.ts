import { history, isShowModal, popstateManager, toast, transformUrl } from '@/corekit'
import './viewer.css'

/** A second tap, while the viewer still loads or opens, isn't for another one. */
let isTaken = false

/**
 * Shows pictures over the whole screen, beginning with one of them: pinch to zoom, swipe for the next, tap to close.
 * They are named by stored paths or addresses.
 */
export function viewPictures(pictures: readonly string[], index = 0): void {
  if (isTaken) return
  isTaken = true
  const { location } = history
  import('./kit').then(
    ({ ImageViewer }) => {
      // On a slow network another page may have come before it.
      if (history.location !== location) {
        isTaken = false
        return
      }
      const key = {}
      const viewer = ImageViewer.Multi.show({
        images: pictures.map(transformUrl),
        defaultIndex: index,
        classNames: { mask: 'viewer' },
        onClose: () => {
          isTaken = false
          void popstateManager.removePopstateListener(key)
          isShowModal(false)
        },
      })
      popstateManager.popstateListener(() => viewer.close(), key, { onTaken: () => viewer.close() })
      isShowModal(true)
    },
    () => {
      isTaken = false
      toast.fail('网络连接失败，请稍后重试')
    },
  )
}
