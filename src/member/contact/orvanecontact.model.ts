import { app, type ListState } from '@/corekit'
import { CertifyStatus } from '@/session/certification'
import { colleagues } from '@/session/companyStaff'
import { bucketContactsByInitial, type Contact } from './contacts'

interface Contacts extends ListState {
  Items?: Contact[]
  /** Without blanks, as it was last asked for. */
  searchContent?: string
}

/** All fit in one page, since the letters of a list need all of its names. */
const EVERYBODY = 99_999_999

/** The person's colleagues in the current park. */
const model = app.model({
  namespace: 'orvanecontact',
  state: {} as Contacts,
  effects: {
    async getContactList(_: object, fx) {
      const query = { PageSize: EVERYBODY, key: fx.state.searchContent, CertifyStatus: CertifyStatus.COMPLETE }
      await fx.page(async () => {
        const answer = await colleagues(fx, query)
        return { ...answer, Items: bucketContactsByInitial(answer.Items || []) }
      })
    },

    /** A text that differs in blanks alone is the same, unless the answer to it never came. */
    async getSearchContact({ searchContent }: { searchContent: string }, fx) {
      const key = searchContent.replace(/\s/g, '')
      if (key === (fx.state.searchContent ?? '') && !fx.state.hasFailed) return
      fx.input({ searchContent: key })
      await fx.put({ type: 'getContactList' })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    orvanecontact: typeof model
  }
}
