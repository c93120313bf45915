import { unstableSetRender } from 'antd-mobile'
import { createRoot, type Root } from 'react-dom/client'

/**
 * The kit opens toasts, dialogs and pictures with a call that React no longer has. Every file that lets it do so calls
 * this, not the app's start: the first script would have to carry the old way too.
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
