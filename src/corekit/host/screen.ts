import { tellHost } from './bridge'

/** A short vibration. */
export const shake = (): void => tellHost('shake')

/** A comment input opens. */
export const setScrollViewZoomOpen = (): void => tellHost('setScrollViewZoomOpen')

/** The comment input has lost the focus. */
export const setScrollViewZoomClose = (): void => tellHost('setScrollViewZoomClose')

/** A full-screen overlay is shown or gone. */
export const isShowModal = (shown: boolean): void => tellHost('isShowModal', shown)

/** Dark letters in the phone's status bar. */
export const setStutasBlack = (): void => tellHost('setStutasBlack')

/** The title of the host's own bar. */
export const setNavigationTitle = (title: string): void => tellHost('setNavigationTitle', title)
