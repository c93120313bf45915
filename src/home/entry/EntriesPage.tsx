import type { MouseEvent, ReactNode } from 'react'
import { checkCertifyAccessExact, mayOpen } from '@/components/certifyGate'
import {
  isAuth,
  lazyPage,
  openUrlAPP,
  openUrlBrowser,
  remember,
  SECOND_TAP,
  template,
  toast,
  ViewComponent,
} from '@/corekit'
import { EntryButton } from './EntryButton'
import type { Entry } from './menus'

const CompanySetupPage = lazyPage(() => import('./CompanySetupPage'))

/** Asks first which kind of company is to be set up. */
const SET_UP = '企业开办'

export type DrawEntry = (entry: Entry, key: number) => ReactNode

interface EntriesProps {
  /** Draws the entries, each with the function that it gets. */
  draw: (drawEntry: DrawEntry) => ReactNode
  /** Diameter of the circles behind the icons. */
  tile?: number
  /** Where a visitor's tap leads in place of the sign-in; nothing: the entry opens for everybody. */
  visitorPath?: (entry: Entry) => string | undefined
  /** Opens a page of the app. */
  open?: (path: string) => void
  /** Whether everybody signed in may open what lies outside of the app. */
  isOutsideFree?: boolean
}

/** Opens what the park offers, once it is known that the person may. */
class EntriesPage extends ViewComponent.Base<never, never, EntriesProps> {
  /** `waiting`: the entry whose feature waits for the member. The tap on another one takes its place. */
  override state = { waiting: undefined as string | undefined, isSettingUp: undefined as boolean | undefined }
  private last = { entry: '', at: 0 }

  override componentDidUpdate() {
    if (!this.isInFront && this.state.waiting) this.setState({ waiting: undefined })
  }

  /** Who has been elsewhere and taps the same entry again means it. */
  override onReturn() {
    this.last = { entry: '', at: 0 }
  }

  private async tap(entry: Entry, { timeStamp: at }: MouseEvent) {
    const { ModuleName } = entry
    const { visitorPath = () => 'login' } = this.props
    const elsewhere = isAuth() ? undefined : visitorPath(entry)
    if (elsewhere) return this.goTo(elsewhere)
    const isSecond = this.last.entry === ModuleName && at - this.last.at < SECOND_TAP
    this.last = { entry: ModuleName, at }
    if (isSecond || this.state.waiting === ModuleName) return
    this.setState({ waiting: ModuleName })
    const isWanted = () => this.state.waiting === ModuleName && this.isInFront
    await this.open(entry, isWanted)
    if (isWanted()) this.setState({ waiting: undefined })
  }

  private async open({ ModuleName, RouteKey = '', OpenType }: Entry, isWanted: () => boolean) {
    if (OpenType === 0 || !this.props.isOutsideFree) {
      const certify = () => this.goTo('certify')
      if (!(await mayOpen(checkCertifyAccessExact, ModuleName, { isWanted, certify }))) return
      if (ModuleName === SET_UP) return this.setState({ isSettingUp: true })
    }
    if (OpenType === 0) return this.openPage(formOfRole(RouteKey))
    const isRefused = (OpenType === 1 && !openUrlBrowser(RouteKey)) || (OpenType === 2 && !openUrlAPP(RouteKey))
    if (isRefused) toast.fail('该服务暂时无法打开')
  }

  private openPage(path: string) {
    if (this.props.open) return this.props.open(path)
    // The list leads whoever has no tags yet on to the matching.
    if (path === 'policyList') remember('StopFit', '1')
    return this.goTo(path)
  }

  override renderBody() {
    const { draw, tile } = this.props
    const { waiting, isSettingUp } = this.state
    const drawEntry: DrawEntry = (entry, key) => (
      <EntryButton
        key={key}
        entry={entry}
        tile={tile}
        isWaiting={waiting === entry.ModuleName}
        onTap={event => void this.tap(entry, event)}
      />
    )
    return (
      <>
        {draw(drawEntry)}
        {isSettingUp !== undefined &&
          this.renderEmbeddedView(CompanySetupPage, {
            open: isSettingUp,
            onClose: () => this.setState({ isSettingUp: false }),
          })}
      </>
    )
  }
}

/** An administrator takes small offices for the company, others one for themselves. */
const formOfRole = (route: string) =>
  route === 'create/soho' && !localStorage.getItem('IsAdmin') ? 'create/SOHOPERSONAL' : route

export default template(EntriesPage)
