/*
 * Loads one page of the person's applications at a time into the list state, narrowed by status.
 */
import { app, sizeOfPages, type ListState } from '@/corekit'
import { jobApplyService, type JobApply, type JobApplyStatus } from '@/services/job'

interface Page {
  status: JobApplyStatus | ''
  pageIndex: number
  pages?: number
}

/** The jobs for which the person has applied. */
const model = app.model({
  namespace: 'myjoblist',
  state: {} as ListState & { Items?: JobApply[] },
  effects: {
    async getMyJob({ status, pageIndex, pages }: Page, fx) {
      // The status comes with each call because the page, not this state, holds the chosen tab.
      const query = { pageIndex, PageSize: sizeOfPages(pages), status }
      await fx.page(() => jobApplyService.myRecord(query), { pages })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myjoblist: typeof model
  }
}
