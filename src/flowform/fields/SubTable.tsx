/*
 * Draws a table as a list of rows that can be added, deleted by swiping and filled in. A cell has
 * one code in the layout and another in each row, made by `cellCode`; visibility is asked with the
 * code of the row, the right to change the table with that of the layout. `useNewest` scrolls to
 * an added row, and `TableRow` compares its cells itself so that a change in one row leaves the
 * others alone.
 */
import { List } from 'antd-mobile'
import { memo, useEffect, useRef, type Ref } from 'react'
import { Icon } from '@/components/icon/Icon'
import { alert, RowAnimation, SwipeRow } from '@/corekit'
import { cellCode } from '../record/control'
import type { Cell, Section } from '../record/layout'
import { accessOf, isDrawn, type FormRecord } from '../record/record'
import { FormField, isSameField, isShown } from './FormField'
import { useFieldHost } from './host'
import './sub-table.css'

/** A list of rows that the person fills in, each with the same fields. */
export function SubTable({ record, table }: { record: FormRecord; table: Section }) {
  const { act, isPreview } = useFieldHost()
  const { ctrl, title, cells } = table
  const rows = record.rows[ctrl] ?? []
  // Has to stand before the early return, as hooks must run in the same order on every render.
  const newest = useNewest(rows.length)
  const hasCell = (is: (code: string) => boolean) =>
    rows.some(row => cells.some(({ code }) => is(cellCode(ctrl, code, row))))
  // Without rows this is true as well, and the button that adds one would be gone with the table.
  // That is why `canGo` below spares the last row.
  if (!hasCell(code => isDrawn(record, code))) return null
  const canChange = !isPreview && cells.some(({ code }) => accessOf(record, code).isEditable)

  const header = (
    <div className="sub-table-head">
      {title}
      {canChange && (
        <button type="button" aria-label={`添加${title}`} onClick={() => act({ type: 'addRow', ctrl })}>
          <Icon name="smalladd" size={24} />
        </button>
      )}
    </div>
  )
  return (
    <div hidden={!hasCell(code => accessOf(record, code).isVisible)}>
      <List mode="card" header={header} className="sub-table">
        <RowAnimation>
          {rows.map((row, i) => (
            <TableRow
              key={row}
              ref={i === rows.length - 1 ? newest : undefined}
              record={record}
              table={table}
              row={row}
              number={i + 1}
              canGo={canChange && rows.length > 1}
            />
          ))}
        </RowAnimation>
      </List>
    </div>
  )
}

/** Brings a row that was just added into view, once it has slid in. */
function useNewest(count: number) {
  const newest = useRef<HTMLDivElement>(null)
  // Starts with the current count, so the rows of the first render don't cause scrolling.
  const before = useRef(count)
  useEffect(() => {
    const row = newest.current
    if (count > before.current && row) {
      // While the row still slides, its final place isn't reached. `allSettled` also goes on when
      // an animation is cancelled, which rejects its `finished`, and at once when there is none.
      const slides = row.parentElement?.getAnimations().map(({ finished }) => finished) ?? []
      void Promise.allSettled(slides).then(() => row.scrollIntoView({ behavior: 'smooth', block: 'nearest' }))
    }
    // Kept up to date after deletions too: going from 3 rows to 2 and back to 3 scrolls again,
    // which a stale 3 would prevent.
    before.current = count
  }, [count])
  return newest
}

interface TableRowProps {
  record: FormRecord
  table: Section
  /**
   * Identifies the row and serves as its React key, whereas `number` shifts when a row above is
   * deleted.
   */
  row: string
  /** From 1. */
  number: number
  /** Whether it may be deleted. */
  canGo: boolean
  /**
   * Only the last row has it. The comparison of the memo includes it, so that the former last row
   * is drawn again and gives it up when another follows.
   */
  ref?: Ref<HTMLDivElement>
}

/** Drawn anew only when something in it has changed: there may be a hundred of them. */
const TableRow = memo(
  function TableRow({ record, table: { ctrl, cells }, row, number, canGo, ref }: TableRowProps) {
    const { act } = useFieldHost()
    const codeOf = ({ code }: Cell) => cellCode(ctrl, code, row)
    // A text may have no code.
    const keyOf = (cell: Cell) => cells.indexOf(cell)
    // Asked with the codes of this row, so two rows of one table may show different cells.
    const shown = cells.filter(cell => isShown(record, cell, codeOf(cell)))
    const remove = () =>
      alert('确定删除？', '', [
        { text: '取消' },
        { text: '确认', danger: true, onPress: () => act({ type: 'deleteRow', ctrl, row }) },
      ])
    return (
      <div ref={ref} className="sub-table-row">
        <SwipeRow actions={[{ text: '删除', danger: true, onTap: remove }]} disabled={!canGo}>
          <div className="sub-table-number">
            <span>序号</span>
            {number}
          </div>
          {inLines(shown).map(line => {
            const fields = line.map(cell => (
              <FormField key={keyOf(cell)} record={record} cell={cell} code={codeOf(cell)} />
            ))
            // A lone figure gets no wrapper and looks like any other field.
            return line.length > 1 ? (
              <div key={keyOf(line[0]!)} className="sub-table-figures">
                {fields}
              </div>
            ) : (
              fields
            )
          })}
        </SwipeRow>
      </div>
    )
  },
  (before, now) =>
    before.row === now.row &&
    before.number === now.number &&
    before.canGo === now.canGo &&
    before.ref === now.ref &&
    now.table.cells.every(cell =>
      isSameField(cell, cellCode(now.table.ctrl, cell.code, now.row), before.record, now.record),
    ),
)

/** Figures that follow each other share a line. */
const inLines = (cells: readonly Cell[]): Cell[][] =>
  cells.reduce<Cell[][]>((lines, cell) => {
    // The kinds input, number, number, date become three lines: input, both numbers, date. Looking
    // at the first cell of the last line is enough, because a line gets a second cell only if it
    // began with a number.
    const last = lines.at(-1)
    if (cell.kind === 'number' && last?.[0]?.kind === 'number') last.push(cell)
    else lines.push([cell])
    return lines
  }, [])
