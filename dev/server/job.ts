/*
 * Serves jobs, the asking person's résumé and their applications. An application records the
 * person, the job and a status; the résumé is checked when applying but not stored with it. The
 * status starts at 0 and is changed by `decideOnJobApply`, which none of the routes here calls.
 */
import type { Resume } from '../../src/services/resume'
import { paged } from './core/paged'
import { type Context, fail, get, post, put, requireUser } from './core/route'
import type { Store } from './seed'
import { now } from './seed/dates'
import { newID } from './seed/session'

const resumeOf = (ctx: Context<unknown>) => {
  const { ID } = requireUser(ctx)
  return ctx.store.resumes.find(({ InputerID }) => InputerID === ID)
}

/** Lets a company decide on an application; without an id on the latest one. */
export function decideOnJobApply({ jobApplies }: Store, { ID, Status }: { ID?: number; Status: number }) {
  // The latest is the one stored last, as `apply` appends.
  const apply = ID ? jobApplies.find(apply => apply.ID === ID) : jobApplies.at(-1)
  return Object.assign(apply ?? fail(404, '申请不存在'), { Status })
}

function apply(ctx: Context<{ ResumeID?: number; JobID?: number }>) {
  const { store, body } = ctx
  const { ID: InputerID } = requireUser(ctx)
  // An id other than that of the person's own résumé is refused before the job is looked up.
  if (resumeOf(ctx)?.ID !== body.ResumeID) return fail(400, '简历不存在')
  const job = store.jobs.find(({ ID }) => ID === body.JobID) ?? fail(404, '岗位不存在')
  // One application per person and job, whatever its status, so a decided one also blocks another.
  if (store.jobApplies.some(own => own.InputerID === InputerID && own.JobID === job.ID)) {
    return fail(409, '您已申请过该岗位')
  }
  const ID = newID(store)
  store.jobApplies.push({ ID, JobID: job.ID, Status: 0, InputerID, InputTime: now() })
  return ID
}

export const jobRoutes = [
  get('Job/Index/GetPaged', ({ store, query }) => {
    const nature = query.number('nature')
    return paged(
      query,
      store.jobs.filter(job => nature === undefined || job.nature === nature),
    )
  }),
  get(
    'Job/Index/Get/:id',
    ({ store, id }) => store.jobs.find(({ ID }) => String(ID) === id) ?? fail(404, '岗位不存在'),
  ),

  get('Resume/Index/MyResume', resumeOf),
  post<Partial<Resume>>('Resume/Index/Post', ctx => {
    const { store, body } = ctx
    const ID = newID(store)
    store.resumes.push({ ...body, ID, InputerID: requireUser(ctx).ID })
    return ID
  }),
  put<Partial<Resume>>('Resume/Index/Put/:id', ctx => {
    const resume = resumeOf(ctx)
    // `Object.assign` changes the stored résumé in place and returns it; `Boolean` turns that into
    // a plain true for the answer.
    return resume && String(resume.ID) === ctx.id ? Boolean(Object.assign(resume, ctx.body)) : fail(404, '简历不存在')
  }),

  post<{ ResumeID?: number; JobID?: number }>('JobApply/Index/Post', apply),
  post<{ pageIndex?: number }>('JobApply/Index/MyRecord', ctx => {
    const { store, query } = ctx
    const { ID } = requireUser(ctx)
    const status = query.number('status')
    // Only undefined switches the status filter off, because 0 is the status of a new application.
    // `filter` has made a new array, so reversing it leaves the store in order.
    const rows = store.jobApplies
      .filter(({ InputerID, Status }) => InputerID === ID && (status === undefined || Status === status))
      .reverse()
    return paged(
      query,
      rows.map(({ JobID, ...row }) => ({ ...row, Job: store.jobs.find(job => job.ID === JobID) })),
    )
  }),
]
