import type { WorkOrder } from '@/services/workOrder'

/** What the evaluation dialog needs to know of an application. */
export const evaluationOf = ({ ID, Subject = '' }: WorkOrder) => ({
  title: '评价工单',
  evaluateTagClassCode: 'TICKET/pingjbq',
  bindTableName: 'KXWorkOrder',
  bindTableID: ID,
  bindTableValue: Subject,
})
