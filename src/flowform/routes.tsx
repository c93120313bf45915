import { withAttachPreviewRoute } from '@/components/preview/routes'
import { lazyPage, type Match } from '@/corekit'

export { ApprovalFrom } from './lazyForm'

/** What can be done with an application next: below its detail, or in the row of a list. Many stand there at once. */
export { default as ApprovalFormSubmit } from './ApprovalFormSubmit'

/** A form that was saved, to be read. */
export const ApprovalDetail = lazyPage(() => import('./ApprovalDetail'))

const ApprovalFromPreview = lazyPage(() => import('./ApprovalFromPreview'))

/** The form of the flow that the query names, to look at. */
export const formPreviewRoutes = (match: Match) =>
  withAttachPreviewRoute({ path: `${match.path}/preview`, component: ApprovalFromPreview })
