import { unstableSetRender } from 'antd-mobile'
import { createRoot, type Root } from 'react-dom/client'

/**
 * The kit opens toasts, dialogs and pictures with a call that React no longer has. Whatever lets it open something
 * calls this first; the app's start doesn't, because the kit's way of old is large.
 */
export function adaptKit(): void {
  const roots = new WeakMap<Element | DocumentFragment, Root>()
  unstableSetRender((node, container) => {
    const root = roots.get(container) ?? createRoot(container)
    roots.set(container, root)
    root.render(node)
    return async () => {
      // React may be drawing just now, and doesn't let go of a tree in the middle of that.
      await Promise.resolve()
      root.unmount()
    }
  })
}
