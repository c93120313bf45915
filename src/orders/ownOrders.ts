import 'account/user.model'
import { currentPark } from 'components/park'
import { sizeOfPages, type Fx, type ListState, type PageRequest } from 'corekit'
import { resourceOrderService, type ResourceOrder } from 'services/resource'

export interface OrderListState extends ListState {
  readonly Items?: ResourceOrder[]
}

/** Loads a page, or several in one, of the signed-in person's orders in the current park. Nobody's list is empty. */
export async function loadOwnOrders(fx: Fx<OrderListState>, filters: PageRequest, pages?: number): Promise<void> {
  // The lookup is part of the page's request, so that a later tab or search overtakes it as well.
  await fx.page<ResourceOrder>(
    async () => {
      await fx.put({ type: 'user/getCurrentUser' })
      const InputerID = fx.select('user')?.ID
      if (!InputerID) return { Items: [], CurrentPage: 1, TotalPages: 1 }
      const PageSize = sizeOfPages(pages)
      return resourceOrderService.getPaged({ InputerID, ParkID: currentPark().ParkID, PageSize, ...filters })
    },
    { pages },
  )
}

/** Parking orders have pages of their own. */
export const notResourceType = '5'
