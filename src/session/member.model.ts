// Is somebody certified? It depends on what hangs on the answer:
// - Whether a tap may open a service: `mayOpen` of `components/certifyGate`. It reads the member and tells why not.
// - What a page shows: `certifyStatusText`, or `currentCertify`, the one certification that counts in the park, in whatever state.
// - For which company a form or a list stands: `validCertifies`, those that were passed; `administeredCompany` for its staff.
// - What needs more than staff: `actsForCompany`; for the marketplace `isOwnInstitution`.
// The member for them comes from `ownMember` in effects. "IsCertify" and "IsAdmin" in local storage only choose what is offered
// before the member is there.

import './user.model'
import { app, customEvent, type Fx, type Id } from '@/corekit'
import { loyaltyService, type UserLoyalty } from '@/services/loyalty'
import { memberService, type Member, type MemberCertify } from '@/services/member'
import { SharedAnswer } from '@/services/sharedAnswer'
import { storeCertifyFlags } from './certifyFlags'
import { certifiesIn } from './currentCertify'
import { currentPark } from './park'
import { PerPark } from './perPark'

/** After a refresh, lookups take the member that is there for this long. */
const REFRESH_WINDOW = 3000

let isWindowOpen = false
/** How often the member was dropped. */
let drops = 0
/** The companies of the member that was read last; nothing before the first time. */
let companies: string | undefined
const reads = new SharedAnswer<Member>()
const loyalties = new PerPark<UserLoyalty>()
const certifications = new PerPark<MemberCertify>()

interface State {
  member?: Member
  userLoyalty?: UserLoyalty
  certifyDetail?: MemberCertify
}

const parkOf = (parkID: Id | undefined) => Number(parkID ?? currentPark().ParkID)

/** The companies for which the person has been passed, in one text. The server may know no such member yet. */
const companiesOf = (member: Member | undefined) =>
  (member?.Certify ?? [])
    .flatMap(({ ParkID, CompanyID, IsValid }) => (IsValid ? [`${ParkID}/${CompanyID}`] : []))
    .join()

/** For effects: the signed-in person as a member of the parks; nothing while nobody is signed in. */
export async function ownMember(fx: Fx<object>): Promise<Member | undefined> {
  let own: Member | undefined
  // The state may lose it again before the caller goes on.
  await fx.put({ type: 'member/getCurrentMemberInfo', callback: member => (own = member) })
  return own
}

interface MemberSearch {
  isEnough: (member?: Member) => boolean
  callback: (member?: Member) => void
}

/** Who the signed-in person is in the parks, for the whole app. Wait for a lookup, then read the state. */
const model = app.model({
  namespace: 'member',
  shared: true,
  state: {} as State,
  effects: {
    /** Ends without a member when nobody is signed in. */
    async getCurrentMemberInfo({ callback }: { callback?: (member?: Member) => void }, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const ID = fx.select('user')?.ID
      // What is under way is new enough, however long it takes.
      if (!isWindowOpen && !reads.isHeld) {
        isWindowOpen = true
        setTimeout(() => (isWindowOpen = false), REFRESH_WINDOW)
        fx.put({ type: 'cleanCurrentMemberInfo' })
      }
      if (ID && !fx.state.member) await fx.put({ type: 'readMember', ID })
      callback?.(fx.state.member)
    },

    /** Lookups that start together share one request. */
    async readMember({ ID }: { ID: number }, fx) {
      const before = drops
      const member = await reads.get(() => memberService.get(ID))
      // Out of date, or of somebody who has signed out: whoever waits gets the one that counts now.
      if (before !== drops) {
        await fx.put({ type: 'getCurrentMemberInfo' })
        return
      }
      storeCertifyFlags(member)
      fx.input({ member })
      const isSame = (companies ?? companiesOf(member)) === companiesOf(member)
      companies = companiesOf(member)
      if (isSame) return
      // An administrator has passed the person meanwhile, or has unbound them.
      fx.put({ type: 'cleanLoyalty' })
      fx.put({ type: 'cleanCertify' })
      customEvent.emit('company')
    },

    /** Hands over the member for somebody who waits: the known one if that is enough, else as the server knows it now. */
    async findMember({ isEnough, callback }: MemberSearch, fx) {
      if (isEnough(fx.state.member)) callback(fx.state.member)
      else await fx.put({ type: 'getCurrentMemberInfo', callback })
    },

    /** For the park given, else for the current one. */
    async getUserLoyalty({ parkID }: { parkID?: Id }, fx) {
      const park = parkOf(parkID)
      // The member first: a company that is new, or none any more, has other sets.
      const member = await ownMember(fx)
      const read = async () => member && loyaltyService.getUserLoyalty({ accountID: member.AccountID, parkID: park })
      fx.input({ userLoyalty: await loyalties.get(park, read) })
    },

    async getCertify({ parkID }: { parkID?: Id }, fx) {
      const park = parkOf(parkID)
      const [entry] = certifiesIn(park, await ownMember(fx))
      const read = async () => entry && memberService.getCertify(entry.ID)
      fx.input({ certifyDetail: await certifications.get(park, read) })
    },

    /** After the person's own application or withdrawal. Whoever keeps something of the company hears "company". */
    async refresh(_, fx) {
      fx.put({ type: 'clean' })
      customEvent.emit('company')
      await fx.put({ type: 'getCurrentMemberInfo' })
    },

    cleanCurrentMemberInfo(_, fx) {
      drops++
      reads.drop()
      fx.put({ type: 'delete', key: 'member' })
    },

    cleanLoyalty(_, fx) {
      loyalties.clear()
      fx.put({ type: 'delete', key: 'userLoyalty' })
    },

    cleanCertify(_, fx) {
      certifications.clear()
      fx.put({ type: 'delete', key: 'certifyDetail' })
    },

    clean(_, fx) {
      companies = undefined
      fx.put({ type: 'cleanCurrentMemberInfo' })
      fx.put({ type: 'cleanLoyalty' })
      fx.put({ type: 'cleanCertify' })
    },
  },
  subscriptions: [dispatch => customEvent.on('load clearCache logout', () => dispatch({ type: 'member/clean' }))],
})

declare module '@/corekit' {
  interface Models {
    member: typeof model
  }
}
