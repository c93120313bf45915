/*
 * Searches the names and titles of many kinds of records for one key and answers with a short list
 * for each kind. The inner find applies the same park, validity and size limits to them; app
 * modules are filtered separately, without park or limit. The weather station returns fixed
 * readings.
 */
import { ResourceType } from '../../src/components/resource/kinds'
import { get } from './core/route'
import { moment } from './seed/dates'

/** When places and products were entered, which their own pages don't tell. */
const entered = <Row extends { ID: number }>(row: Row) => ({ ...row, InputTime: moment(-row.ID, '09:00') })

/** The search over all that the park offers, and its weather station. */
export const searchRoutes = [
  get('Global/Index/GetGlobalSearchDetail', ({ query, store, account }) => {
    const key = query.text('key')
    const park = query.number('ParkID')
    // A size of 0 is treated like a missing one and becomes 2.
    const size = query.number('PageSize') || 2
    // Only IsValid false excludes a row, as some kinds don't have the field. An empty key matches
    // every name.
    const find = <Row extends { ParkID: number; IsValid?: boolean }>(
      rows: readonly Row[],
      name: (row: Row) => string,
    ) => rows.filter(row => row.ParkID === park && row.IsValid !== false && name(row).includes(key)).slice(0, size)
    const places = (type: number) =>
      find(
        store.resources.filter(({ RoomTypeID }) => RoomTypeID === type),
        ({ RoomName }) => RoomName,
      ).map(({ periods: _, devices: __, config: ___, equipment: ____, closed: _____, ...row }) => entered(row))
    // The limit holds per catalogue, so the two joined below can give twice the size.
    const articles = (code: string) =>
      find(
        store.articles.filter(({ CatalogueCode }) => CatalogueCode === code),
        ({ Title }) => Title,
      ).map(article => ({ ...article, ContentTEXT: article.Content.ContentHTML.replace(/<[^>]+>/g, '') }))
    // The two order flags search the other way round: the key must be part of the fixed phrase, so
    // 报修 sets HasWorkOrder for a signed-in user.
    return {
      AppModule: store.modules
        .flatMap(({ Children = [] }) => Children)
        .filter(({ ModuleName, IsValid }) => IsValid && ModuleName.includes(key)),
      Activity: find(store.activities, ({ Title }) => Title),
      Article: [...articles('DTZX'), ...articles('TZTG')],
      Policy: find(store.policies, ({ Title }) => Title),
      Circle: find(store.circles, ({ CircleName }) => CircleName),
      MeetingRoom: places(ResourceType.MEETING),
      Station: places(ResourceType.WORKING),
      Advertising: places(ResourceType.ADVERTISEMENT),
      Venue: places(ResourceType.SQUARE),
      Institution: find(store.institutions, ({ OrganizationName = '' }) => OrganizationName),
      ServiceProduct: find(store.products, ({ ProductName }) => ProductName).map(entered),
      HasWorkOrder: Boolean(account && key && '物业报修申请'.includes(key)),
      HasResourceOrder: Boolean(account && key && '会议室工位订单'.includes(key)),
    }
  }),
  get('IOT/Index/GetEnvironmentMonitor', () => ({
    Temperature: 23.5,
    Humidity: 58,
    Battery: 96,
    Rainfall: 412.6,
    Illumination: 18200,
    Pressure: 1013.2,
    Wind_direction: 135,
    Wind_speed: 2.4,
  })),
]
