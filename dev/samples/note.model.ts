/*
 * Holds the note service and the three models behind the list, the single note and the new note.
 * Pages dispatch an effect, the effect asks the service, and the answer goes into the model's
 * state or to the page's callback. Importing the module registers the models.
 */
import {
  app,
  HttpService,
  resolveService,
  resolveRequestParams,
  type LookUp,
  type PagedResult,
  type PageRequest,
} from '@/corekit'

export interface Note {
  ID: number
  Title: string
  InputTime: string
}

class SampleNoteService extends HttpService<Note> {
  constructor() {
    super('Sample/Note')
  }

  search(query: PageRequest): Promise<PagedResult<Note>> {
    return this.httpGet('GetPaged', resolveRequestParams(query))
  }

  /** The server would take it twice: when the answer gets lost, the layer looks whether the note is there. */
  add(Title: string): Promise<number> {
    // Only the 15 newest notes are searched, and a match needs both the exact title and a recent
    // time, so an older note of the same title isn't taken for the lost one.
    const find: LookUp<number>['find'] = async isRecent => {
      const { Items } = await this.search({ PageIndex: 1, PageSize: 15, orderBy: 'InputTime desc' })
      return (Items || []).filter(made => made.Title === Title && isRecent(made.InputTime)).map(({ ID }) => ID)
    }
    return this.httpPost('Post', { Title }, { lookUp: { find, place: '便签' } })
  }
}

const noteService = resolveService(SampleNoteService)

const notes = app.model({
  namespace: 'sampleNotes',
  state: {} as PagedResult<Note>,
  effects: {
    async load({ page, pages = 1 }: { page: number; pages?: number }, fx) {
      // Several pages come in one request: page 1 with pages 3 asks for 45 rows.
      await fx.page(() => noteService.search({ PageIndex: page, PageSize: 15 * pages }), { pages })
    },
  },
})

const newNote = app.model({
  namespace: 'sampleNewNote',
  state: { Title: '' },
  effects: {
    async add({ callback }: { callback: (id: number) => void }, fx) {
      callback(await noteService.add(fx.state.Title))
    },
  },
})

const note = app.model({
  namespace: 'sampleNote',
  state: {} as Partial<Note> & { newTitle?: string },
  effects: {
    async load({ id }: { id: number }, fx) {
      fx.put({ type: 'showLoading' })
      fx.input(await noteService.get(id))
      fx.put({ type: 'hideLoading' })
    },
    async save({ callback }: { callback: (id: number) => void }, fx) {
      const { ID = 0, newTitle: Title } = fx.state
      // State and callback wait for the server, so a failed save leaves the old title in place and
      // reports no success.
      await noteService.put(ID, { Title })
      fx.input({ Title })
      callback(ID)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    sampleNotes: typeof notes
    sampleNote: typeof note
    sampleNewNote: typeof newNote
  }
}
