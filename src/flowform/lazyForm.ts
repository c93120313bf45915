import { lazyPage } from '@/corekit'

/** The form that the server has defined for a flow, for the page of whoever needs it. */
export const ApprovalFrom = lazyPage(() => import('./ApprovalFrom'))
