import { Fragment, isValidElement, type Component, type ReactNode } from 'react'
import { matchPath, segments, type Match } from './match'

/** A page or any other component; the router hands it `match` and `location`. */
type RouteComponent = ((props: never) => ReactNode) | (new (props: never, context: never) => Component)

interface RouteProps {
  /** Takes every address that begins with it, by whole segments. */
  path: string
  exact?: boolean
  /** A test on the parameters. When it fails, the next route is tried. */
  accept?: (params: Match['params']) => boolean
  /** The same at each drawing, so never made within a builder: another component opens the page anew. */
  component?: RouteComponent | ModuleRoutes
  /** The routes beneath this one. Called only while this route matches, since builders contain each other. */
  children?: (match: Match) => ReactNode
  root?: boolean
  onTouch?: () => void
}

export type RouteBuilder = (props: { match: Match }) => ReactNode

/** A module that is loaded when its path is first entered. */
export interface ModuleRoutes {
  /** Starts loading, once. */
  load: () => void
  /** There as soon as the module is. */
  routes?: RouteBuilder
  /** Shown until then. */
  waiting: RouteComponent
}

/** By this relative address every page sends people to the sign-in. */
export const SIGN_IN = 'login'

// Routes are data: the stack reads them and React never draws them.
export const Route = (_: RouteProps): ReactNode => null
export const Switch = (_: { children: ReactNode }): ReactNode => null
export const Redirect = (_: { to: string }): ReactNode => null
export const Router = (_: RouterProps): ReactNode => null

interface RouterProps {
  history: unknown
  /** Gives the sign-in pages above the page that asks for them by the relative address "login", whichever that is. */
  signIn?: ModuleRoutes
  children: ReactNode
}

export interface MatchedRoute {
  key: string
  match: Match
  component: RouteComponent
}

interface RouteResult {
  routes: MatchedRoute[]
  redirect?: string
}

/** All routes that match the address, the deepest last. */
export function resolveRoutes(tree: ReactNode, pathname: string): RouteResult {
  const result: RouteResult = { routes: [] }
  collect(tree, pathname, result)
  const depth = (route: MatchedRoute) => segments(route.match.url).length
  result.routes.sort((a, b) => depth(a) - depth(b))
  return result
}

function collect(node: ReactNode, pathname: string, result: RouteResult): boolean {
  if (Array.isArray(node)) return node.map(child => collect(child, pathname, result)).some(Boolean)
  if (!isValidElement<{ children?: ReactNode }>(node)) return false
  switch (node.type) {
    case Fragment:
      return collect(node.props.children, pathname, result)
    case Router: {
      const { signIn, children } = node.props as RouterProps
      return (signIn && collectSignIn(signIn, children, pathname, result)) || collect(children, pathname, result)
    }
    case Switch:
      return flatten(node.props.children).some(child => collect(child, pathname, result))
    case Redirect:
      result.redirect ??= (node.props as { to: string }).to
      return true
    case Route:
      return collectRoute(node.props as unknown as RouteProps, pathname, result)
    default:
      throw new Error('Only Route, Switch and Redirect stand in a route tree')
  }
}

/** The last segment of that name counts only right behind the address of a page: a folder may be called so, too. */
function collectSignIn(signIn: ModuleRoutes, tree: ReactNode, pathname: string, result: RouteResult): boolean {
  const list = segments(pathname)
  const at = list.lastIndexOf(SIGN_IN)
  if (at < 1) return false
  const asking = `/${list.slice(0, at).join('/')}`
  const beneath: RouteResult = { routes: [] }
  collect(tree, asking, beneath)
  if (!beneath.routes.some(({ match }) => match.url === asking)) return false
  result.routes.push(...beneath.routes)
  return collectRoute({ path: asking, component: signIn }, pathname, result)
}

function flatten(node: ReactNode): ReactNode[] {
  if (Array.isArray(node)) return node.flatMap(flatten)
  return isValidElement<{ children?: ReactNode }>(node) && node.type === Fragment
    ? flatten(node.props.children)
    : [node]
}

function collectRoute(route: RouteProps, pathname: string, result: RouteResult): boolean {
  const match = matchPath(route.path, pathname, route.exact)
  if (!match || (route.accept && !route.accept(match.params))) return false
  const { component } = route
  if (component && 'load' in component) {
    component.load()
    if (component.routes) collect(component.routes({ match }), pathname, result)
    else add(result, match, component.waiting)
  } else if (component) {
    add(result, match, component)
  }
  if (route.children) collect(route.children(match), pathname, result)
  return true
}

function add(result: RouteResult, match: Match, component: RouteComponent): void {
  const key = `${match.path} ${match.url}`
  const same = result.routes.filter(({ match: other }) => other.path === match.path && other.url === match.url).length
  result.routes.push({ key: same ? `${key} ${same}` : key, match, component })
}
