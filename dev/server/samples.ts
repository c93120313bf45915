/*
 * Lists, reads, adds and renames notes in the store; adding requires a signed-in user and answers
 * with the new ID alone.
 */
import { paged } from './core/paged'
import { fail, get, post, put, requireUser } from './core/route'
import { now } from './seed/dates'
import { newID } from './seed/session'

export const sampleRoutes = [
  get('Sample/Note/GetPaged', ({ store, query }) => paged(query, store.notes)),
  get(
    'Sample/Note/Get/:id',
    ({ store, id }) => store.notes.find(note => note.ID === Number(id)) ?? fail(404, '便签不存在'),
  ),
  post<{ Title: string }>('Sample/Note/Post', ctx => {
    requireUser(ctx)
    const ID = newID(ctx.store)
    ctx.store.notes.push({ ID, Title: ctx.body.Title, InputTime: now() })
    return ID
  }),
  put<{ Title: string }>('Sample/Note/Put/:id', ({ store, id, body }) => {
    const note = store.notes.find(note => note.ID === Number(id)) ?? fail(404, '便签不存在')
    // Checked before the assignment, so a refused title leaves the note as it was. On success the
    // handler returns nothing.
    if (!body.Title) fail(400, '标题不能为空')
    note.Title = body.Title
  }),
]
