import { useSyncExternalStore, type ReactNode } from 'react'
import { BusyCard } from '../control/BusyCard'
import { StateView } from '../control/StateView'
import { firstScreenDone } from '../firstScreen'
import { NO_ANSWER } from '../http/serviceError'
import { toast } from '../overlay/toast'
import type { Match } from '../router/match'
import { Route, type ModuleRoutes, type RouteBuilder } from '../router/routes'
import { pageStack } from '../router/stack'
import { BarePage } from './BarePage'
import { usePageContext } from './context'
import type { PublishedPage } from './embed'

/** What was asked for in the present drawing. */
let together: Promise<unknown> | undefined

/**
 * The pages of a deep address load at the same time, but open from the lowest up: one that works on the state of the
 * page beneath must find it there.
 */
function inTurn<T>(load: Promise<T>): Promise<T> {
  const beneath = together ?? Promise.resolve()
  if (!together) setTimeout(() => (together = undefined))
  together = Promise.allSettled([beneath, load])
  return beneath.then(() => load)
}

const isReachable = () => fetch(window.location.pathname, { cache: 'no-store' })

/** Only a new start of the app asks again for a script that could not be loaded; without a server it would leave an empty screen. */
async function startAnew(): Promise<never> {
  await isReachable()
  window.location.reload()
  return new Promise(() => undefined)
}

const OFFLINE = new Error('No network')

/**
 * Most browsers remember for the whole visit that a script could not be loaded. So without a network none is asked for,
 * and all is well once there is one.
 */
const online = <T,>(load: () => Promise<T>): Promise<T> => (navigator.onLine ? load() : Promise.reject(OFFLINE))

/** Loads a module once. */
class Loader<T> {
  value: T | undefined
  hasFailed = false
  private isStarted = false
  private readonly listeners = new Set<() => void>()

  constructor(private readonly load: () => Promise<T>) {}

  private tell(): void {
    for (const listener of this.listeners) listener()
  }

  readonly start = (isEmbedded = false): void => {
    if (this.isStarted) return
    this.isStarted = true
    const load = online(this.load)
    void (isEmbedded ? load : inTurn(load))
      .then(
        value => (this.value = value),
        () => (this.hasFailed = true),
      )
      .then(() => this.tell())
  }

  /** Keeps the pages beneath, with all that was typed there, if the browser asks for the script again. */
  readonly retry = async (): Promise<void> => {
    try {
      await isReachable()
    } catch {
      return toast.fail(NO_ANSWER)
    }
    this.hasFailed = false
    this.tell()
    try {
      this.value = await this.load()
    } catch {
      return window.location.reload()
    }
    this.tell()
  }

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener)
    return () => void this.listeners.delete(listener)
  }

  /** Changes with every step that is to be seen. */
  readonly step = () => (this.value ? 'there' : this.hasFailed ? 'failed' : 'loading')
}

function Waiting({ loader }: { loader: Loader<unknown> }) {
  const { isEmbedded } = usePageContext()
  const step = useSyncExternalStore(loader.subscribe, loader.step)
  const sign =
    step === 'failed' ? (
      <StateView kind="failed" text="页面加载失败，请检查网络" action="重新加载" onAction={() => void loader.retry()} />
    ) : (
      <BusyCard />
    )
  return isEmbedded ? sign : <BarePage>{sign}</BarePage>
}

/** A route component whose routes come with a module that is loaded when its path is first entered. */
export function loadLazyModule(load: () => Promise<{ routes: RouteBuilder }>): ModuleRoutes {
  const loader = new Loader(load)
  const module: ModuleRoutes = { load: () => loader.start(), waiting: () => <Waiting loader={loader} /> }
  loader.subscribe(() => {
    module.routes = loader.value?.routes
    if (module.routes) pageStack.update()
  })
  return module
}

/**
 * A route builder whose table comes with a file of its own, so that the first screen doesn't grow with the features
 * above it. It is loaded as soon as that screen stands, or with the first feature entered.
 */
export function lazyRoutes(load: () => Promise<{ routes: RouteBuilder }>): (match: Match) => ReactNode {
  let ahead: Promise<unknown> | undefined
  let hasFailedUnseen = false
  const module = loadLazyModule(() => (hasFailedUnseen ? startAnew() : load()))
  return match => {
    if (module.routes) return module.routes({ match })
    ahead ??= firstScreenDone.then(() => online(load)).then(module.load, error => (hasFailedUnseen = error !== OFFLINE))
    return <Route path={`${match.path}/:feature`} component={module} />
  }
}

/** A page that is loaded when it is first opened. */
export function lazyPage<Own extends object>(load: () => Promise<{ default: PublishedPage<Own> }>): PublishedPage<Own> {
  const loader = new Loader(load)
  return function LazyPage(props) {
    const { isEmbedded } = usePageContext()
    useSyncExternalStore(loader.subscribe, loader.step)
    const Page = loader.value?.default
    if (Page) return <Page {...props} />
    // Asking twice does no harm, and asking while drawing saves a round.
    loader.start(isEmbedded)
    return <Waiting loader={loader} />
  }
}
