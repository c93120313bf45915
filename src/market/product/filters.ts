import { buildTagTree } from '@/components/form/tagTree'
import type { Id, PageRequest, PickerEntry } from '@/corekit'
import type { TagsByClass } from '@/services/tag'
import { CITIES, TYPES } from '../serviceTypes'

/** The menus by which products are narrowed and sorted. */
export enum MarketFilter {
  ServiceType = 1,
  ServiceCity = 2,
  IntelligenceSort = 3,
  chargType = 4,
}

type Value = PickerEntry['value']

/** What has been chosen; an empty text or nothing stands for all. */
export interface ProductChoice {
  csfwId?: Value
  /** Province and city. */
  fwcsId1?: Value
  fwcsId2?: Value
  /** By what the list is sorted: 1 consultations, 2 applications. */
  orderById?: Value
  /** The charge mode; 0 stands for all. */
  sflxid?: Value
}

const ALL = { value: '', label: '全部' }

const SORTS = [
  { value: 1, label: '按咨询量排序', title: '咨询量排序', orderBy: 'Popularity desc' },
  { value: 2, label: '按申请量排序', title: '申请量排序', orderBy: 'ApplyNumber desc' },
]

const CHARGE_MODES = [
  { value: 0, label: '全部' },
  { value: 1, label: '免费' },
  { value: 3, label: '收费' },
  { value: 2, label: '面议' },
]

/** What a menu offers. That of the cities has two levels. */
export function groupTag(menu: MarketFilter, tags: TagsByClass = {}): PickerEntry[] {
  switch (menu) {
    case MarketFilter.ServiceType:
      return [ALL, ...(tags[TYPES] ?? []).map(({ ID, TagName }) => ({ value: ID, label: TagName }))]
    case MarketFilter.ServiceCity:
      return [{ ...ALL, children: [ALL] }, ...buildTagTree(tags[CITIES] ?? [], true)]
    case MarketFilter.IntelligenceSort:
      return SORTS
    case MarketFilter.chargType:
      return CHARGE_MODES
  }
}

/** The choice with another value in one menu; that of the cities gives two. */
export function choose(menu: MarketFilter, [value, second]: readonly Value[]): ProductChoice {
  switch (menu) {
    case MarketFilter.ServiceType:
      return { csfwId: value }
    case MarketFilter.ServiceCity:
      return { fwcsId1: value, fwcsId2: second }
    case MarketFilter.IntelligenceSort:
      return { orderById: value }
    case MarketFilter.chargType:
      return { sflxid: value }
  }
}

const nameOf = (tags: TagsByClass, tagClass: string, id: Value | undefined) =>
  id ? tags[tagClass]?.find(({ ID }) => ID === Number(id))?.TagName : undefined

/** What stands over a menu: the choice, or what there is to choose. */
export function menuTitle(menu: MarketFilter, choice: ProductChoice, tags: TagsByClass = {}): string {
  switch (menu) {
    case MarketFilter.ServiceType:
      return nameOf(tags, TYPES, choice.csfwId) ?? '服务类型'
    case MarketFilter.ServiceCity:
      return nameOf(tags, CITIES, choice.fwcsId2) ?? '服务城市'
    case MarketFilter.IntelligenceSort:
      return SORTS.find(({ value }) => value === choice.orderById)?.title ?? '智能排序'
    case MarketFilter.chargType:
      return CHARGE_MODES.find(({ value }) => value === choice.sflxid)?.label ?? '收费方式'
  }
}

/** The query of the list. The search text that the page was opened with goes along with every choice. */
export const productQuery = (choice: ProductChoice, Key: string | undefined, parkID: Id | undefined): PageRequest => ({
  serviceCatalogueID: choice.csfwId,
  ServiceCityValues: choice.fwcsId2 ?? '',
  orderBy: SORTS.find(({ value }) => value === choice.orderById)?.orderBy ?? '',
  IsValid: true,
  Status: 2,
  Key,
  parkID,
  chargeMode: choice.sflxid === 0 ? '' : choice.sflxid,
})
