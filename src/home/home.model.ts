import '@/session/user.model'
import { parkInAddress } from '@/components/share/parkAddress'
import {
  app,
  customEvent,
  getLocation,
  getToken,
  jpushRegister,
  postBridgeSetAnonymousToken,
  remember,
  scan,
  toast,
  transformUrl,
  type Fx,
  type Id,
} from '@/corekit'
import { authorizationService } from '@/services/authorization'
import { pictureHttpService } from '@/services/file'
import { memberService } from '@/services/member'
import '@/session/member.model'
import { mobileAppAppModuleService } from '@/services/mobileApp'
import { parkService, type Park } from '@/services/park'
import { parkBaseService, type NearestPark, type ParkBase } from '@/services/parkBase'
import { currentPark } from '@/session/park'
import '@/session/park.model'
import { prepareScenes } from '@/session/pushScenes'
import { stillWanted } from '@/session/stillWanted'
import { defaultHomeMenus, menusOf, moreMenu, type Entry } from './entry/menus'

interface State {
  parks?: Park[]
  /** The entries of the grid. */
  userProfile?: Entry[] | null
  /** They, or the parks before them, could not be read. */
  hasFailed?: boolean
  parkHomeDetailData?: ParkBase
  /** Server paths of the current park's pictures. */
  pictures?: string[] | null
  /** Set once the server has noted the person's park. */
  configUser?: unknown
  showParkPicker?: boolean
  /** Whether the picker may be left without a choice. */
  isShowClose?: boolean
  userLocation?: string
}

/** For another park nothing of these holds. */
const OTHER_PARK: State = { userProfile: null, pictures: null, parkHomeDetailData: undefined }

/** The nearest park was offered, or the person has chosen one: the app no longer decides. */
const DECIDED = 'HasGetNearPark'

export const isParkDecided = () => Boolean(localStorage.getItem(DECIDED))
export const decidePark = () => remember(DECIDED, '1')

/** Notes that the grid can't be filled, so that it offers another try. */
async function orFail<T>(answer: Promise<T>, fx: Fx<State>): Promise<T> {
  try {
    return await answer
  } catch (error) {
    fx.input({ hasFailed: true })
    throw error
  }
}

const model = app.model({
  namespace: 'home2',
  shared: true,
  state: {} as State,
  effects: {
    async initPage(_, fx) {
      fx.put({ type: 'setAnonymousToken', tokens: getToken() })
      // While no park has ever been known, the page has nothing else to show and says itself what went wrong.
      const fail = currentPark().ParkID ? (errmsg: string) => toast.fail(errmsg) : undefined
      await fx.put({ type: 'getPark', fail })
    },

    async getPark(_, fx) {
      const { Items } = await orFail(parkService.get(), fx)
      const parks = Items || []
      fx.put({ type: 'nameLinkedPark', parks })
      fx.input({ parks })
      if (parks.length) fx.put({ type: 'getUserProfile', ...menusOf(currentPark().ParkID ?? parks[0]?.ID) })
    },

    /** The park of a shared link is the current one from the start, before any page loads; its name comes later. */
    enterLinkedPark(_, fx) {
      const ID = parkInAddress()
      if (!ID || ID === Number(currentPark().ParkID)) return
      fx.put({ type: 'park/enter', park: { ID, ParkName: '' } })
      decidePark()
    },

    nameLinkedPark({ parks }: { parks: Park[] }, fx) {
      const { ParkID, ParkName } = currentPark()
      if (!ParkID || ParkName) return
      const park = parks.find(({ ID }) => ID === Number(ParkID))
      if (park) fx.put({ type: 'park/enter', park })
      // There is no such park: the first one of the list takes its place.
      else localStorage.removeItem(DECIDED)
    },

    async getUserProfile({ params, ID }: ReturnType<typeof menusOf>, fx) {
      const isWanted = stillWanted(params.ParkID ?? undefined)
      const answer = await orFail(mobileAppAppModuleService.getHomeModules(params, ID), fx)
      if (!isWanted()) return
      const userProfile = answer ? [...answer, moreMenu] : defaultHomeMenus
      remember('homecacheService', JSON.stringify(userProfile))
      fx.input({ userProfile })
    },

    async initPagebanner(_, fx) {
      await fx.put({ type: 'getParkHomeDetail', data: currentPark().ParkID ?? '1' })
    },

    /** After a failure the pictures that are there stay. */
    async getParkHomeDetail({ data }: { data: Id }, fx) {
      const isWanted = stillWanted(data)
      const parkHomeDetailData = (await parkBaseService.get(data))?.ParkBase
      if (!parkHomeDetailData) return
      const record = { BindTableName: 'kxpark', BindTableID: parkHomeDetailData.ID }
      const pictures = (await pictureHttpService.getPictureUrls(record)) ?? []
      if (!isWanted()) return
      if (pictures[0]) remember('homecachePic', transformUrl(pictures[0]))
      fx.input({ parkHomeDetailData, pictures })
    },

    /** Reads anew who is signed in and with which company. */
    async getCertifyMember(_, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const { ID, Mobile } = fx.select('user') ?? {}
      if (!ID) return
      const person = getToken()?.uid
      const isGone = () => getToken()?.uid !== person
      jpushRegister(String(ID))
      void prepareScenes()
      await fx.put({ type: 'member/getCurrentMemberInfo' })
      if (isGone()) return
      const isMember = fx.select('member')?.member !== undefined
      if (Mobile) {
        jpushRegister(Mobile)
        const accounts = await authorizationService.fastQuery({ Mobile })
        if (isGone()) return
        // The account has disappeared from the server. No answer at all tells nothing.
        if (accounts && !accounts.Items?.length) return void fx.put({ type: 'logout' })
      }
      fx.put({ type: 'auth/refresh' })
      fx.put({ type: 'askForPark', isMember })
    },

    /** Somebody whom the server knows as no member yet has to say once which park is theirs. */
    askForPark({ isMember }: { isMember: boolean }, fx) {
      const { configUser, isShowClose } = fx.state
      if (isShowClose !== undefined) return
      const mustChoose = !isMember && !configUser
      fx.input(mustChoose ? { showParkPicker: true, isShowClose: false } : { isShowClose: true })
    },

    /** Has the server note the park that the person is in. */
    async config({ parkName, parkID }: { parkName: string | undefined; parkID: Id | undefined }, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const AccountID = fx.select('user')?.ID
      if (!AccountID) return
      const configUser = await memberService.config({
        MemberRoleID: 1,
        MemberRole: '公众会员',
        AccountID,
        CurrentParkName: parkName ?? null,
        CurrentParkID: parkID ?? null,
        MemberRoleTagValue: 1,
      })
      if (!configUser) return
      // A picker that had to be answered closes; one that the person has just opened stays.
      if (fx.state.isShowClose === false) fx.input({ showParkPicker: false })
      fx.input({ isShowClose: true, configUser })
    },

    /** `callback` runs when the first park of the list has become the current one: the nearest may be offered then. */
    async loadPark({ callback }: { callback?: () => void }, fx) {
      const first = fx.state.parks?.[0]
      if (!first) return
      if (!isParkDecided()) {
        fx.put({ type: 'park/enter', park: first })
        callback?.()
        return
      }
      const place = await getLocation()
      if (place) fx.input({ userLocation: place.Address })
    },

    /** Hands the nearest park to `callback`, if there is one. */
    async getUserLocation({ callback }: { callback?: (park: NearestPark) => void }, fx) {
      let nearest: NearestPark | undefined
      try {
        const place = await getLocation()
        if (!place) return
        fx.input({ userLocation: place.Address })
        nearest = await parkBaseService.GetNearPark({ lng: place.Longitude, lat: place.Latitude })
      } catch {
        // Somebody who refuses to tell the place, or whom the server can't place, isn't asked again.
        decidePark()
      }
      if (nearest) callback?.(nearest)
    },

    logout(_, fx) {
      authorizationService.logout()
      fx.replace('/login')
    },

    setAnonymousToken({ tokens }: { tokens: ReturnType<typeof getToken> }) {
      postBridgeSetAnonymousToken(tokens)
    },

    /** Opens what the scanned code names: the booking of a meeting room, or an activity. */
    async scancall(_, fx) {
      const answer = await scan()
      if (!answer.type) return
      const id = encodeURIComponent(answer.ID)
      if (answer.type === 'MeetingRoom') fx.push(`/index/resource/room/3/detail/${id}/${id}/31/order/${id}/3`)
      if (answer.type === 'Activity') fx.push(`/index/activityDetail/${id}`)
    },
  },
  subscriptions: [
    dispatch => customEvent.on('logout', () => dispatch({ type: 'home2/init' })),
    dispatch => customEvent.on('park', () => dispatch({ type: 'home2/input', data: OTHER_PARK })),
    dispatch => dispatch({ type: 'home2/enterLinkedPark' }),
  ],
})

declare module '@/corekit' {
  interface Models {
    home2: typeof model
  }
}
