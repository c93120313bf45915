import { app, customEvent, isAuth, remember, type FailureCallbacks } from '@/corekit'
import { authorizationUserProfileService } from '@/services/authorization'
import { mobileAppAppModuleService, type AppModule } from '@/services/mobileApp'
import '@/session/member.model'
import { currentPark } from '@/session/park'
import { stillWanted } from '@/session/stillWanted'
import { menusOf, moreMenu } from '../entry/menus'

/** The home screen has two rows, and the last place is that of "更多". */
const MOST = 7

interface State {
  /** The sections with the park's services. */
  modules?: AppModule[]
  /** What the person has pinned to the home screen; nothing before it has been read. */
  menus?: AppModule[]
  /** Whether the person is choosing among them. */
  isEdit?: boolean
  /** While the choice is being saved. */
  showloading?: boolean
}

interface Choice extends FailureCallbacks {
  params: { menus: AppModule[]; item: AppModule }
}

interface Editing {
  /** Whether the person was choosing already, and has finished. */
  isEdit: boolean
  menus: AppModule[]
}

const model = app.model({
  namespace: 'serviceHome',
  state: {} as State,
  effects: {
    initPage(_: object, fx) {
      fx.put({ type: 'getAppModules', params: { ParkID: currentPark().ParkID ?? 1 } })
      if (isAuth()) fx.put({ type: 'initPerson' })
    },

    /** What somebody signed in has pinned, and who that is: features open at once then. */
    initPerson(_: object, fx) {
      fx.put({ type: 'getUserProfile', ...menusOf(currentPark().ParkID) })
      fx.put({ type: 'member/getCurrentMemberInfo' })
    },

    async getUserProfile({ params, ID }: ReturnType<typeof menusOf>, fx) {
      const isWanted = stillWanted()
      const menus = (await mobileAppAppModuleService.getHomeModules(params, ID)) ?? []
      if (isWanted()) fx.input({ menus })
    },

    async getAppModules({ params }: { params: { ParkID: string | number } }, fx) {
      const isWanted = stillWanted(params.ParkID)
      const modules = (await mobileAppAppModuleService.getModules(params)) ?? []
      if (!isWanted()) return
      remember('servicecacheModules', JSON.stringify(modules))
      fx.input({ modules })
    },

    /** Opens the editor, or has the server keep the choice. Then it closes, unless the person has gone on choosing. */
    async edit({ params: { isEdit, menus } }: { params: Editing }, fx) {
      if (!isEdit) return fx.input({ isEdit: true })
      const isWanted = stillWanted()
      fx.put({ type: 'showLoading' })
      await fx.put({ type: 'user/getCurrentUser' })
      await authorizationUserProfileService.postUserProfile({
        Name: `HomeMenus${currentPark().ParkID ?? ''}`,
        Value: menus.map(({ ID }) => ID).join(),
        UserID: fx.select('user')?.ID ?? '',
      })
      fx.put({ type: 'hideLoading' })
      if (fx.state.menus === menus) fx.input({ isEdit: false })
      if (!isWanted()) return
      // The home screen begins with its copy; on a slow network the person may be there already.
      const userProfile = [...menus, moreMenu]
      remember('homecacheService', JSON.stringify(userProfile))
      fx.put({ type: 'home2/input', data: { userProfile } })
    },

    itemClick({ params: { menus, item }, fail }: Choice, fx) {
      if (menus.length >= MOST) return fail?.(`您最多添加${MOST}个应用`)
      if (menus.some(({ ID }) => ID === item.ID)) return fail?.('抱歉,您已经添加了此应用')
      fx.input({ menus: [...menus, item] })
    },

    removeItem({ params: { menus, item }, fail }: Choice, fx) {
      if (!menus.some(({ ID }) => ID === item.ID)) return fail?.('抱歉,未找到此应用')
      fx.input({ menus: menus.filter(({ ID }) => ID !== item.ID) })
    },

    /** `children`: the entries as they stand on the screen after a drag, each with its ID. */
    sortItem({ children }: { children: readonly { id: string }[] }, fx) {
      const { menus = [] } = fx.state
      fx.input({ menus: children.flatMap(({ id }) => menus.filter(({ ID }) => ID === Number(id))) })
    },
  },
  subscriptions: [dispatch => customEvent.on('park', () => dispatch({ type: 'serviceHome/init' }))],
})

declare module '@/corekit' {
  interface Models {
    serviceHome: typeof model
  }
}
