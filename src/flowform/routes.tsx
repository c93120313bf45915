import { lazyPage } from 'corekit'

/** The form that the server has defined for a flow, for the page of whoever needs it. */
export const ApprovalFrom = lazyPage(() => import('./ApprovalFrom'))
/** The ways on from where an application stands. */
export const ApprovalFormSubmit = lazyPage(() => import('./ApprovalFormSubmit'))
