import { remember, storedList } from '../memory'

/** The records that answers have named: none of them comes from a later try, also after a new start of the app. */
const KEY = 'namedRecords'
const MOST = 50

/** Answers name a new record by its id, or by that of its flow state. A mere yes names nothing. */
function nameOf(path: string, answer: unknown): string | undefined {
  const { ID, FlowStateID } = Object(answer) as { ID?: unknown; FlowStateID?: unknown }
  const id = typeof answer === 'object' ? (FlowStateID ?? ID) : answer
  return typeof id === 'number' || typeof id === 'string' ? `${path} ${id}` : undefined
}

const known = () => storedList<string>(KEY) ?? []

export const recordNames = {
  /** Gives whether there was a name. */
  remember(path: string, answer: unknown): boolean {
    const name = nameOf(path, answer)
    if (name) remember(KEY, JSON.stringify([...known(), name].slice(-MOST)))
    return name !== undefined
  },
  has: (path: string, answer: unknown): boolean => known().includes(nameOf(path, answer) ?? ''),
}
