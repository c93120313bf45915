import { app, type Id } from '@/corekit'
import { resumeService, type Resume } from '@/services/resume'
import './myjobdetail.model'
import { resumeBody } from './resumeFields'

interface Draft extends Partial<Resume> {
  /** Whether the server had one; unknown until it has been asked. */
  hasResume?: boolean
  isEdit?: boolean
}

/** The person's résumé, to write. */
const model = app.model({
  namespace: 'myjobedit',
  state: {} as Draft,
  effects: {
    async myResume(_: object, fx) {
      const resume = await resumeService.MyResume()
      fx.input({ ...resume, hasResume: resume?.ID !== undefined })
    },

    async saveResume({ callback }: { callback: (id: Id) => void }, fx) {
      const body = resumeBody(fx.state)
      // A first save may have gone through although its answer was lost.
      const id = fx.state.ID ?? (await resumeService.MyResume())?.ID
      if (id !== undefined) await resumeService.put(id, body)
      const saved = id ?? ((await resumeService.post(body)) as Id)
      // The page beneath reads it anew; until then, and when it can't, it shows this.
      fx.put({ type: 'myjobdetail/input', data: { resume: body } })
      callback(saved)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myjobedit: typeof model
  }
}
