import { app, history } from 'corekit'
import { stateFlowFlowProcessService } from 'services/stateFlow'
import { formEffects, type FormState } from './formEffects'
import { loadEffects } from './loadEffects'
import { createRecord, formVariables } from './record/create'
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
      const { search } = history.location
      const form = await stateFlowFlowProcessService.createState(data)
      const variables = await stateFlowFlowProcessService.getStateVariables({ StateID: form.State.ID, Key: '' })
      const companyName = localStorage.getItem('CompanyName') ?? ''
      const companyID = localStorage.getItem('CompanyID') ?? ''
      const surroundings = { search, companyName, companyID }
      fx.input({ form, record: createRecord(form, formVariables(variables ?? [], form, surroundings)) })
      fx.put({ type: 'handleTriggerEvent' })
    },
  },
})

declare module 'corekit' {
  interface Models {
    orvaneapprovalFrom: typeof model
  }
}
