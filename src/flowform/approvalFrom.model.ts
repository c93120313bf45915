/*
 * Begins a new form or takes on a saved one, and keeps it in the state with the record made from
 * it. Both ways end alike: form and record are stored together, and handleTriggerEvent is put
 * afterwards, so it starts with the record in place. The effects spread in from the other modules
 * work on this same state.
 */
import { app, history } from '@/corekit'
import { stateFlowFlowProcessService } from '@/services/stateFlow'
import '@/components/form/common.model'
import { formEffects, type FormState } from './formEffects'
import { loadEffects } from './loadEffects'
import { readState, variablesOf, type StateQuery } from './readState'
import { createRecord } from './record/create'
import { reopenRecord, type Opening } from './record/saved'
import { sendEffects, type SendState } from './sendEffects'

/** A form that a person fills in. */
const model = app.model({
  namespace: 'orvaneapprovalFrom',
  state: {} as FormState & SendState,
  effects: {
    ...formEffects,
    ...loadEffects,
    ...sendEffects,

    async getWorkFlowForm({ data }: { data: { FlowID: number } }, fx) {
      // Taken before the first wait, so moving to another address meanwhile doesn't change what
      // variablesOf gets.
      const { search } = history.location
      const form = await stateFlowFlowProcessService.createState(data)
      const variables = await stateFlowFlowProcessService.getStateVariables({ StateID: form.State.ID, Key: '' })
      fx.input({ form, record: createRecord(form, variablesOf(form, variables, search)) })
      fx.put({ type: 'handleTriggerEvent' })
    },

    /** Takes on a form that was saved. It opens without the company, too, if that can't be found out. */
    async reopenWorkFlowForm({ data, ...opening }: Opening & { data: StateQuery }, fx) {
      // Not awaited here, so it runs while the state is being read. Success and failure both end
      // as undefined, so readState gets a promise that doesn't reject.
      const company = fx.put({ type: 'common/getContactMsg' }).then(undefined, () => undefined)
      const { form, variables } = await readState(data, company)
      fx.input({ form, record: reopenRecord(form, variables, opening) })
      fx.put({ type: 'handleTriggerEvent' })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    orvaneapprovalFrom: typeof model
  }
}
