import '@/session/user.model'
import type { Fx, PagedResult } from '@/corekit'

/**
 * Loads a page, or several in one, of what belongs to the signed-in person. Nobody's list is empty: without an owner the
 * server would answer with the records of everybody.
 */
export async function loadOwnPage<Row>(
  fx: Fx<object>,
  read: (ownerID: number) => Promise<PagedResult<Row>>,
  pages?: number,
): Promise<void> {
  // The lookup is part of the page's request, so that a later tab or search overtakes it as well.
  await fx.page<Row>(
    async () => {
      await fx.put({ type: 'user/getCurrentUser' })
      const ID = fx.select('user')?.ID
      return ID ? read(ID) : { Items: [], CurrentPage: 1, TotalPages: 1 }
    },
    { pages },
  )
}
