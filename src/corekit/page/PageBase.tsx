import { Component, type ContextType, type ReactNode } from 'react'
import { BusyCard } from '../control/BusyCard'
import { StateView } from '../control/StateView'
import { isAnonymous } from '../http/authProvider'
import type { Instance, Scope } from '../model/instance'
import { borrow, hold } from '../model/registry'
import { run, type Caller } from '../model/run'
import type { ActionFor, AnyAction, Namespace, StateOf } from '../model/types'
import { history, type BackKeyAnswer, type Location } from '../router/history'
import { searchParam, type Match } from '../router/match'
import { hostSettings } from '../settings'
import { byItself } from '../waiting'
import { BarShadow, type ShadowRule } from './barShadow'
import { Boundary } from './Boundary'
import { FailureContext, PageContext, TitleContext } from './context'
import { Embedded, type EmbedOptions, type PublishedPage } from './embed'
import { Failures, signIn } from './failures'
import { NavigationBar } from './NavigationBar'

/**
 * Properties of a page: where it stands, the state of its own model, and by name those of the others that it reads.
 */
export type PageProps<N extends Namespace, Others extends Namespace = never, Own = object> = Own & {
  readonly match: Match
  readonly location: Location
  readonly state: StateOf<N>
} & { readonly [O in Others]: StateOf<O> }

type Title = ReactNode | (() => ReactNode)

/** In these a page reads by itself. What else it dispatches when a button is pressed, a person has asked for. */
const READING = ['refresh', 'onReturn', 'retry', 'load', 'reload']

export abstract class PageBase<
  N extends Namespace = never,
  Others extends Namespace = never,
  Own = object,
> extends Component<PageProps<N, Others, Own>> {
  static override contextType = PageContext
  declare context: ContextType<typeof PageContext>
  /** A further step of the page beneath: it works on that page's state instead of one of its own. */
  static readonly isFurtherStep: boolean = false

  /** The model that bare action types reach: that of `template`. */
  namespace = (this.props as { readonly namespace?: N }).namespace
  headerContent?: Title
  /** False hides the bar with all that stands in it; true draws its title also where the phone draws one. */
  showheader: boolean | undefined
  showback = true
  isRoot = false
  freeze = false
  showloading = true
  showloadingContent: string | undefined
  scrollable = true
  bodyClass = ''
  /** Whether the bar's shadow grows while the page is scrolled: always, or with the white theme alone. */
  barShadow: ShadowRule = false
  /**
   * For what belongs to the signed-in person: nobody else gets more than the way to the sign-in, which may open at once.
   * The page begins when there is somebody, and keeps what it holds if the sign-in ends.
   */
  needsSignIn: boolean | 'at once' = false

  /**
   * Another one for each redrawing except that for a new address alone, which reaches every opened page. A long list
   * keeps its rows then, or it would hold up all pages that open above it.
   */
  protected drawing: object = {}
  private isMounted = false
  private hasBegun = false
  /** It has done its work, and goes when it is in front again. */
  private stepsToGo = 0
  private instance: Instance | undefined
  private readonly failures = new Failures(() => this.retry())
  private readonly shadow = new BarShadow(() => this.barShadow)
  private readonly caller: Caller

  constructor(props: PageProps<N, Others, Own>, context: ContextType<typeof PageContext>) {
    super(props)
    // React hands it over later, and settings may depend on the address.
    this.context = context
    const isOpen = () => this.isMounted
    const scope = () => this.context?.scope
    this.caller = {
      get isOpen() {
        return isOpen()
      },
      get scope() {
        return scope()
      },
      goBack: steps => this.goBack(steps),
      readFailed: (error, action) => {
        this.failures.add(error, action)
        if (this.isMounted) this.forceUpdate()
      },
    }
    this.wrapLifeCycle()
  }

  override componentDidMount(): void {}

  override componentDidUpdate(_before: PageProps<N, Others, Own>): void {}

  override componentWillUnmount(): void {}

  override shouldComponentUpdate(next: PageProps<N, Others, Own>, state: unknown): boolean {
    if (state !== this.state || hasNews(this.props, next)) this.drawing = {}
    return true
  }

  override forceUpdate(callback?: () => void): void {
    this.drawing = {}
    super.forceUpdate(callback)
  }

  /**
   * Reads anew what the page shows, and leaves what is typed alone: the person has come back to it, or something was written
   * that may have changed it.
   */
  refresh(): void {}

  /** The person has come back from a page above this one, which stood at `from`. */
  onReturn(_from: Location): void {
    this.refresh()
  }

  // ---- What the page can do

  dispatch(action: ActionFor<N>): PromiseLike<void> {
    const sent = action as AnyAction
    this.failures.drop(sent.type)
    return run(sent, this.ownInstance, { caller: this.caller, root: sent })
  }

  /** Merges some entries into the own state. */
  input(data: Partial<StateOf<N>>): void {
    this.dispatch({ type: 'input', data } as unknown as ActionFor<N>)
  }

  /** Ties a row to an entry of the own state: `<InputRow label="姓名" {...this.field('name')} />`. */
  field<Key extends keyof StateOf<N>>(key: Key) {
    return {
      value: (this.props.state as StateOf<N>)[key],
      onChange: (value: StateOf<N>[Key]) => this.input({ [key]: value } as unknown as Partial<StateOf<N>>),
    }
  }

  /** Opens a page: a relative path lies beneath the own address, one with a leading "/" is absolute. */
  goTo(path: string, state?: unknown): void {
    if (this.isMounted) history.push(this.resolveRoutePath(path), state)
  }

  jump(path: string): void {
    this.goTo(path)
  }

  /** Leaves the page. What has opened above it meanwhile, a message or the sign-in, stays until somebody comes back. */
  goBack(steps = 1): void {
    if (!this.isMounted) return
    if (this.isInFront) history.back(steps)
    else this.stepsToGo = steps
  }

  resolveRoutePath(path: string): string {
    const { match }: { match: Match } = this.props
    return path.startsWith('/') ? path : `${match.url}/${path}`
  }

  /** Of the page's own address, whatever lies above. */
  getSearchParam(name: string): string | undefined {
    return searchParam(this.context?.layer.search ?? '', name)
  }

  /** The id of the page's record. Messages name it in the query, lists in the path. */
  protected recordID(inPath?: string): string {
    const { match }: { match: Match } = this.props
    return this.getSearchParam('ID') || inPath || match.params['id'] || ''
  }

  /** Whether no other page covers this one. */
  get isInFront(): boolean {
    return this.context?.layer.isFront ?? false
  }

  /** What the phone's back key does in place of leaving the page, a question maybe; nothing: it leaves. */
  onBackKey(): BackKeyAnswer {
    return undefined
  }

  loadAttach(id?: number | string): void {
    if (!this.context) return
    this.context.layer.record = { id }
    this.context.layer.attachments?.load(id)
  }

  /** Ends when all files of the record have come, or can't be had; nothing while none are on their way. */
  whenAttachLoaded(): Promise<unknown> | undefined {
    return this.context?.layer.attachments?.whenLoaded()
  }

  saveAttach(id: number | string): Promise<void> {
    return this.context?.layer.attachments?.save(id) ?? Promise.resolve()
  }

  attachIsInProgress(): boolean {
    return this.context?.layer.attachments?.isInProgress ?? false
  }

  /** Whether files that were added couldn't be uploaded. A form asks before it is sent, and people are told. */
  attachIsLost(): boolean {
    return this.context?.layer.attachments?.tellLost() ?? false
  }

  renderEmbeddedView<P extends object>(page: PublishedPage<P>, props: NoInfer<P> & EmbedOptions): ReactNode {
    return <Embedded page={page} match={this.props.match} drawing={this.drawing} own={props} />
  }

  // ---- What the page draws

  renderHeader(): ReactNode {
    return (
      <NavigationBar left={this.renderHeaderLeft()} right={this.renderHeaderRight()}>
        {this.renderHeaderContent()}
      </NavigationBar>
    )
  }

  renderHeaderLeft(): ReactNode {
    return this.showback && <NavigationBar.Back onBack={() => this.goBack()} />
  }

  renderHeaderContent(): ReactNode {
    return typeof this.headerContent === 'function' ? this.headerContent() : this.headerContent
  }

  renderHeaderRight(): ReactNode {
    return null
  }

  renderBody(): ReactNode {
    return null
  }

  renderFooter(): ReactNode {
    return null
  }

  renderLoading(): ReactNode {
    return <BusyCard text={this.showloadingContent} />
  }

  /** Gets the container that scrolls, maybe more than once, and nothing when it goes. */
  refScroll(_scroller: HTMLElement | null): void {}

  override render(): ReactNode {
    const { isEmbedded } = this.context ?? {}
    const { isNobodys } = this
    if (isEmbedded) {
      if (isNobodys) return this.renderSignInOffer()
      return (
        <FailureContext value={this.failures.first}>
          {this.renderBody()}
          {this.renderFooter()}
        </FailureContext>
      )
    }
    const isBusy = this.showloading && (this.props.state as { showloading?: boolean } | undefined)?.showloading
    return (
      <div className="page">
        {this.showheader !== false && (
          <TitleContext value={this.showheader ?? hostSettings.client.showheader}>
            <header className="page-head">{isNobodys ? this.renderBareHeader() : this.renderHeader()}</header>
          </TitleContext>
        )}
        <main className={`page-body ${this.scrollable ? '' : 'is-still'} ${this.bodyClass}`} ref={this.setScroller}>
          {/* Drawn in a component of its own, so that a fault there leaves bar and footer usable. */}
          <Boundary>
            <FailureContext value={this.failures.first}>
              <Draw
                content={() => (isNobodys ? this.renderSignInOffer() : (this.renderFailure() ?? this.renderBody()))}
              />
            </FailureContext>
          </Boundary>
        </main>
        <footer className="page-foot">{!isNobodys && this.renderFooter()}</footer>
        {isBusy && this.renderLoading()}
      </div>
    )
  }

  /** In place of what belongs to the signed-in person, while there is none. */
  protected renderSignInOffer(): ReactNode {
    return <StateView kind="empty" text="请先登录" {...signIn} />
  }

  /** The title and the way back, without what the page offers in its bar. */
  private renderBareHeader(): ReactNode {
    return <NavigationBar left={this.renderHeaderLeft()}>{this.renderHeaderContent()}</NavigationBar>
  }

  /** In place of the body, when nothing could be loaded yet. */
  protected renderFailure(): ReactNode | undefined {
    if (this.failureText === undefined || this.hasContent()) return undefined
    return <StateView kind="failed" text={this.failureText} {...this.remedy} />
  }

  /** Whether the page has something to show. One whose records come side by side says which of them it can't do without. */
  protected hasContent(): boolean {
    return this.ownInstance?.hasData ?? true
  }

  /** What the failure says, until the same is asked for again. */
  protected get failureText(): string | undefined {
    return this.failures.first?.text
  }

  /** The button below a failure. */
  protected get remedy() {
    return this.failures.remedy
  }

  /** Reads again what the page has read by itself in vain; what a person began, only another tap repeats. */
  protected retry(): void {
    for (const action of this.failures.take()) this.dispatch(action as ActionFor<N>)
    this.forceUpdate()
  }

  // ---- How the layer keeps it

  /** Whether the page has lost its person, or never had one. */
  protected get lacksPerson(): boolean {
    return this.needsSignIn !== false && isAnonymous()
  }

  private get isNobodys(): boolean {
    return !this.hasBegun && this.lacksPerson
  }

  private get ownInstance(): Instance | undefined {
    if (!this.namespace) return undefined
    return (this.instance ??= this.findInstance(this.namespace, this.context?.scope))
  }

  private findInstance(namespace: N, scope: Scope | undefined): Instance | undefined {
    const { isFurtherStep } = this.constructor as typeof PageBase
    return scope && (isFurtherStep ? borrow : hold)(namespace, scope)
  }

  /** Pages write their own steps without calling ours, so ours are put around them. */
  private wrapLifeCycle(): void {
    const steps = this as unknown as Record<string, ((...of: unknown[]) => unknown) | undefined>
    for (const name of READING) {
      const step = steps[name]?.bind(this)
      if (step) steps[name] = (...of) => byItself(() => step(...of))
    }
    const didMount = this.componentDidMount.bind(this)
    const didUpdate = this.componentDidUpdate.bind(this)
    const willUnmount = this.componentWillUnmount.bind(this)
    const refresh = () => this.refresh()
    const begin = () => {
      this.hasBegun = true
      this.context?.layer.refreshers.add(refresh)
      if (this.context && !this.context.isEmbedded) this.context.layer.onBackKey = () => this.onBackKey()
      byItself(didMount)
    }
    this.componentDidMount = () => {
      this.isMounted = true
      if (!this.isNobodys) begin()
      else if (this.needsSignIn === 'at once' && this.isInFront) signIn.onAction()
    }
    this.componentDidUpdate = before => {
      if (!this.hasBegun) return this.isNobodys ? undefined : begin()
      // Another person gets a page anew.
      if (this.failures.isOver && !this.context?.layer.isLeft) this.retry()
      const { location }: { location: Location } = this.props
      if (before.location.pathname !== location.pathname && this.isInFront) {
        // Later, since the step that has led here is still under way.
        if (this.stepsToGo) return void setTimeout(() => this.goBack(this.stepsToGo))
        this.onReturn(before.location)
      }
      byItself(() => didUpdate(before))
    }
    this.componentWillUnmount = () => {
      if (this.hasBegun) willUnmount()
      this.context?.layer.refreshers.delete(refresh)
      this.isMounted = false
    }
  }

  /** For the area that scrolls beneath a bar; an embedded page draws its own. */
  protected readonly setScroller = (scroller: HTMLElement | null) => {
    this.shadow.follow(scroller)
    this.refScroll(scroller)
  }
}

/**
 * Whether a page gets more than a new address. The functions that an outer page hands in are new at each of its drawings,
 * and count only if that page had news itself.
 */
function hasNews(before: object, next: object): boolean {
  const { drawing, ...old } = before as Record<string, unknown>
  const { drawing: outer, ...props } = next as Record<string, unknown>
  if (drawing !== outer) return true
  const isNew = ([name, value]: [string, unknown]) =>
    value !== old[name] && name !== 'location' && !(outer && typeof value === 'function')
  return Object.entries(props).some(isNew)
}

const Draw = ({ content }: { content: () => ReactNode }) => content()
