/*
 * Gathers what features may use of the kit under one import, passing on pages, models, routing,
 * overlays, controls and the layers for http, host and format. Apart from two small objects around
 * base classes it makes nothing itself. Importing it also runs the top-level code of the modules
 * whose values it passes on, in the order of these lines unless imports form a circle. A name
 * written out here wins over the same name coming through an `export *`.
 */
import { AttachPlugins } from './page/AttachPlugins'
import { CoreComponentBase } from './page/CoreComponent'
import { PageBase } from './page/PageBase'

/**
 * The class is read as this line runs, so `PageBase` must be evaluated by then; a circle of
 * imports that gets here first breaks it, while plain re-exports stay live.
 */
export const ViewComponent = { Base: PageBase }
export const CoreComponent = { Base: CoreComponentBase }
export { AttachPlugins }
// What this file itself makes comes with the first script, and the first screen has no list.
export { ListComponent } from './page/ListBase'

// Features add their models to it, which reaches only what is exported like this.
export * from './model/models'
export { app } from './start'
export { dispatch } from './model/app'
export type { ActionFor, AnyAction, FailureCallbacks, Fx, Model, Namespace, StateOf } from './model/types'
export { customEvent } from './events'
export * from './analytics'
export { hostSettings } from './settings'
export { keptList, remember, storedList } from './memory'

export { pageAddress } from './router/address'
export { history, type Location } from './router/history'
export { isSending } from './router/stack'
export type { Match } from './router/match'
export { Redirect, Route, Router, Switch, type RouteBuilder } from './router/routes'
export { loadLazyModule, lazyPage, lazyRoutes } from './page/lazy'
export { template } from './page/template'
export { useIsInFront } from './page/useIsInFront'
export type { PageProps } from './page/PageBase'
export type { PublishedPage } from './page/embed'
export { Pending } from './page/Pending'
export { ListPlaceholder, type ListState } from './page/ListView'
export { lostText } from './page/attachGroups'
export { NavigationBar } from './page/NavigationBar'

export { toast } from './overlay/toast'
export { adaptKit } from './overlay/adaptKit'
export { actionSheet, type SheetOptions } from './overlay/actionSheet'
export { alert, callModal, isAsked, type DialogButton } from './overlay/dialogs'
export { DialogWindow, Drawer, Popup } from './overlay/Popup'
export { SECOND_TAP } from './overlay/secondTap'
export { Popover } from './overlay/Popover'
export { MenuBar, type Menu } from './overlay/MenuBar'
export { bindAndroidBack, popstateManager } from './overlay/backKey'

export * from './control'

export * from './http'
export * from './host'
export * from './format'
