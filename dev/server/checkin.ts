/*
 * Takes in project applications and shows them to the person who sent them, while `reviewProject`
 * lets other server code change their state. New projects go to the end of `store.projects`, and
 * both reading routes start from `projectsOf`, so somebody else's project is answered as not
 * found.
 */
import type { CheckInApplication, CheckInRequest } from '../../src/services/checkin'
import { paged } from './core/paged'
import { type Context, fail, get, post, requireUser } from './core/route'
import type { Store } from './seed'
import { now } from './seed/dates'
import { newID } from './seed/session'

/** Own projects, the newest first. */
const projectsOf = (ctx: Context<unknown>) => {
  const { ID } = requireUser(ctx)
  // `filter` returns a new array, so `reverse` doesn't disturb the stored order, on which `at(-1)`
  // in `reviewProject` relies.
  return ctx.store.projects.filter(({ InputerID }) => InputerID === ID).reverse()
}

/** Lets the park's staff pass or return a project; without an id the latest one. */
export function reviewProject({ projects }: Store, { ID, ...review }: Partial<CheckInApplication>) {
  const project = ID ? projects.find(project => project.ID === ID) : projects.at(-1)
  // Writes into the stored project, so its owner sees the result at the next read.
  return Object.assign(project ?? fail(404, '申请不存在'), review)
}

export const checkinRoutes = [
  post<Partial<CheckInRequest>>('Checkin/Index/PostRequestProject', ctx => {
    const InputerID = requireUser(ctx).ID
    const { body, store } = ctx
    if (!body.ProjectName) fail(400, '请填写项目名称')
    // The server's fields follow the body, so a request can't choose its own ID, status or owner.
    const project = { ...(body as CheckInRequest), ID: newID(store), ApplyStatus: 1, InputTime: now(), InputerID }
    store.projects.push(project)
    return project
  }),
  get('Checkin/Index/GetRequestProjectsByUser', ctx => {
    const { query } = ctx
    const [status, park] = [query.text('ApplyStatus'), query.text('ParkID')]
    const rows = projectsOf(ctx).filter(
      ({ ApplyStatus, ParkID }) => (!status || String(ApplyStatus) === status) && (!park || String(ParkID) === park),
    )
    return paged(query, rows)
  }),
  get(
    'Checkin/Index/GetRequestProjectInfo/:id',
    ctx => projectsOf(ctx).find(({ ID }) => String(ID) === ctx.id) ?? fail(404, '申请不存在'),
  ),
]
