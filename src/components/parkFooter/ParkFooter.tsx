import assistant from '@/assets/pictures/secretary.svg'
import { Button, isAuth, setEventWithLabel, toast, type TrackingEvent } from '@/corekit'
import { FootBar } from '../bar/FootBar'
import { dialPrompt } from '../dialPrompt'
import { TrackingEvents } from '../tracking'
import './park-footer.css'

interface ParkFooterProps {
  /** The park's service phone. */
  serviceTel: string | undefined
  /** Opens a page beneath the one that has this footer: the forms, and the sign-in. */
  goTo: (path: string) => void
}

/** Under the pages that present a park: ask, come and look, move in. */
export function ParkFooter({ serviceTel, goTo }: ParkFooterProps) {
  const consult = () => {
    setEventWithLabel(TrackingEvents.parkConsult)
    if (serviceTel) dialPrompt(serviceTel)
    else toast.fail('电话号码不存在', 1)
  }
  const open = (path: string, event: TrackingEvent) => {
    goTo(isAuth() ? path : 'login')
    setEventWithLabel(event)
  }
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
      {/* Whose application was returned begins a new one here. */}
      <Button size="large" color="primary" onClick={() => open('create/ruzsq?anew=1', TrackingEvents.parkCheckin)}>
        入驻申请
      </Button>
    </FootBar>
  )
}
