import { app, type Fx, type Id, type PagedResult } from '@/corekit'
import type { Topic } from '@/services/interactive'
import { resourceResourceService } from '@/services/resource'

type Evaluations = Partial<PagedResult<Topic>> & { refreshing?: boolean; hasMore?: boolean }

/** `id` is that of the resource. */
type PageOfEvaluations = Record<'PageIndex' | 'PageSize', number> & { id: Id }

const effects = {
  async getCommentsDetailAction({ params, pages }: { params: PageOfEvaluations; pages?: number }, fx: Fx<Evaluations>) {
    const load = async () => {
      const answer = await resourceResourceService.getResourceTopic(params)
      // Withdrawn evaluations aren't shown.
      return { ...answer, Items: (answer.Items || []).filter(({ IsValid }) => IsValid) }
    }
    await fx.page(load, { pages })
  },
}

/** The evaluations at the foot of a detail page: all that the server gives at once. */
const roomdetailcomment = app.model({
  namespace: 'roomdetailcomment',
  state: {} as Evaluations,
  effects,
})

/** All evaluations of a resource, page by page. */
const detailcommentlist = app.model({
  namespace: 'detailcommentlist',
  state: {} as Evaluations,
  effects,
})

declare module '@/corekit' {
  interface Models {
    roomdetailcomment: typeof roomdetailcomment
    detailcommentlist: typeof detailcommentlist
  }
}
