import type { Tag } from './records'

const TYPES = ['公司注册', '财税服务', '法律服务', '人力培训', 'IT服务', '品牌创意', '知识产权', '其他'] as const
export type ServiceType = (typeof TYPES)[number]

/** The app knows these ids: each type has an event of its own. */
const typeID = (type: ServiceType) => 829_631_536_038_110 + 256 * TYPES.indexOf(type)

/** What a record says of the types that it belongs to. */
export const serviceTypes = (types: ServiceType[]) => ({
  ServiceCatalogueIDs: types.map(typeID).join(),
  ServiceCatalogueNames: types.join(),
})

const CITIES: Record<string, string> = { 广东省: '深圳市 广州市 珠海市', 浙江省: '杭州市 宁波市', 香港特别行政区: '' }

const tag = (TagClass: string, ID: number, TagName: string, place: number, ParentID = 0): Tag => ({
  ID,
  TagClass,
  TagName,
  TagValue: String(place + 1),
  TagCode: `${TagClass}/${place + 1}`,
  ParentID,
  Layer: ParentID ? 1 : 0,
})

const names = (list: string) => list.split(' ').filter(Boolean)

/** The dictionaries of the marketplace. */
export const MARKET_TAGS: Tag[] = [
  ...TYPES.map((type, i) => tag('CATALOGUE/fuwlx', typeID(type), type, i)),
  ...Object.entries(CITIES).flatMap(([province, cities], i) => {
    const ID = 7501 + i * 10
    const children = names(cities).map((city, j) => tag('service/fuwcs', ID + j + 1, city, j, ID))
    return [tag('service/fuwcs', ID, province, i), ...children]
  }),
  ...names('元/次 元/件 元/人 元/月 元/年').map((unit, i) => tag('INSTITUTION/jiagdw', 7601 + i, unit, i)),
  ...names('初创企业 成长型企业 规上企业 个人').map((object, i) => tag('INSTITUTION/fuwdx', 7651 + i, object, i)),
]
