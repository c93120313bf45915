import { history, ServiceError, type Id } from '@/corekit'
import type { StateVariable } from '@/services/flowForm'
import { stateFlowFlowProcessService as service, type StateVM } from '@/services/stateFlow'
import { storedCompany } from '@/session/storedCompany'
import { formVariables } from './record/create'

export interface StateQuery {
  StateID: Id
  /** The person has something to do with it. */
  MarkAsRead?: boolean
}

/** What the server says to somebody who has nothing to do with a state, or no longer. */
const NOT_ONES_TURN = '您已不是当前表单的处理人'

async function getState({ StateID, MarkAsRead }: StateQuery): Promise<StateVM> {
  if (!MarkAsRead) return service.getState({ StateID })
  try {
    return await service.getState({ StateID, MarkAsRead })
  } catch (error) {
    const isRefusal = error instanceof ServiceError && error.errmsg.includes(NOT_ONES_TURN)
    if (!isRefusal) throw error
    return service.getState({ StateID })
  }
}

export function variablesOf(form: StateVM, variables: StateVariable[] | undefined, search: string): StateVariable[] {
  return formVariables(variables ?? [], form, { search, ...storedCompany() })
}

/**
 * A saved state with the values that its form refers to by name. `company` ends when the stored company is that of the
 * current park.
 */
export async function readState(
  query: StateQuery,
  company?: PromiseLike<void>,
): Promise<{ form: StateVM; variables: StateVariable[] }> {
  const { search } = history.location
  const [form, variables] = await Promise.all([
    getState(query),
    service.getStateVariables({ StateID: query.StateID, Key: '' }),
    company,
  ])
  return { form, variables: variablesOf(form, variables, search) }
}
