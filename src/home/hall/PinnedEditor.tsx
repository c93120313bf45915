import { useEffect, useRef } from 'react'
import type { AppModule } from '@/services/mobileApp'
import { EntryButton } from '../entry/EntryButton'

interface PinnedEditorProps {
  menus: readonly AppModule[]
  onRemove: (item: AppModule) => void
  onSort: (children: readonly { id: string }[]) => void
}

/** The pinned entries: a tap removes one, a drag moves it. */
export const PinnedEditor = (props: PinnedEditorProps) => (
  <div className="hall-editor">
    {/* Dragging moves the elements themselves, so that each order gets elements of its own. */}
    <Grid key={props.menus.map(({ ID }) => ID).join()} {...props} />
  </div>
)

function Grid({ menus, onRemove, onSort }: PinnedEditorProps) {
  const grid = useRef<HTMLDivElement>(null)
  const sort = useRef(onSort)
  useEffect(() => {
    sort.current = onSort
  })

  useEffect(() => {
    let stop = () => {}
    let isGone = false
    const start = async () => {
      const { default: Sortable } = await import('sortablejs')
      const element = grid.current
      if (isGone || !element) return
      const sortable = Sortable.create(element, {
        animation: 150,
        onEnd: () => sort.current([...element.children]),
      })
      stop = () => sortable.destroy()
    }
    // Without the library the entries can still be added and removed.
    start().catch(() => undefined)
    return () => {
      isGone = true
      stop()
    }
  }, [])

  return (
    <div ref={grid} className="hall-pinned">
      {menus.map(item => (
        <div key={item.ID} id={String(item.ID)}>
          <EntryButton entry={item} tile={44} mark="remove" onTap={() => onRemove(item)} />
        </div>
      ))}
    </div>
  )
}
