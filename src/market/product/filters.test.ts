// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { choose, groupTag, MarketFilter, menuTitle, productQuery, type ProductChoice } from './filters'

const { ServiceType, ServiceCity, IntelligenceSort, chargType } = MarketFilter
/**
 * The keys must equal TYPES and CITIES, under which the menus look up their tags. ParentID 7 puts
 * 深圳市 below 广东省.
 */
const tags = {
  'CATALOGUE/fuwlx': [{ ID: 5, TagName: '财税服务' }],
  'service/fuwcs': [
    { ID: 7, TagName: '广东省', Layer: 0 },
    { ID: 8, TagName: '深圳市', Layer: 1, ParentID: 7 },
  ],
}

// Each row gives the menu, the values picked in it, the title it then bears and the part of the
// query that changes. Charge mode 0 has a title of its own, yet goes out as an empty text.
test.each<[MarketFilter, (string | number)[], title: string, query: object]>([
  [ServiceType, [5], '财税服务', { serviceCatalogueID: 5 }],
  [ServiceType, [''], '服务类型', { serviceCatalogueID: '' }],
  [ServiceCity, [7, 8], '深圳市', { ServiceCityValues: 8 }],
  [ServiceCity, ['', ''], '服务城市', { ServiceCityValues: '' }],
  [IntelligenceSort, [1], '咨询量排序', { orderBy: 'Popularity desc' }],
  [IntelligenceSort, [2], '申请量排序', { orderBy: 'ApplyNumber desc' }],
  [chargType, [3], '收费', { chargeMode: 3 }],
  [chargType, [0], '全部', { chargeMode: '' }],
])('menu %i with %j reads %s, and the search text stays', (menu, value, title, query) => {
  // Every menu starts with a value, so a row also proves that the old one is replaced: [''] takes
  // the place of 9.
  const before: ProductChoice = { csfwId: 9, fwcsId1: 7, fwcsId2: 8, orderById: 2, sflxid: 1 }
  const choice = { ...before, ...choose(menu, value) }
  expect(menuTitle(menu, choice, tags)).toBe(title)
  // Only the row's own part may differ from the query before, so a choice that touched another
  // menu would fail here.
  expect(productQuery(choice, '商标', 1)).toEqual({ ...productQuery(before, '商标', 1), ...query })
})

test('each menu names what can be chosen, the cities in two levels', () => {
  const labels = (menu: MarketFilter) => groupTag(menu, tags).map(({ label }) => label)
  expect([ServiceType, IntelligenceSort, chargType].map(labels)).toEqual([
    ['全部', '财税服务'],
    ['按咨询量排序', '按申请量排序'],
    ['全部', '免费', '收费', '面议'],
  ])
  expect(groupTag(ServiceCity, tags)).toMatchObject([
    { label: '全部', value: '', children: [{ label: '全部', value: '' }] },
    { label: '广东省', value: 7, children: [{ label: '深圳市', value: 8 }] },
  ])
  // With neither a choice nor tags, each title falls back to what there is to choose.
  expect([ServiceType, ServiceCity, IntelligenceSort, chargType].map(menu => menuTitle(menu, {}))).toEqual([
    '服务类型',
    '服务城市',
    '智能排序',
    '收费方式',
  ])
})
