/*
 * Registers the two list models behind the pages of a person's own flows. Each getList takes the
 * person's ID, builds a query for its catalogues and hands fx.page a function that fetches the
 * rows. Without an ID that function answers with an empty list and sends no request. The
 * declaration at the end adds both models to corekit's Models, which gives pages their types by
 * namespace.
 */
import { app, formatDate, type PagedResult } from '@/corekit'
import { workOrderService, type WorkOrderItem } from '@/services/workOrder'
import { ownID } from '@/session/ownID'
import { currentPark } from '@/session/park'

/**
 * An unset, non-numeric or zero setting falls back to the given number, because Number then yields
 * NaN or 0 and both are falsy.
 */
const setting = (value: string | undefined, today: number) => Number(value) || today

/** Catalogues of this installation. */
const REPORTS = setting(import.meta.env.VITE_REPORT_CATALOGUE, 2492256611205186)
const SOHO = [
  setting(import.meta.env.VITE_SOHO_CATALOGUE, 2512157291839507),
  setting(import.meta.env.VITE_SOHO_PERSONAL_CATALOGUE, 2576017197629508),
]

const PAGE_SIZE = 15

interface ListPage {
  page: number
  pages?: number
}

export interface Report extends WorkOrderItem {
  title: string
}

/** A report is named by the month that it is about. */
function reportTitle(FormXML: string | undefined): string {
  // Stays undefined when the text is no JSON, is null or lacks the key; the title then ends after
  // its dash.
  let month: unknown
  try {
    month = (JSON.parse(FormXML || '{}') as Record<string, unknown> | null)?.['年月']
  } catch {
    // What can't be read names no month.
  }
  return `信息填报-${typeof month === 'string' ? formatDate(month, 'yyyy年MM月') : ''}`
}

/** The reports that a company owes the park. */
const infoReport = app.model({
  namespace: 'infoReport',
  state: {} as PagedResult<Report> & {
    /** "yyyy-MM-dd". */
    InputTimeStart?: string
    InputTimeEnd?: string
  },
  effects: {
    async getList({ page, pages = 1 }: ListPage, fx) {
      const InputerID = ownID()
      const { InputTimeStart, InputTimeEnd } = fx.state
      // Several pages are asked for as one larger page: page 1 with pages 3 requests 45 rows in a
      // single call.
      const query = { PageIndex: page, PageSize: PAGE_SIZE * pages, IsStateOrder: true, CatalogueID: REPORTS }
      await fx.page<Report>(
        async () => {
          // The server would answer with everybody's.
          if (!InputerID) return { Items: [] }
          const answer = await workOrderService.getPaged({ ...query, InputerID, InputTimeStart, InputTimeEnd })
          const Items = (answer.Items || []).map(item => ({ ...item, title: reportTitle(item.Order.FormXML) }))
          return { ...answer, Items }
        },
        { pages },
      )
    },
  },
})

/** The applications to work in the park as a small or home office. */
const mysoho = app.model({
  namespace: 'mysoho',
  state: {} as PagedResult<WorkOrderItem>,
  effects: {
    async getList({ page, pages = 1 }: ListPage, fx) {
      const InputerID = ownID()
      // The catalogue numbers are joined by a comma, so one query covers both.
      const query = { PageIndex: page, PageSize: PAGE_SIZE * pages, CatalogueIDs: SOHO.join(), ShowHidCatalogs: true }
      const { ParkID } = currentPark()
      await fx.page<WorkOrderItem>(
        async () => (InputerID ? workOrderService.getByUser({ ...query, ParkID, InputerID }) : { Items: [] }),
        { pages },
      )
    },
  },
})

declare module '@/corekit' {
  interface Models {
    infoReport: typeof infoReport
    mysoho: typeof mysoho
  }
}
