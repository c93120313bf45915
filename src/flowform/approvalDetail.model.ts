/*
 * Keeps a saved form in the state for somebody to read. getWorkFlowDetail reads it, stores form
 * and record, and only then starts loadFirstRecords and a getFiles for each entry of attachTypes.
 * That order matters, because getFiles looks up its field in the stored record. The file lists are
 * merged in by field code, so they may arrive in any order.
 */
import { app, type Id } from '@/corekit'
import { filePictureService, fileService } from '@/services/file'
import { EnumFlowDataTypes } from '@/services/flowForm'
import { formEffects, type FormState } from './formEffects'
import { handlingEffects, type HandlingState } from './handlingEffects'
import { loadEffects } from './loadEffects'
import { readState, type StateQuery } from './readState'
import { isOfType } from './record/control'
import { readRecord } from './record/saved'

/** A saved form that somebody reads, with what those who handle it can do. */
const model = app.model({
  namespace: 'orvaneapprovalDetail',
  state: {} as FormState & HandlingState,
  effects: {
    ...formEffects,
    ...loadEffects,
    ...handlingEffects,

    async getWorkFlowDetail({ data }: { data: StateQuery }, fx) {
      const { form, variables } = await readState(data)
      const read = readRecord(form, variables)
      // What has come before stays until it has come anew.
      const record = { ...read, files: fx.state.record?.files ?? {} }
      fx.input({ form, record })
      fx.put({ type: 'loadFirstRecords' })
      for (const [controlCode, customType] of record.index.attachTypes) {
        fx.put({ type: 'getFiles', id: data.StateID, customType, controlCode })
      }
    },

    async getFiles({ id, customType, controlCode }: { id: Id; customType: number; controlCode: string }, fx) {
      const control = fx.state.record?.controls.find(({ ControlCode }) => ControlCode === controlCode)
      // A code that the record doesn't contain counts as no picture, so fileService is asked.
      const isPicture = control !== undefined && isOfType(control, EnumFlowDataTypes.Picture)
      const service = isPicture ? filePictureService : fileService
      const files = (await service.getAll({ BindTableName: 'KXFlowState', BindTableID: id, customType })) ?? []
      // Read again after the wait: another getFiles may have stored its list meanwhile, and
      // spreading a record taken earlier would drop it.
      const record = fx.state.record!
      fx.input({ record: { ...record, files: { ...record.files, [controlCode]: files } } })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    orvaneapprovalDetail: typeof model
  }
}
