import { checkCertifyAccessExact, openThroughGate } from '@/components/certifyGate'
import { openUrlAPP, openUrlBrowser } from '@/corekit'
import type { Member } from '@/services/member'
import type { AppModule } from '@/services/mobileApp'
import { WorkOrderStatus } from '@/services/status'
import type { WorkOrder, WorkOrderItem } from '@/services/workOrder'
import { isLiveEnrolment } from '@/session/enrolment'

/** What the signed-in person has applied for already. */
interface Applications {
  /** To move into the park, the newest first. */
  projectItems?: WorkOrderItem[] | ''
  /** To become an institution. */
  applyDetailData?: WorkOrder
}

/** Where an entry leads: whoever has applied for something sees how that stands. */
export function entryPath(route: string, { projectItems, applyDetailData }: Applications): string {
  if (route === 'create/ruzsq') {
    const { ID, Status } = (projectItems || [])[0]?.Order ?? {}
    const isOpen = ID && Status !== undefined && Status !== null && Status !== WorkOrderStatus.cancel
    return isOpen ? `applyDetail/${ID}/${Status}` : route
  }
  if (route === 'create/soho') return localStorage.getItem('IsAdmin') ? route : 'create/SOHOPERSONAL'
  if (route === 'create/fwjgrz' && isLiveEnrolment(applyDetailData)) return `marketOrderDetail/${applyDetailData.ID}`
  return route
}

/** The list of policies leads whoever has no tags yet on to the matching, if it is asked to. */
export function offerMatching(path: string): void {
  if (path === 'policyList') localStorage.setItem('StopFit', '1')
}

/** The page on which the entry stands. */
interface EntryPage {
  state: { waiting?: string }
  setState: (state: { waiting?: string }) => void
  readonly isInFront: boolean
  goTo: (path: string) => void
}

type Find<T> = (callback: (found: T) => void) => PromiseLike<void>

export interface Opening extends Applications {
  /** These look up what isn't known yet. Whoever taps before that would apply a second time. */
  findProjects: Find<Applications['projectItems']>
  findEnrolment?: Find<WorkOrder | undefined>
  member: Partial<Member> | undefined
  /** Asks which kind of company is to be set up. */
  setUp: () => void
  goTo: (path: string) => void
}

/** Opens what an entry names. While that waits for the member, `waiting` holds its name; another tap takes its place. */
export function openEntry(page: EntryPage, entry: Partial<AppModule>, opening: Opening): void {
  const { ModuleName = '', RouteKey = '', OpenType } = entry
  if (page.state.waiting === ModuleName) return
  const isWanted = () => page.state.waiting === ModuleName && page.isInFront
  const free = () => isWanted() && page.setState({ waiting: undefined })
  const { member, projectItems, applyDetailData } = opening
  const known = { projectItems, applyDetailData }
  const open = () => {
    if (ModuleName === '企业开办') return opening.setUp()
    if (OpenType === 0) opening.goTo(entryPath(RouteKey, known))
    if (OpenType === 1) openUrlBrowser(RouteKey)
    if (OpenType === 2) openUrlAPP(RouteKey)
  }
  page.setState({ waiting: ModuleName })
  const lookUp = () => {
    if (RouteKey === 'create/ruzsq' && !projectItems) {
      return opening.findProjects(found => (known.projectItems = found))
    }
    if (RouteKey === 'create/fwjgrz' && !applyDetailData) {
      return opening.findEnrolment?.(found => (known.applyDetailData = found))
    }
    return undefined
  }
  const start = async () => {
    const lookup = lookUp()
    if (lookup) {
      await lookup
      if (!isWanted()) return
    }
    const feature = { member, open, certify: () => page.goTo('certify'), isWanted }
    await openThroughGate(checkCertifyAccessExact, ModuleName, feature)
  }
  start().then(free, free)
}
