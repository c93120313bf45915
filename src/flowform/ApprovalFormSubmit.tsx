import { FootBar } from '@/components/bar/FootBar'
import { isLeaving } from '@/components/form/confirmLeave'
import { alert, Button, callModal, DialogWindow, template, toast, ViewComponent, type Id } from '@/corekit'
import type { FlowForm } from '@/services/flowForm'
import type { FlowRoute, FlowState, StateVM, TransitStateRequest } from '@/services/stateFlow'
import './approval-form-submit.css'
import './approvalFromSubmit.model'
import type { ApprovalFromPage } from './ApprovalFrom'
import { ApprovalFrom } from './lazyForm'
import { newsOf, placeOf } from './outdated'
import type { Opening } from './record/saved'
import { transitRequest } from './record/submission'
import { trackRoute } from './routeEvents'
import { groupRoutes, isNamed, leadsOn, questionOf, routesFrom, wayOf, type RouteButton } from './routeList'

export interface RouteOwner {
  /** Codes of the routes to show only, and of those to hide, joined by commas. */
  triggerCodes?: string
  hidTriggerCodes?: string
  /** Codes of the routes that the owner takes by itself, with the request ready to send. */
  autoTriggerCodes?: string
  autoOperation?: (triggerCode: string, request: TransitStateRequest, route: FlowRoute) => PromiseLike<void> | void
  /** The state has moved. */
  operationComplete?: (answer: { State?: FlowState }) => PromiseLike<void> | void
}

interface SubmitProps extends RouteOwner, Opening {
  stateData?: StateVM
  /** Of a state that the buttons read by themselves. */
  stateID?: Id
  /** Asked before a route that has no question of its own. */
  modelDescribe?: string
  /** The list in which people find the application; "我的申请" without it. */
  place?: string
  /** An institution works on what it has received: other events are counted. */
  isMarket?: boolean
  /**
   * What the form above holds, or nothing when it isn't fit to be sent; the form has then said why. Without it the
   * buttons stand outside a form and send what was saved.
   */
  getFormData?: (isUnchecked?: boolean) => FlowForm | undefined
  /** Ends when the form above can be sent; without it, or when it gives nothing, that is now. */
  whenReady?: () => PromiseLike<unknown> | undefined
  /** The application that the state belongs to. Routes with a page of their own need it. */
  order?: { ID: number }
  /** 2: small buttons in the row of a list. */
  buttonType?: 1 | 2
}

/** `buttonType` of those in a list. */
const SMALL = 2

/** Routes that return, refuse or withdraw something. */
const BACKWARD = /Return|Cancel|Fail/

/** A route with the others of its name, between which the form decides. */
interface Taken {
  route: FlowRoute
  group?: readonly FlowRoute[]
}

/** The ways on from where a state stands, as buttons at the foot of its form, of its detail, or in the row of a list. */
class ApprovalFormSubmit extends ViewComponent.Base<'orvaneapprovalFromSubmit', never, SubmitProps> {
  override state: {
    dialog?: Taken
    isHidden?: boolean
    /** Why the form above can't be sent any more. */
    news?: string
  } = {}
  /** What the dialog asks for. */
  private page: ApprovalFromPage | undefined
  /** The dialog holds the files that are still to be bound. */
  private isSending = false
  /** Until the server has taken what was sent last. */
  private isInDoubt = false

  override componentDidMount() {
    this.load()
  }

  override componentDidUpdate({ stateData: before, state: { stateData: readBefore } }: this['props']) {
    const { stateData } = this.props
    const [now, old] = [this.stateData, before ?? readBefore]
    // What the dialog asks for was meant for the application as it was.
    const isOutdated = now !== old && now && old && newsOf(now, old)
    if (isOutdated && this.state.dialog && !this.isSending) this.setState({ dialog: undefined })
    if (stateData === before) return
    // The ways on from another place would be wrong here, however long the new ones take.
    if (placeOf(stateData) !== placeOf(before)) this.input({ routeList: undefined })
    this.load()
  }

  /** After a refusal. Whoever hands over the state reads it anew; a form keeps what was typed into it. */
  override refresh() {
    const { stateData, getFormData } = this.props
    if (!this.isInDoubt || (stateData && !getFormData)) return
    this.isInDoubt = false
    const data = { StateID: this.stateData!.State.ID }
    const callback = (now: StateVM) => this.setState({ news: newsOf(now, this.stateData!) })
    this.dispatch({ type: 'getState', data, callback, fail: () => undefined })
  }

  private load() {
    const { stateData, stateID, buttonType } = this.props
    if (!stateData) {
      if (stateID) this.dispatch({ type: 'getState', data: { StateID: stateID } })
      return
    }
    // Without the server's word on them all routes show, and the tap on one asks again. In a list that would be too much.
    const all = { routeList: routesFrom(stateData), isGrouped: true }
    const fail = () => this.input(buttonType === SMALL ? { routeList: [] } : all)
    this.dispatch({ type: 'getRouteList', stateData, fail })
  }

  private get stateData(): StateVM | undefined {
    return this.props.stateData ?? this.props.state.stateData
  }

  /** What is sent along a route, as JSON: what the form holds, or what was saved. */
  private formFor(isUnchecked?: boolean): string | undefined {
    const { getFormData } = this.props
    if (!getFormData) return this.stateData?.State.FormData || '{}'
    const form = getFormData(isUnchecked)
    return form && JSON.stringify(form)
  }

  /** Whoever has left the form, or is being asked whether to, has discarded it or may still do so. */
  private get isWanted(): boolean {
    return this.isInFront && !isLeaving()
  }

  /** Goes on when a form can be sent, unless the person no longer wants that, or says why it can't be. */
  private onceReady(
    ready: PromiseLike<unknown> | undefined,
    go: () => PromiseLike<void> | void,
  ): PromiseLike<void> | void {
    if (!ready) return go()
    return ready.then(
      () => (this.isWanted ? go() : undefined),
      ({ errmsg }: { errmsg: string }) => toast.fail(errmsg),
    )
  }

  private take(button: RouteButton): PromiseLike<void> | void {
    // The dialog of another way may have been left while what it sent waits for its answer.
    if (this.isSending) return toast.info('提交中...')
    return this.onceReady(this.props.whenReady?.(), () => this.takeNow(button))
  }

  private takeNow(button: RouteButton): PromiseLike<void> | void {
    trackRoute(button, this.props.isMarket)
    const group = button.All
    if (!group) return this.start({ route: button })
    const form = this.formFor(group.every(({ IsJumpVerify }) => IsJumpVerify))
    if (form === undefined) return undefined
    return this.choose(group, form, route => (this.isWanted ? this.start({ route, group }) : undefined))
  }

  /** Goes on with the one route of several that a form opens. */
  private choose(
    routes: readonly FlowRoute[],
    form: string,
    next: (route: FlowRoute) => PromiseLike<void> | void,
  ): PromiseLike<void> {
    const callback = (route: FlowRoute | undefined) => {
      this.isInDoubt = false
      if (route) return next(route)
      alert('消息提醒', '当前状态配置有误，请检查状态机流转设置!')
    }
    toast.loading('提交中...')
    this.isInDoubt = true
    return this.dispatch({ type: 'chooseRoute', read: this.stateData!, form, routes, callback })
  }

  private start(taken: Taken): PromiseLike<void> | void {
    const { order, getFormData, modelDescribe } = this.props
    const { route } = taken
    const state = this.stateData!
    switch (wayOf(state, route, { isTakenOver: this.isTakenOver(route), isOutside: !getFormData })) {
      case 'send':
        return this.send(route)
      case 'ask':
        // Nobody is asked about it on another page, which may have come while the route was looked for.
        if (!this.isInFront || !this.formFor(route.IsJumpVerify)) return undefined
        callModal(questionOf(route, modelDescribe), () => void this.send(route), undefined, undefined, '操作提示')
        return undefined
      case 'dialog':
        return this.setState({ dialog: taken, isHidden: false })
      case 'page':
        if (!order) return toast.info('未传入工单数据')
        return this.goTo(`routeEdit/${order.ID}/${state.State.ID}/${route.RouteID}`)
    }
  }

  private isTakenOver({ TriggerCode }: FlowRoute): boolean {
    const { autoTriggerCodes, autoOperation } = this.props
    return autoOperation !== undefined && isNamed(autoTriggerCodes, TriggerCode)
  }

  /** Sends the form as it stands now, also after a question or a refusal. */
  private send(route: FlowRoute): PromiseLike<void> | void {
    const form = this.formFor(route.IsJumpVerify)
    if (!form) return undefined
    const data = transitRequest(this.stateData!, route, form)
    if (this.isTakenOver(route)) return this.props.autoOperation!(route.TriggerCode!, data, route)
    return this.transit(data, moved => this.props.operationComplete?.(moved))
  }

  private transit(
    data: TransitStateRequest,
    done: (moved: { State?: FlowState }) => PromiseLike<void> | void,
  ): PromiseLike<void> {
    toast.loading('提交中...')
    this.isInDoubt = true
    return this.dispatch({
      type: 'transitState',
      read: this.stateData!,
      data,
      place: this.props.place,
      callback: moved => {
        this.isInDoubt = false
        toast.info('操作成功!')
        // Nobody can go on from there again. Whoever hands over the state hands over the new one, too.
        this.input({ routeList: undefined })
        if (!this.props.stateData) this.load()
        return done(moved)
      },
    })
  }

  /** Sends what was typed into the dialog; it stays until the server has it. */
  private confirm(taken: Taken): PromiseLike<void> | void {
    return this.onceReady(this.page?.whenReady(), () => this.confirmNow(taken))
  }

  private confirmNow({ route, group }: Taken): PromiseLike<void> | void {
    const { page } = this
    const typed = route.IsJumpVerify ? page?.submitWithoutCheck() : page?.submit()
    if (!typed) return undefined
    const form = JSON.stringify(typed)
    const state = this.stateData!
    const send = (chosen: FlowRoute) =>
      this.transit(transitRequest(state, chosen, form), moved => {
        void page?.fromSubmitSaveAttach(state.State.ID)
        this.setState({ dialog: undefined })
        return this.props.operationComplete?.(moved)
      })
    this.isSending = true
    const sent = group ? this.choose(group, form, send) : send(route)
    const end = () => {
      this.isSending = false
      if (this.state.isHidden) this.setState({ dialog: undefined })
    }
    return sent.then(end, end)
  }

  private get buttons(): readonly RouteButton[] {
    const { triggerCodes, hidTriggerCodes, routeID, state } = this.props
    // Below a form that was opened for something else, they would send what nobody means to.
    if (this.stateData && !leadsOn(this.stateData, this.props)) return []
    const { routeList = [], isGrouped } = state
    const wanted = routeList.filter(
      ({ TriggerCode, RouteID }) =>
        (!routeID || RouteID === Number(routeID)) &&
        (!triggerCodes || isNamed(triggerCodes, TriggerCode)) &&
        !isNamed(hidTriggerCodes, TriggerCode),
    )
    return isGrouped ? groupRoutes(wanted) : wanted
  }

  private renderButtons() {
    const { buttons } = this
    const { news } = this.state
    if (news) {
      return (
        <FootBar>
          <p className="caption route-news">{news}</p>
        </FootBar>
      )
    }
    const isSmall = this.props.buttonType === SMALL
    // The strong one leads on; where all lead back, none is.
    const forward = buttons.filter(({ TriggerCode = '' }) => !BACKWARD.test(TriggerCode)).at(-1)
    const shown = buttons.map(route => {
      const isStrong = route === forward
      return (
        <Button
          key={route.RouteID}
          size={isSmall ? 'small' : 'large'}
          color={isStrong ? 'primary' : undefined}
          fill={isSmall && isStrong ? 'outline' : undefined}
          onClick={() => this.take(route)}
        >
          {route.RouteName}
        </Button>
      )
    })
    return isSmall || !shown.length ? shown : <FootBar>{shown}</FootBar>
  }

  private renderDialog(taken: Taken) {
    const { route } = taken
    // While it sends, it holds the files that are still to be bound, and is only put out of sight.
    const close = () => this.setState(this.isSending ? { isHidden: true } : { dialog: undefined })
    // Only a route that says how it asks has permissions of its own.
    const opening = route.ShowType ? { routeID: route.RouteID } : { nextNodeID: route.ToNodeID, isHandled: true }
    return (
      <DialogWindow
        open={!this.state.isHidden}
        title={`您确认${route.RouteName}吗？`}
        onClose={close}
        footer={
          <>
            <Button onClick={close}>取消</Button>
            <Button color="primary" onClick={() => this.confirm(taken)}>
              确定
            </Button>
          </>
        }
      >
        <div className="route-dialog">
          {this.renderEmbeddedView(ApprovalFrom, {
            stateID: this.stateData!.State.ID,
            ...opening,
            isHideButton: true,
            ownState: true,
            onRef: page => void (this.page = (page as ApprovalFromPage | null) ?? undefined),
          })}
        </div>
      </DialogWindow>
    )
  }

  override renderBody() {
    const { dialog } = this.state
    return (
      <>
        {this.renderButtons()}
        {dialog && this.renderDialog(dialog)}
      </>
    )
  }
}

export default template(ApprovalFormSubmit, 'orvaneapprovalFromSubmit')
