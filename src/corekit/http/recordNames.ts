import { keptList } from '../memory'

/** The records that answers have named: none of them comes from a later try, also after a new start of the app. */
const known = keptList<string>('namedRecords', 50)

/** Answers name a new record by its id, or by that of its flow state. A mere yes names nothing. */
function nameOf(path: string, answer: unknown): string | undefined {
  const { ID, FlowStateID } = Object(answer) as { ID?: unknown; FlowStateID?: unknown }
  const id = typeof answer === 'object' ? (FlowStateID ?? ID) : answer
  return typeof id === 'number' || typeof id === 'string' ? `${path} ${id}` : undefined
}

export const recordNames = {
  /** Gives whether there was a name. */
  remember(path: string, answer: unknown): boolean {
    const name = nameOf(path, answer)
    if (name) known.write([...known.read(), name])
    return name !== undefined
  },
  has: (path: string, answer: unknown): boolean => known.read().includes(nameOf(path, answer) ?? ''),
}
