import assistant from '@/assets/pictures/secretary.svg'
import { Button, isAuth, setEventWithLabel, toast, type TrackingEvent } from '@/corekit'
import { ApplyStatus } from '@/services/status'
import type { WorkOrderItem } from '@/services/workOrder'
import { FootBar } from '../bar/FootBar'
import { dialPrompt } from '../dialPrompt'
import { TrackingEvents } from '../tracking'
import './park-footer.css'

type Applications = readonly WorkOrderItem[] | ''

interface ParkFooterProps {
  /** The park's service phone. */
  serviceTel: string | undefined
  /** The person's applications to move into the park, the one that counts in front; absent while they come. */
  applications: Applications | undefined
  /** Looks them up. Whoever taps before they have come would start a second one. */
  findApplications: (callback: (applications: Applications) => void) => PromiseLike<void>
  /** Opens a page beneath the one that has this footer: the forms, an application, the sign-in. */
  goTo: (path: string) => void
}

/** Cancelled by the person, or returned: a new one can be sent. */
const CLOSED: number[] = [ApplyStatus.Cancel, ApplyStatus.Bounced]

/** An application that is still on its way, or has been passed. */
function openApplication([first]: readonly WorkOrderItem[]) {
  const { ID, Status } = first?.Order ?? {}
  return Status === undefined || CLOSED.includes(Status) ? undefined : `applyDetail/${ID}/${Status}`
}

/** Under the pages that present a park: ask, come and look, move in. */
export function ParkFooter({ serviceTel, applications, findApplications, goTo }: ParkFooterProps) {
  const consult = () => {
    setEventWithLabel(TrackingEvents.parkConsult)
    if (serviceTel) dialPrompt(serviceTel)
    else toast.fail('电话号码不存在', 1)
  }
  const open = (path: string, event: TrackingEvent) => {
    goTo(isAuth() ? path : 'login')
    setEventWithLabel(event)
  }
  const moveIn = (found: Applications) =>
    open(openApplication(found || []) ?? 'create/ruzsq', TrackingEvents.parkCheckin)
  return (
    <FootBar>
      <button type="button" className="park-assistant" aria-label="咨询" onClick={consult}>
        <img src={assistant} alt="" />
      </button>
      <Button
        size="large"
        color="primary"
        fill="outline"
        onClick={() => open('create/yykf', TrackingEvents.parkViewRoom)}
      >
        预约看房
      </Button>
      <Button
        size="large"
        color="primary"
        onClick={() => (applications === undefined && isAuth() ? findApplications(moveIn) : moveIn(applications ?? ''))}
      >
        入驻申请
      </Button>
    </FootBar>
  )
}
