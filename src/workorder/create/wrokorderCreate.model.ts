import { app, isAuth, Refusal, ServiceError } from '@/corekit'
import { workOrderService, type WorkOrderCreateRequest } from '@/services/workOrder'
import '@/session/myCertify.model'
import '@/components/form/common.model'
import type { Known } from './flowOrder'

interface CreateState extends Known {
  /** Of the catalogue whose form was asked for last. */
  code?: string
  flowID?: number
}

const NOT_OFFERED = '该服务暂未开通'

/** The server has said no: asking again wouldn't help. */
const isRefusal = (error: unknown): error is ServiceError =>
  error instanceof ServiceError && error.status !== undefined && error.status < 500

interface FormRequest {
  /** The code of the catalogue. */
  data: string
  /** The address beneath which the form stands. */
  parent: string
  /** Whether a new application may take the place of one that was returned. */
  isReturnedOver: boolean
  refused: (errmsg: string) => void
}

interface Submission {
  write: (known: Known) => WorkOrderCreateRequest
  callback: (created: { FlowStateID: number }) => void
}

/** Opens the form of a catalogue, and makes a work order of it. */
const model = app.model({
  namespace: 'wrokorderCreate',
  state: {} as CreateState,
  effects: {
    /**
     * The form waits for the person's company, which some of its fields begin with. Whoever has applied already, for what
     * one applies for once, comes to that application in its place.
     */
    async getCatalogDTO({ data: code, parent, isReturnedOver, refused }: FormRequest, fx) {
      fx.input({ code, flowID: undefined, catalogue: undefined })
      const ask = async () => {
        try {
          return { answer: await workOrderService.getCatalogDTO(code) }
        } catch (error) {
          if (isRefusal(error)) return { refusal: error.errmsg }
          throw error
        }
      }
      let followed: string | undefined
      const callback = (path: string) => (followed = path)
      const [{ answer, refusal = NOT_OFFERED }] = await Promise.all([
        ask(),
        fx.put({ type: 'getUserInfo' }),
        fx.put({ type: 'myCertify/findApplication', code, isReturnedOver, callback }),
      ])
      // The person has chosen another one meanwhile.
      if (fx.state.code !== code) return
      if (followed) fx.replace(`${parent}/${followed}`)
      else if (answer?.FlowID) fx.input({ flowID: answer.FlowID, catalogue: answer.Catalog })
      else refused(refusal)
    },

    async getUserInfo(_: object, fx) {
      await fx.put({ type: 'common/getContactMsg', callback: contact => fx.input({ contact }) })
    },

    /** `write`: makes the request of what is known of the person by then, who may have signed in above the form. */
    async submit({ write, callback }: Submission, fx) {
      if (isAuth() && !fx.state.contact) await fx.put({ type: 'getUserInfo' })
      const created = await workOrderService.post(write(fx.state) as Required<WorkOrderCreateRequest>)
      if (!created) throw new Refusal('提交失败，请稍后重试')
      callback(created)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    wrokorderCreate: typeof model
  }
}
