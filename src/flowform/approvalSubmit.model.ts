import { app } from '@/corekit'
import './approvalDetail.model'
import type { FormState } from './formEffects'
import { handlingEffects, type HandlingState } from './handlingEffects'
import { sendEffects } from './sendEffects'

/** Sends a form that somebody handles on to the people that they choose. */
const model = app.model({
  namespace: 'orvaneapprovalSubmit',
  state: {} as FormState & HandlingState,
  effects: {
    ...handlingEffects,

    /** Takes over the form that is being read. */
    async getStateRouter(action: { data: { StateID: number; FormData: string } }, fx) {
      fx.input({ form: fx.select('orvaneapprovalDetail')?.form })
      await sendEffects.getStateRouter(action, fx)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    orvaneapprovalSubmit: typeof model
  }
}
