import { useEffect } from 'react'
import { useIsInFront } from '@/corekit'
import { clearMessengerMenus, setMessengerMenus } from './setMessengerMenus'
import type { ShareContent } from './shareContent'

/** What the messenger's own menus share while the page around this is in front. */
export function MessengerMenus({ title, desc, picture }: ShareContent) {
  const isInFront = useIsInFront()
  useEffect(() => {
    if (!isInFront) return
    let isWanted = true
    void setMessengerMenus({ title, desc, picture }, () => isWanted)
    return () => {
      isWanted = false
      clearMessengerMenus()
    }
  }, [isInFront, title, desc, picture])
  return null
}
