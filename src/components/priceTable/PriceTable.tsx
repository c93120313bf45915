import './price-table.css'

type Cells = readonly (string | number)[]

interface PriceTableProps {
  heads?: Cells
  rows: readonly Cells[]
  total?: Cells
  className?: string
}

/** What something costs, line by line, with the prices in the last column. */
export const PriceTable = ({ heads, rows, total, className = '' }: PriceTableProps) => (
  <table className={`price-table ${className}`}>
    {heads && (
      <thead>
        <tr>
          {heads.map(head => (
            <th key={head}>{head}</th>
          ))}
        </tr>
      </thead>
    )}
    <tbody>{rows.map(renderRow)}</tbody>
    {total && <tfoot>{renderRow(total, 0)}</tfoot>}
  </table>
)

const renderRow = (cells: Cells, row: number) => (
  <tr key={row}>
    {cells.map((cell, column) => (
      // The columns never change places.
      <td key={column}>{cell}</td>
    ))}
  </tr>
)
