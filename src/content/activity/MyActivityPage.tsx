/*
 * Lists the person's registrations page by page and lets them be cancelled where the status
 * permits. A cancellation runs from the button through a confirmation to the model, whose callback
 * reloads the list.
 */
import { TrackingEvents } from '@/components/tracking'
import { alert, Button, ListComponent, setEventWithLabel, template, toast } from '@/corekit'
import type { Activity } from '@/services/activity'
import { pictureHttpService } from '@/services/file'
import './activity-list.css'
import { ActivityRow } from './ActivityRow'
import { ActivityStatus } from './activityStatus'
import './myActivity.model'

/** What the person has registered for. */
class MyActivityPage extends ListComponent.Base<'myActivity'> {
  override headerContent = '我的活动'
  override needsSignIn = true
  override barShadow = 'theme-white' as const

  override componentDidMount() {
    this.load(1)
    setEventWithLabel(TrackingEvents.myActivitiesBrowse)
  }

  override load(PageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getMyActivity', PageIndex, pages })
  }

  cancel({ ID: activityID }: Activity) {
    // Handed to the effect instead of being run here, so that the message and the reload follow
    // the request.
    const callback = () => {
      toast.success('已取消报名', 2)
      this.reload()
    }
    // Runs from the confirm button alone; the other button has no handler, so nothing is tracked
    // or sent.
    const send = () => {
      setEventWithLabel(TrackingEvents.cancelEventRegistration)
      return this.dispatch({ type: 'unRigistActivity', activityID, callback })
    }
    alert('操作提示', '确认取消报名？', [{ text: '取消' }, { text: '确认', onPress: send }])
  }

  override renderItemsContent(activity: Activity) {
    // Only the status `SignUp` brings the cancel button, and with it the class `has-action` on the
    // card. The row gets a copy of the activity with the picture filled in, so the object in the
    // model's state stays unchanged.
    const canCancel = activity.ActivityStatus === ActivityStatus.SignUp
    // This list comes without the pictures.
    const picture = pictureHttpService.getPictureSrc({ BindTableName: 'STDActivity', BindTableID: activity.ID })
    return (
      <div className={`card activity-card ${canCancel ? 'has-action' : ''}`}>
        <ActivityRow
          activity={{ ...activity, FileUsageUrl: activity.FileUsageUrl || picture }}
          withLimit
          onOpen={() => this.goTo(`myActivityDetail/${activity.ID}/1`)}
        />
        {canCancel && (
          <Button size="small" onClick={() => this.cancel(activity)}>
            取消报名
          </Button>
        )}
      </div>
    )
  }
}

export default template(MyActivityPage, 'myActivity')
