import type { Turn } from '@/components/mark/useTurned'
import { TrackingEvents } from '@/components/tracking'
import { callModal, isAnonymous, setEventWithLabel } from '@/corekit'
import { circleService, type Circle } from '@/services/circle'
import { currentPark } from '@/session/park'
import { debounceWithToast } from './debounceWithToast'

interface MembershipAction {
  id: number
  callback: () => unknown
}

const query = (id: number) => ({ id, parkID: currentPark().ParkID ?? null })

/** Joining and leaving circles, for each model whose page offers them. */
export const membershipEffects = {
  async joinCircle({ id, callback }: MembershipAction) {
    await circleService.Join(query(id))
    callback()
  },
  async outCircle({ id, callback }: MembershipAction) {
    await circleService.Out(query(id))
    callback()
  },
}

/** A page whose model has these effects. */
interface MembershipPage {
  dispatch(action: { type: keyof typeof membershipEffects } & MembershipAction): PromiseLike<void>
  goTo(path: string): void
}

/** So long after a tap the next one is refused. */
const PAUSE = 2000

/** What a tap on a circle's button does on a page; `reload` shows what has changed. */
export function membershipOf(page: MembershipPage, reload: (isMember: boolean) => unknown) {
  const prepare = (type: keyof typeof membershipEffects) =>
    debounceWithToast((id: number) => {
      const callback = () => {
        setEventWithLabel(
          type === 'joinCircle' ? TrackingEvents.parkPartakeCircle : TrackingEvents.parkCancelPartakeCircle,
        )
        reload(type === 'joinCircle')
      }
      return page.dispatch({ type, id, callback })
    }, PAUSE)
  const join = prepare('joinCircle')
  const leave = prepare('outCircle')
  return ({ ID }: Circle, isMember: boolean, turn: Turn): void => {
    if (isAnonymous()) return page.goTo('login')
    if (isMember) callModal('确认要取消参与吗?', () => void turn(leave(ID)))
    else turn(join(ID))
  }
}
