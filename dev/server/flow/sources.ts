import { isDeepStrictEqual } from 'node:util'
import type { DataSource } from '../../../src/services/flowForm'
import { toJson } from '../core/answer'
import { paged } from '../core/paged'
import { Query } from '../core/query'
import { type Context, fail } from '../core/route'
import type { Store } from '../seed'
import { FLOWS } from './flows'

type Params = Record<string, unknown>

const FAMILY = '陈林黄周吴徐孙胡朱高何郭马罗梁宋郑谢韩唐冯于董萧程曹袁邓许傅'
const GIVEN = '一诺 思远 雨桐 子墨 若曦 景行 清越 知微 书言 望舒 修远 采薇 明澈 星河 嘉树'.split(' ')
const CONTACTS = 38

/** The people of a company. The last on the first page and the first on the second have the same name. */
function contactsOf(companyID: number) {
  return Array.from({ length: CONTACTS }, (_, i) => {
    const place = companyID * 7 + (i === 15 ? 14 : i)
    return {
      ID: companyID * 100 + i + 1,
      ContactName: `${FAMILY[place % FAMILY.length]}${GIVEN[place % GIVEN.length]}`,
      Mobile: `137${String(companyID * 100 + i).padStart(8, '0')}`,
    }
  })
}

/** What the sources give. Their commands are never run. */
const PREPARED: Record<string, (store: Store, params: Params) => object[]> = {
  企业联系人: ({ companies }, { CustomerID }) =>
    companies.some(({ ID }) => ID === Number(CustomerID)) ? contactsOf(Number(CustomerID)) : [],
  可租面积: () => [{ Usage: '办公', Area: '800' }],
}

const delivered = (source: DataSource): unknown => JSON.parse(toJson(source) ?? '')

/** A source is taken back only exactly as the server has delivered it. */
export function runSource(
  ctx: Context<{ DataSource?: DataSource; Params?: Params; PageIndex?: number }>,
  isPage: boolean,
) {
  const { DataSource: sent, Params = {}, PageIndex = 1 } = ctx.body
  const own = FLOWS.flatMap(({ Form }) => Form.DataSource).find(({ Name }) => Name === sent?.Name)
  if (!own || Boolean(own.IsPage) !== isPage || !isDeepStrictEqual(delivered(own), sent)) {
    return fail(403, '数据源不存在或已被修改')
  }
  const rows = PREPARED[own.Name]!(ctx.store, Params)
  return isPage ? paged(new Query(new URLSearchParams({ PageIndex: String(PageIndex) })), rows) : rows
}
