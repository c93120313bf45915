import { plus } from '@/corekit'
import type { RepairCost, WorkOrderBack } from '@/services/workOrder'

const COSTS = '费用评估'

/** An answer of the staff; one with costs has lines in place of a text. */
export interface Reply extends Omit<WorkOrderBack, 'InputTime'> {
  InputTime?: string
  costs?: { lines: string[]; total: string }
}

const lineOf = ({ FeeName = '', Number: material = 0, ArtificialNumber: labour = 0, TotalAmount = 0 }: RepairCost) =>
  `${FeeName}：材料*${material}、人工*${labour} =${TotalAmount}元`

/** The answers to an applicant. The costs come last, as one answer in place of what the staff have written of them. */
export function repliesWithCosts(replies: readonly WorkOrderBack[], costs: readonly RepairCost[]): Reply[] {
  const [first] = costs
  if (!first) return [...replies]
  const total = `合计：${plus(...costs.map(({ TotalAmount = 0 }) => TotalAmount))}元`
  const { Inputer, InputTime } = first
  return [
    ...replies.filter(({ Type }) => Type !== COSTS),
    { Inputer, InputTime, Type: COSTS, costs: { lines: costs.map(lineOf), total } },
  ]
}
