import { app, sizeOfPages, type ListState } from '@/corekit'
import { jobService, type Job, type JobNature } from '@/services/job'

/** By what the jobs can be sorted, and where the state keeps whether that goes downwards. */
export const jobOrders = [
  { label: '按发布时间', field: 'InputTime', flag: 'activityViewOrder' },
  { label: '按薪资水平', field: 'MinSalary', flag: 'activityTimeOrder' },
] as const

interface Jobs extends ListState {
  Items?: Job[]
  /** As the server reads it: "MinSalary desc". */
  orderBy?: string
  /** The place of the chosen order; before the first choice the server decides. */
  tabIndex?: number
  activityTimeOrder?: boolean
  activityViewOrder?: boolean
  /** The chosen kind of work. */
  nature?: JobNature
}

/** Narrowed or sorted otherwise, the rows that are there no longer count. */
const AFRESH = { Items: undefined, CurrentPage: undefined, hasMore: false }

/** The vacancies of the park, as the person has sorted and narrowed them. */
const model = app.model({
  namespace: 'job',
  state: {} as Jobs,
  effects: {
    async getJobList({ pageIndex, pages }: { pageIndex: number; pages?: number }, fx) {
      const { orderBy, nature } = fx.state
      const query = { pageIndex, PageSize: sizeOfPages(pages), orderBy, nature }
      await fx.page(() => jobService.getPaged(query), { pages })
    },

    /** Each choice turns an order round; the first one goes downwards, and so does the first after another order. */
    coffeeTabChange({ i }: { i: number }, fx) {
      const order = jobOrders[i]
      if (!order) return
      const isDescending = !fx.state[order.flag]
      fx.input({
        ...AFRESH,
        tabIndex: i,
        activityTimeOrder: undefined,
        activityViewOrder: undefined,
        [order.flag]: isDescending,
        orderBy: `${order.field} ${isDescending ? 'desc' : 'asc'}`,
      })
    },

    /** A second choice of the same kind takes it off again. */
    chooseNature({ nature }: { nature: JobNature }, fx) {
      fx.input({ ...AFRESH, nature: fx.state.nature === nature ? undefined : nature })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    job: typeof model
  }
}
