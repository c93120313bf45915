/*
 * Fetches the résumé for the reading page.
 */
import { app } from '@/corekit'
import { resumeService, type Resume } from '@/services/resume'

/** The person's résumé, to read. */
const model = app.model({
  namespace: 'myjobdetail',
  state: {} as { resume?: Partial<Resume> },
  effects: {
    async myResume(_: object, fx) {
      // An empty object records that the server had none; undefined, that it has not answered.
      fx.input({ resume: (await resumeService.MyResume()) ?? {} })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myjobdetail: typeof model
  }
}
