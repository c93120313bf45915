import '@/session/user.model'
import { app, type Fx, type Id, type ListState, type PageRequest } from '@/corekit'
import { institutionService } from '@/services/institution'
import { parkCatalogueService, type Catalogue } from '@/services/park'
import { workOrderService, type WorkOrderItem } from '@/services/workOrder'
import { isOwnInstitution } from '@/session/myCertify.model'
import { currentPark } from '@/session/park'
import { catalogueNames } from './catalogues'

interface ApplyState extends ListState {
  readonly Items?: WorkOrderItem[]
  /** The kinds of applications that the list can be narrowed to. */
  catalogs?: Catalogue[]
  searchKey?: string
  /** Name and code of the chosen kind, and its place among them. */
  CatalogueName?: string
  ID?: string
  selectedTagID?: number
}

const PAGE_SIZE = 15

interface ApplyQuery {
  params: PageRequest & { pageIndex: number }
  pages?: number
}

const kindsOf = (catalogues: readonly Catalogue[]) => catalogues.filter(({ Layer }) => Layer === 1)

/** The person's applications, or those that an institution has received. */
const model = app.model({
  namespace: 'apply',
  state: {} as ApplyState,
  effects: {
    async getByUser({ params, pages }: ApplyQuery, fx) {
      // The lookup is part of the page's request, so that a later tab or search overtakes it as well.
      await loadPage(fx, pages, async () => {
        if (!fx.select('user')?.ID) await fx.put({ type: 'user/getCurrentUser' })
        const InputerID = fx.select('user')?.ID
        if (!InputerID) return { Items: [], CurrentPage: 1, TotalPages: 1 }
        const { ParkID } = currentPark()
        return workOrderService.getByUser({ ...params, pageSize: PAGE_SIZE * (pages ?? 1), InputerID, ParkID })
      })
    },

    async getOrdersByInstitution({ params, pages }: ApplyQuery, fx) {
      await loadPage(fx, pages, async () => {
        if (!(await isOwnInstitution(fx, params.InstitutionID as Id))) return { Items: [] }
        const { ParkID } = currentPark()
        const query = { ...params, pageSize: PAGE_SIZE * (pages ?? 1), IsStateOrder: true, ParkID }
        return institutionService.getOrdersByInstitution(query)
      })
    },

    async getOrderCatalogs(_: object, fx) {
      const query = { RootCode: 'TICKET_PARK', ParkID: currentPark().ParkID, Authorized: false }
      fx.input({ catalogs: kindsOf((await parkCatalogueService.getAll(query)) ?? []) })
    },

    /** Narrows the list to one of the kinds that have a code known to the app. */
    saveCode({ code }: { code: string }, fx) {
      const kind = catalogueNames.find(({ ID }) => ID === code)
      if (kind) fx.input(kind)
    },
  },
})

const loadPage = (
  fx: Fx<ApplyState>,
  pages: number | undefined,
  load: () => ReturnType<typeof workOrderService.getByUser>,
) => fx.page<WorkOrderItem>(load, { pages })

declare module '@/corekit' {
  interface Models {
    apply: typeof model
  }
}
