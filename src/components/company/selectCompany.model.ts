/*
 * Reads the companies of the current park in pages of 20, narrowed by the search text in the
 * state. On request it leaves out those with which the person has a certification.
 */
import '@/session/user.model'
import { app, type PagedResult } from '@/corekit'
import { customerService, type Customer } from '@/services/customer'
import { ownMember } from '@/session/member.model'
import { currentPark } from '@/session/park'

interface CompanyList extends PagedResult<Customer> {
  /** Search text. */
  key?: string
  /** The marked company. */
  item?: Partial<Customer>
}

interface Query {
  index: number
  /** Leaves out the companies with which the person has a certification, in whatever state. */
  filterMyConpany?: boolean
}

const model = app.model({
  namespace: 'selectCompany',
  state: {} as CompanyList,
  effects: {
    async getCustomer({ index, filterMyConpany }: Query, fx) {
      // Taken before the waits below, so a later change of the search text doesn't alter this
      // request.
      const { key } = fx.state
      await fx.page(async () => {
        await fx.put({ type: 'user/getCurrentUser' })
        // Without a signed-in person the page is empty and no companies are asked for.
        if (!fx.select('user')?.ID) return {}
        const answer = await customerService.getCustomers({
          CustomerType: 1,
          CustomerStatus: 1,
          IsNotValidateRole: true,
          pageIndex: index,
          pageSize: 20,
          key,
          ParkID: currentPark().ParkID,
        })
        if (!filterMyConpany || !answer.Items) return answer
        const own = (await ownMember(fx))?.Certify?.map(({ CompanyID }) => CompanyID) ?? []
        // Filtered after paging: with 3 own companies among 20, the page holds 17.
        return { ...answer, Items: answer.Items.filter(({ ID }) => !own.includes(ID)) }
      })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    selectCompany: typeof model
  }
}
