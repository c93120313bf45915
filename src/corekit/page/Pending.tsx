import { useContext } from 'react'
import { StateView } from '../control/StateView'
import { FailureContext } from './context'
import { ListPlaceholder } from './ListView'

/** A part of a page that is still to come: grey shapes, or, when it couldn't be read, why, and another try. */
export function Pending({ rows = 3 }: { rows?: number }) {
  const failure = useContext(FailureContext)
  return failure ? <StateView kind="failed" {...failure} /> : <ListPlaceholder rows={rows} />
}
