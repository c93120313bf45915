import { app, HttpService, resolveService, resolveRequestParams, type PagedResult } from '../../src/corekit'

export interface Note {
  ID: number
  Title: string
}

class SampleNoteService extends HttpService<Note> {
  constructor() {
    super('Sample/Note')
  }

  search(query: { PageIndex: number; PageSize: number }): Promise<PagedResult<Note>> {
    return this.httpGet('GetPaged', resolveRequestParams(query))
  }
}

const noteService = resolveService(SampleNoteService)

const notes = app.model({
  namespace: 'sampleNotes',
  state: {} as PagedResult<Note>,
  effects: {
    async load({ page, pages = 1 }: { page: number; pages?: number }, fx) {
      await fx.page(() => noteService.search({ PageIndex: page, PageSize: 15 * pages }), { pages })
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
    async save({ success }: { success: () => void }, fx) {
      const { ID = 0, newTitle: Title } = fx.state
      await noteService.put(ID, { Title })
      fx.input({ Title })
      success()
    },
  },
})

declare module '../../src/corekit' {
  interface Models {
    sampleNotes: typeof notes
    sampleNote: typeof note
  }
}
