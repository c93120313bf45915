import { PullToRefresh, Skeleton } from 'antd-mobile'
import { memo, useEffect, useRef, useState, type ReactNode } from 'react'
import { RetryButton } from '../control/RetryButton'
import { StateView } from '../control/StateView'
import './list-view.css'

/** A paged list as it lies in a state. */
export interface ListState {
  readonly Items?: readonly unknown[] | ''
  readonly CurrentPage?: number
  readonly TotalPages?: number
  readonly refreshing?: boolean
  readonly hasMore?: boolean
  /** The latest request has failed. */
  readonly hasFailed?: boolean
}

interface ListViewProps {
  list: ListState | undefined
  /** Another one whenever the rows may look different. */
  drawing: object
  renderRow: (row: unknown, index: number) => ReactNode
  placeholder: ReactNode
  /** What stands there when there are none. */
  empty: ReactNode
  isMiddle: boolean
  rowsAtATime: number
  scroll: HTMLElement | null | undefined
  /** What the latest failure says. */
  failure: string | undefined
  /** The button that helps against it. */
  remedy: { action: string; onAction: () => void }
  canPull: boolean
  onPull: () => unknown
  onEnd: () => unknown
}

/** This far before its end the list asks for more; rows that are there already come a screen ahead. */
const AHEAD = '100px'
const SCREEN_AHEAD = '100%'

/** Rows with pull to refresh, loading at the end, and what stands there without rows. */
export function ListView({ list, drawing, renderRow, rowsAtATime, ...props }: ListViewProps) {
  const rows = list?.Items || undefined
  const [drawn, setDrawn] = useState(rowsAtATime)
  const shown = rows?.slice(0, drawn)
  const hasUndrawn = rows !== undefined && rows.length > drawn
  // After a failure nothing further loads: page 2 of what was asked for must not follow page 1 of something else.
  const hasMore = list?.hasMore === true && !list.hasFailed
  // A page may hold nothing that people see.
  const isWaiting = !shown?.length && !props.failure && ((!list?.Items && list?.Items !== '') || hasMore)

  const content = () => {
    if (shown?.length) {
      const keys = keysOf(shown)
      return shown.map((row, i) => <ListRow key={keys[i]} {...{ row, index: i, drawing, renderRow }} />)
    }
    if (props.failure) return <StateView kind="failed" text={props.failure} {...props.remedy} />
    return isWaiting ? props.placeholder : props.empty
  }

  return (
    <div className={`list-view ${props.isMiddle && !shown?.length && !isWaiting ? 'is-middle' : ''}`}>
      <PullToRefresh disabled={!props.canPull} onRefresh={() => props.onPull() as Promise<void>}>
        {content()}
        {shown?.length && (props.failure || list?.hasFailed) ? <RetryButton onRetry={props.remedy.onAction} /> : null}
        {(hasUndrawn || hasMore) && (
          <ListEnd
            turn={hasUndrawn ? drawn : rows}
            isBusy={!hasUndrawn && list?.refreshing === true}
            ahead={hasUndrawn ? SCREEN_AHEAD : AHEAD}
            scroll={props.scroll}
            onReached={() => (hasUndrawn ? setDrawn(drawn + rowsAtATime) : props.onEnd())}
          />
        )}
      </PullToRefresh>
    </div>
  )
}

type ListRowProps = Pick<ListViewProps, 'drawing' | 'renderRow'> & { row: unknown; index: number }

const ListRow = memo(
  ({ row, index, renderRow }: ListRowProps) => renderRow(row, index),
  (before, next) => before.row === next.row && before.index === next.index && before.drawing === next.drawing,
)

/** Rows are known by their id. A list that has moved on at the server may bring one twice, on two pages. */
function keysOf(rows: readonly unknown[]): (string | number)[] {
  const seen = new Set<unknown>()
  return rows.map((row, i) => {
    const { ID } = (row ?? {}) as { ID?: string | number }
    if (ID === undefined || seen.has(ID)) return `at ${i}`
    seen.add(ID)
    return ID
  })
}

interface ListEndProps {
  /** Changes when rows have come: only then is it time to ask again. */
  turn: unknown
  isBusy: boolean
  ahead: string
  scroll: HTMLElement | null | undefined
  onReached: () => void
}

/** Asks for more when it comes into view, and again while new rows leave it there; after a failure it waits. */
function ListEnd({ turn, isBusy, ahead, scroll, onReached }: ListEndProps) {
  const end = useRef<HTMLDivElement>(null)
  const latest = useRef(onReached)
  const asked = useRef<unknown>(undefined)
  useEffect(() => {
    latest.current = onReached
  })
  useEffect(() => {
    if (!end.current || isBusy) return
    const observer = new IntersectionObserver(
      ([entry]) => {
        if (!entry?.isIntersecting) asked.current = undefined
        else if (asked.current !== turn) {
          asked.current = turn
          latest.current()
        }
      },
      { root: scroll ?? scrollParent(end.current), rootMargin: `0px 0px ${ahead}` },
    )
    observer.observe(end.current)
    return () => observer.disconnect()
  }, [turn, isBusy, ahead, scroll])
  return (
    <div className="list-view-end" ref={end}>
      {isBusy && '加载中...'}
    </div>
  )
}

function scrollParent(element: HTMLElement): HTMLElement | null {
  for (let parent = element.parentElement; parent; parent = parent.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(parent).overflowY)) return parent
  }
  return null
}

/** Cards with a picture and two lines. */
export function ListPlaceholder({ rows = 5 }: { rows?: number }) {
  return (
    <div aria-hidden="true">
      {Array.from({ length: rows }, (_, i) => (
        <div key={i} className="card list-placeholder">
          <Skeleton animated className="list-placeholder-picture" />
          <div className="list-placeholder-lines">
            <Skeleton animated />
            <Skeleton animated />
          </div>
        </div>
      ))}
    </div>
  )
}
