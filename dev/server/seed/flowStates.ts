import type { FlowState } from '../../../src/services/stateFlow'

export interface StoredState extends FlowState {
  FlowID: number
  FormData: string
  /** The account that has begun it; absent for somebody who wasn't signed in. */
  InputerID?: number
}
