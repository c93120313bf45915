import { app, HttpService, resolveService, resolveRequestParams, type PagedResult } from 'corekit'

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
  state: {} as { Items?: Note[]; CurrentPage?: number },
  effects: {
    async load({ PageIndex }: { PageIndex: number }, fx) {
      await fx.page(() => noteService.search({ PageIndex, PageSize: 15 }))
    },
  },
})

const note = app.model({
  namespace: 'sampleNote',
  perPage: true,
  state: {} as Partial<Note>,
  effects: {
    async load({ id }: { id: number }, fx) {
      fx.put({ type: 'showLoading' })
      fx.put({ type: 'input', data: await noteService.get(id) })
      fx.put({ type: 'hideLoading' })
    },
    async save({ Title, success }: { Title: string; success: () => void }, fx) {
      await noteService.put(fx.state.ID ?? 0, { Title })
      fx.put({ type: 'input', data: { Title } })
      success()
    },
  },
})

declare module 'corekit' {
  interface Models {
    sampleNotes: typeof notes
    sampleNote: typeof note
  }
}
