import { ServiceError } from '@/corekit'
import type { FlowForm } from '@/services/flowForm'
import type { StateVM } from '@/services/stateFlow'

/** What was saved of a form. One that can't be read must not be taken for an empty one, and saved as such. */
export function savedForm({ State }: Pick<StateVM, 'State'>): FlowForm {
  try {
    return (JSON.parse(State.FormData || '{}') as FlowForm | null) ?? {}
  } catch {
    throw new ServiceError('表单数据无法读取')
  }
}
