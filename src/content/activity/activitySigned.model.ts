import '@/session/user.model'
import { app, demandPerson, toast, type Fx, type Id, type PagedResult } from '@/corekit'
import { activityService } from '@/services/activity'
import { contactService, type Contact } from '@/services/contact'

interface State {
  /** All who have registered for the activity. */
  contactData?: PagedResult<Contact>
}

/** The person's own registration among them, that with which somebody has signed in first. */
export function ownContact({ contactData }: State, userID: number | undefined): Contact | undefined {
  const own = (contactData?.Items || []).filter(({ InputerID }) => userID !== undefined && InputerID === userID)
  return own.find(({ IsDefault }) => IsDefault) ?? own[0]
}

async function read(fx: Fx<State>, BindTableIDs: Id) {
  await fx.put({ type: 'user/getCurrentUser' })
  const query = { PageIndex: 1, pageSize: 999, BindTableName: 'STDActivity', BindTableIDs }
  await fx.page(() => contactService.getPaged(query), { key: 'contactData' })
}

/** Who has signed in at an activity that is taking place. */
const model = app.model({
  namespace: 'activitySigned',
  state: {} as State,
  effects: {
    async activityIsSigned({ id }: { id: Id }, fx) {
      await read(fx, id)
    },
    async activitySignIn({ id, callback }: { id: Id; callback: (message: string) => void }, fx) {
      await read(fx, id)
      const contact = ownContact(fx.state, fx.select('user')?.ID)
      if (!contact) {
        // Nobody's registration can't be found.
        demandPerson()
        return toast.fail('没有找到您的报名信息，请联系主办方')
      }
      await activityService.signIn({ status: true, id: contact.ID })
      // Known before the list has come anew, and also when it doesn't come.
      const { contactData } = fx.state
      const Items = (contactData?.Items || []).map(entry => (entry === contact ? { ...entry, IsDefault: true } : entry))
      fx.input({ contactData: { ...contactData, Items } })
      callback('签到成功')
    },
  },
})

declare module '@/corekit' {
  interface Models {
    activitySigned: typeof model
  }
}
