import { FootBar } from 'components/bar/FootBar'
import { TrackingEvents } from 'components/tracking'
import { alert, Button, callModal, setEventWithLabel, template, toast, ViewComponent } from 'corekit'
import type { FlowForm } from 'services/flowForm'
import type { FlowRoute, FlowState, StateVM, TransitStateRequest } from 'services/stateFlow'
import './approvalFromSubmit.model'
import { transitRequest } from './record/submission'
import { groupRoutes, isAsked, isNamed, questionOf, routesFrom, type RouteButton } from './routeList'

export interface RouteOwner {
  /** Codes of the routes to show only, and of those to hide, joined by commas. */
  triggerCodes?: string
  hidTriggerCodes?: string
  /** Codes of the routes that the owner takes by itself, with the request ready to send. */
  autoTriggerCodes?: string
  autoOperation?: (triggerCode: string, request: TransitStateRequest, route: FlowRoute) => PromiseLike<void> | void
  /** The state has moved. */
  operationComplete?: (answer: { State?: FlowState }) => void
}

interface SubmitProps extends RouteOwner {
  stateData: StateVM
  /** What the form holds, or nothing when it isn't fit to be sent; the form has then said why. */
  getFormData: (isUnchecked?: boolean) => FlowForm | undefined
}

const EVENTS: Partial<Record<string, keyof typeof TrackingEvents>> = {
  WorkOrderRepairCancelTrigger: 'cancelRepairOrder',
  WorkOrderRepairContinueTrigger: 'continueRepairOrder',
  WorkOrderRepairSuccessTrigger: 'successRepairOrder',
  WorkOrderRepairFailTrigger: 'failRepairOrder',
}

/** The ways on from where a state stands, as buttons at the foot of its form. */
class ApprovalFormSubmit extends ViewComponent.Base<'orvaneapprovalFromSubmit', never, SubmitProps> {
  override componentDidMount() {
    const { stateData } = this.props
    // Without the server's word on them all routes show, and the tap on one asks again.
    const fail = () => this.input({ routeList: routesFrom(stateData), isGrouped: true })
    this.dispatch({ type: 'getRouteList', stateData, fail })
  }

  private take(button: RouteButton): PromiseLike<void> | void {
    const event = EVENTS[button.TriggerCode ?? '']
    if (event) setEventWithLabel(TrackingEvents[event])
    if (!button.All) return this.ask(button)
    const form = this.props.getFormData(button.All.every(({ IsJumpVerify }) => IsJumpVerify))
    if (!form) return
    const callback = (route: FlowRoute | undefined) => {
      if (route) return this.ask(route)
      alert('消息提醒', '当前状态配置有误，请检查状态机流转设置!')
    }
    toast.loading('提交中...')
    return this.dispatch({
      type: 'chooseRoute',
      id: this.props.stateData.State.ID,
      form,
      routes: button.All,
      callback,
    })
  }

  private ask(route: FlowRoute): PromiseLike<void> | void {
    if (!isAsked(this.props.stateData, route, this.isTakenOver(route))) return this.send(route)
    if (this.props.getFormData(route.IsJumpVerify)) {
      callModal(questionOf(route), () => void this.send(route), undefined, undefined, '操作提示')
    }
  }

  private isTakenOver({ TriggerCode }: FlowRoute): boolean {
    const { autoTriggerCodes, autoOperation } = this.props
    return autoOperation !== undefined && isNamed(autoTriggerCodes, TriggerCode)
  }

  /** Sends the form as it stands now, also after a question or a refusal. */
  private send(route: FlowRoute): PromiseLike<void> | void {
    const { stateData, autoOperation, operationComplete, getFormData } = this.props
    const form = getFormData(route.IsJumpVerify)
    if (!form) return
    const data = transitRequest(stateData, route, form)
    if (this.isTakenOver(route)) return autoOperation!(route.TriggerCode!, data, route)
    toast.loading('提交中...')
    return this.dispatch({
      type: 'transitState',
      data,
      callback: moved => {
        operationComplete?.(moved)
        toast.info('操作成功!')
      },
    })
  }

  override renderBody() {
    const { triggerCodes, hidTriggerCodes, state } = this.props
    const { routeList = [], isGrouped } = state
    const wanted = routeList.filter(
      ({ TriggerCode }) =>
        (!triggerCodes || isNamed(triggerCodes, TriggerCode)) && !isNamed(hidTriggerCodes, TriggerCode),
    )
    const shown = isGrouped ? groupRoutes(wanted) : wanted
    if (!shown.length) return null
    return (
      <FootBar>
        {shown.map((route, i) => (
          <Button
            key={route.RouteID}
            size="large"
            color={i === shown.length - 1 ? 'primary' : undefined}
            onClick={() => this.take(route)}
          >
            {route.RouteName}
          </Button>
        ))}
      </FootBar>
    )
  }
}

export default template(ApprovalFormSubmit, 'orvaneapprovalFromSubmit')
