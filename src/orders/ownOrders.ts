import { sizeOfPages, type Fx, type ListState, type PageRequest } from '@/corekit'
import { resourceOrderService, type ResourceOrder } from '@/services/resource'
import { currentPark } from '@/session/park'
import { loadOwnPage } from './ownPage'

export interface OrderListState extends ListState {
  readonly Items?: ResourceOrder[]
}

/** The signed-in person's orders in the current park. */
export async function loadOwnOrders(fx: Fx<OrderListState>, filters: PageRequest, pages?: number): Promise<void> {
  const PageSize = sizeOfPages(pages)
  const read = (InputerID: number) =>
    resourceOrderService.getPaged({ InputerID, ParkID: currentPark().ParkID, PageSize, ...filters })
  await loadOwnPage(fx, read, pages)
}

/** Parking orders have pages of their own. */
export const notResourceType = '5'
