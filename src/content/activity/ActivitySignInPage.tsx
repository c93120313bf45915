/*
 * Shows one button that signs a registered person in at the activity. Mounting loads the state of
 * the sign-in, and after a successful sign-in the callback loads it again, which is what turns the
 * button to its disabled form.
 */
import { TrackingEvents } from '@/components/tracking'
import { Button, isAnonymous, setEventWithLabel, template, toast, ViewComponent } from '@/corekit'
import { ownContact } from './activitySigned.model'

/** Lets somebody who has registered sign in at the activity. */
class ActivitySignInPage extends ViewComponent.Base<'activitySigned', 'user', { id: number }> {
  override componentDidMount() {
    this.load()
  }

  override refresh() {
    this.load()
  }

  private load() {
    this.dispatch({ type: 'activityIsSigned', id: this.props.id })
  }

  signIn() {
    if (isAnonymous()) return this.goTo('login')
    return this.dispatch({
      type: 'activitySignIn',
      id: this.props.id,
      callback: message => {
        toast.success(message, 1)
        this.load()
        setEventWithLabel(TrackingEvents.activitiesSignin)
      },
    })
  }

  override renderBody() {
    const { state, user } = this.props
    const isSigned = ownContact(state, user.ID)?.IsDefault === true
    // A failed request counts as known as well, or the button would show its loading state for
    // good. `isSigned` is then false unless a contact was loaded earlier, so the person can still
    // try.
    const isKnown = state.contactData?.Items !== undefined || this.failureText !== undefined
    return (
      <Button block color="primary" size="large" loading={!isKnown} disabled={isSigned} onClick={() => this.signIn()}>
        {isSigned ? '已签到' : '签到'}
      </Button>
    )
  }
}

export default template(ActivitySignInPage, 'activitySigned', 'user')
