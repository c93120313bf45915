import { ApplyStatus } from '@/services/status'
import type { WorkOrderItem } from '@/services/workOrder'

const CANCELLED: number = ApplyStatus.Cancel
const RETURNED: number = ApplyStatus.Bounced

/** Where somebody follows the own application to move into the park, the newest of them; nothing if it is over. */
export function followedMoveIn(
  applications: readonly WorkOrderItem[] = [],
  isReturnedOver = false,
): string | undefined {
  const { ID, Status } = applications[0]?.Order ?? {}
  if (!ID || Status === undefined || Status === CANCELLED) return undefined
  return isReturnedOver && Status === RETURNED ? undefined : `applyDetail/${ID}/${Status}`
}
