import { readIfThere } from '@/components/readIfThere'
import { app, type Id } from '@/corekit'
import { jobApplyService, jobService, type Job } from '@/services/job'
import { resumeService } from '@/services/resume'

/** One vacancy. */
const model = app.model({
  namespace: 'jobdetail',
  /** Null when there is no such vacancy any more. */
  state: {} as { jobData?: Job | null },
  effects: {
    async getJobDetailAction({ id }: { id: Id }, fx) {
      fx.input({ jobData: await readIfThere(jobService.get(id)) })
    },

    /** Sends the résumé as it stands at the server; `callback` hears whether there is one. */
    async sendResume({ job, callback }: { job: Job; callback: (isSent: boolean) => void }) {
      const resume = await resumeService.MyResume()
      if (!resume?.ID) return callback(false)
      await jobApplyService.apply({ ResumeID: resume.ID, JobID: job.ID, CompanyID: job.CompanyID })
      callback(true)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    jobdetail: typeof model
  }
}
