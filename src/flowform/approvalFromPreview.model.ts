/*
 * Loads the form of a flow for a preview and fills its drawer with options. initPage hands the
 * flow's ID to getWorkFlowFormPreview, which stores the record that the page waits for. The shared
 * form effects are spread in first, so one with the same name as an effect below gives way to it.
 */
import { app, type Fx, type Id } from '@/corekit'
import { ActionType } from '@/services/flowForm'
import { stateFlowFlowProcessService } from '@/services/stateFlow'
import { tagService, type Tag } from '@/services/tag'
import { askForEvent } from './answers'
import { formEffects, isOfCompany, type FormDrawer, type FormState } from './formEffects'
import { getEventDataSource } from './record/choices'
import { previewRecord } from './record/preview'

type PreviewState = FormState & { tags?: Tag[] }

const isTag = ({ ActionType: action }: FormDrawer['event']) =>
  action === ActionType.TAG || action === ActionType.DICTIONARY

/** The form of a flow to look at: nobody has begun to fill it in. */
const model = app.model({
  namespace: 'orvaneapprovalFromPreview',
  state: {} as PreviewState,
  effects: {
    ...formEffects,

    async initPage({ data: { flowID } }: { data: { flowID: Id } }, fx) {
      await fx.put({ type: 'getWorkFlowFormPreview', data: flowID })
    },

    async getWorkFlowFormPreview({ data }: { data: Id }, fx) {
      const flow = await stateFlowFlowProcessService.createStateForPreView(data)
      fx.input({ record: previewRecord(flow) })
    },

    async getTag({ data }: { data: string }, fx) {
      fx.input({ tags: await tagService.getTagByTagClass(data) })
    },

    /** What depends on what somebody has typed stays empty. */
    async fillDrawer({ drawer }: { drawer: FormDrawer }, fx: Fx<PreviewState>) {
      const { code, event } = drawer
      // Other events aren't asked at all. Their options become an empty list rather than staying
      // undefined, so the drawer says there is nothing instead of waiting on.
      const isKnown = isTag(event) || isOfCompany(event)
      const answers = isKnown ? await askForEvent(fx, code, event, drawer.key) : []
      const options = getEventDataSource(event, answers)
      // Compared by identity: if the drawer was closed or replaced during the wait, the state no
      // longer holds this object, and the late answer is dropped.
      if (fx.state.drawer === drawer) fx.input({ drawer: { ...drawer, options } })
    },

    /** A number would be gone. */
    getSerialNumber() {},
  },
})

declare module '@/corekit' {
  interface Models {
    orvaneapprovalFromPreview: typeof model
  }
}
