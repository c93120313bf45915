/** Where a field hands its value on to, and what it depends on: attributes of its element in the layout. */
export interface Links {
  /** Receives the ids of what is chosen. */
  HiddenID?: string
  /** Receives the values of the chosen tags. */
  ValueTo?: string
  /** Receive the sum and the product of the cells of one row that name it. */
  RowTo?: string
  MultiplyTo?: string
  /** Receives the sum of a column. */
  ColumnTo?: string
  /** Receives the sum of all fields of the form that have such a link, whichever field they name. */
  TotalTo?: string
  /** The field that decides whether this one is shown, and its values for which it is, joined by commas. */
  ShowID?: string
  ShowValue?: string
}

/** One field, or one column of a sub-table. */
export interface Cell {
  /** `ControlCode` of its control. */
  code: string
  kind: string
  label: string
  /** Of a select that nothing else fills. */
  options: readonly string[]
  /** Of a field that is a text to read. */
  html: string
  links: Links
}

/** One block of the form. */
export interface Section {
  kind: 'table' | 'text' | 'group' | 'field'
  title: string
  /** Code of a sub-table. */
  ctrl: string
  cells: readonly Cell[]
  html: string
}

const LINKS: Record<keyof Links, readonly string[]> = {
  HiddenID: ['hiddenid', 'hidden-id'],
  ValueTo: ['valueto', 'value-to'],
  RowTo: ['rowto', 'row-to'],
  MultiplyTo: ['multiplyto', 'multiply-to'],
  ColumnTo: ['columnto', 'column-to'],
  TotalTo: ['totalto', 'total-to'],
  ShowID: ['showid', 'show-id'],
  ShowValue: ['showvalue', 'show-value'],
}

const read = (element: Element, ...names: readonly string[]): string =>
  names.map(name => element.getAttribute(name)).find(Boolean) ?? ''

const readLinks = (element: Element): Links =>
  Object.fromEntries(
    Object.entries(LINKS)
      .map(([name, attributes]) => [name, read(element, ...attributes)] as const)
      .filter(([, value]) => value),
  )

const divs = (parent: Element) => Array.from(parent.children).filter(({ tagName }) => tagName === 'DIV')

const readCell = (element: Element): Cell => ({
  code: element.id,
  kind: read(element, 'data-type').toLowerCase(),
  label: element.textContent?.trim() ?? '',
  options: read(element, 'data-value').split(',').filter(Boolean),
  html: element.innerHTML,
  links: readLinks(element),
})

function readSection(element: Element): Section {
  const type = read(element, 'data-type')
  const hasParts = element.children.length > 0
  const kind = type === 'text' ? 'text' : !hasParts ? 'field' : type === 'table' ? 'table' : 'group'
  return {
    kind,
    title: read(element, 'title'),
    ctrl: kind === 'table' ? read(element, 'data-ctrl') : '',
    cells: kind === 'field' ? [readCell(element)] : kind === 'text' ? [] : divs(element).map(readCell),
    html: kind === 'text' ? element.innerHTML : '',
  }
}

/** Reads the layout that the form designer wrote as HTML. A parsed document has no window: nothing in it runs or loads. */
export function readLayout(template: string | null | undefined): Section[] {
  const { body } = new DOMParser().parseFromString(template ?? '', 'text/html')
  return divs(body).map(readSection)
}

export const tablesOf = (layout: readonly Section[]) => layout.filter(({ kind }) => kind === 'table')
