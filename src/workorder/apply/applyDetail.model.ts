import { app, type Id, type PagedResult } from '@/corekit'
import { filePictureService, type AttachRecord, type PictureQuery, type TableBinding } from '@/services/file'
import { institutionService, type Institution } from '@/services/institution'
import { interactiveTopicService, type Topic } from '@/services/interactive'
import {
  workOrderBackService,
  workOrderService,
  type RepairCost,
  type WorkOrderBack,
  type WorkOrderDetail,
  type WorkOrderLog,
} from '@/services/workOrder'

interface ApplyDetailState {
  applyDetailData?: WorkOrderDetail
  applyLogData?: WorkOrderLog[]
  /** Whether the form is unfolded, where it can be folded. */
  isOrderView?: boolean
  applyBackData?: WorkOrderBack[]
  repairList?: RepairCost[]
  /** The person's evaluations. */
  commentData?: PagedResult<Topic>
  pictureData?: AttachRecord[]
  /** The institution that an application is about. */
  detail?: Institution
  /** Pictures by the names that pages have for them. */
  pictures?: Readonly<Record<string, AttachRecord[] | undefined>>
}

/** With more steps behind it, an application opens with what has happened, and its form folded. */
const FEW_STEPS = 4

/** One application with all that belongs to it. Each part shows as soon as it has come. */
const model = app.model({
  namespace: 'applyDetail',
  state: {} as ApplyDetailState,
  effects: {
    initPage({ data: { id } }: { data: { id: Id } }, fx) {
      fx.put({ type: 'getMyApplyDetail', data: id })
      fx.put({ type: 'getCommentList', data: { BindTableName: 'KXWorkOrder', BindTableID: id } })
      fx.put({ type: 'getApplyLog', data: id })
      fx.put({ type: 'getApplyBackList', data: id })
    },

    async getMyApplyDetail({ data, callback }: { data: Id; callback?: (detail: WorkOrderDetail) => void }, fx) {
      const applyDetailData = await workOrderService.get(data)
      fx.input({ applyDetailData })
      callback?.(applyDetailData)
    },

    async getCommentList({ data }: { data: TableBinding }, fx) {
      fx.input({ commentData: await interactiveTopicService.getPaged({ ...data }) })
    },

    async getApplyLog({ data }: { data: Id }, fx) {
      const applyLogData = (await workOrderService.getLog(data)) ?? []
      fx.input({ applyLogData, isOrderView: fx.state.isOrderView ?? applyLogData.length <= FEW_STEPS })
    },

    async getApplyBackList({ data: OrderID }: { data: Id }, fx) {
      const [applyBackData, repairList] = await Promise.all([
        workOrderBackService.getAllOrderBack({ OrderID }),
        workOrderService.getRepairCost({ OrderID }),
      ])
      fx.input({ applyBackData: applyBackData ?? [], repairList: repairList ?? [] })
    },

    async getPictures({ data }: { data: PictureQuery }, fx) {
      fx.input({ pictureData: await filePictureService.getAll({ ...data }) })
    },

    async getPicturesWithName({ data, map }: { data: PictureQuery; map: string }, fx) {
      const pictures = await filePictureService.getAll({ ...data })
      fx.input({ pictures: { ...fx.state.pictures, [map]: pictures } })
    },

    /** Reminds the administrators that somebody is waiting. */
    async remindAdmin({ data, callback }: { data: { orderID: Id }; callback?: (answer: unknown) => void }, _fx) {
      const answer = await workOrderService.remindAdmin(data)
      callback?.(answer)
    },

    async getMarketDetail({ data }: { data: Id }, fx) {
      fx.input({ detail: await institutionService.get(data) })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    applyDetail: typeof model
  }
}
