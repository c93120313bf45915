/*
 * Builds the policies of both parks from the rows of BY_PARK. seedPolicies narrows the tags of
 * seedTags to the policy classes, then replaces each tag name in a row by an object with its id,
 * name and code. A row's place within its park decides its id, views, source and whether it
 * expires, so moving a row changes more than the order.
 */
import { moment } from './dates'
import { seedTags } from './tags'

/** The tags are split by blanks; the figure says in percent how well the policy fits somebody who has chosen none. */
type Row = [title: string, keywords: string, tags: string, match: number, days: number]

const BY_PARK: Record<number, Row[]> = {
  1: [
    [
      '2026年度高新技术企业认定奖励申报通知',
      '高新技术,研发补助',
      '科技企业 资金扶持 科技创新 科技创新局 市级 数字经济',
      96,
      -3,
    ],
    [
      '关于组织申报中小企业数字化转型服务券的通知',
      '数字化转型,服务券',
      '中小企业 资金扶持 工业和信息化局 省级 数字经济',
      88,
      -6,
    ],
    ['青屿湾人才安居补贴实施细则', '人才,安居补贴', '应届毕业生 青年人才 博士后 人才政策 人力资源局 区级', 81, -12],
    [
      '海洋装备产业链协同创新项目申报指南（第二批）',
      '',
      '装备制造 海洋经济 专精特新 科技创新 科技创新局 国家级',
      74,
      -20,
    ],
    ['企业上市培育扶持办法', '上市培育', '规上企业 企业上市 工业和信息化局 市级', 63, -34],
    ['专利密集型产品认定与资助', '知识产权,专利', '知识产权 市场监督管理局 省级', 52, -41],
    ['中小企业首年租金补贴申领说明', '租金补贴', '中小企业 资金扶持 工业和信息化局 区级', 49, -8],
    ['青年人才租房补贴线上办理指南', '租房补贴', '青年人才 应届毕业生 人才政策 人力资源局 市级', 46, -15],
    ['绿色低碳技术改造专项资金管理办法', '绿色改造', '节能 绿色发展 资金扶持 工业和信息化局 省级', 41, -52],
    ['专精特新企业梯度培育工作方案', '梯度培育', '专精特新 科技创新 工业和信息化局 国家级', 38, -60],
    ['博士后科研工作站设站资助', '设站资助', '博士后 人才政策 人力资源局 省级', 33, -66],
    ['集成电路首轮流片费用资助', '', '集成电路 资金扶持 科技创新局 市级', 29, -71],
    ['商标海外注册费用补贴', '商标,海外', '知识产权 市场监督管理局 市级', 24, -80],
    ['智能制造示范工厂评选办法', '', '制造业 装备制造 工业和信息化局 省级', 0, -95],
  ],
  2: [
    ['云栖谷新材料首批次应用保险补偿申报', '新材料,保险补偿', '制造业 新材料 资金扶持', 93, -2],
    ['绿色工厂创建奖励办法', '绿色制造', '规上企业 节能 绿色发展', 85, -9],
    ['半导体企业流片补贴申请说明', '半导体,流片补贴', '集成电路 资金扶持', 77, -15],
  ],
}

const list = (...items: string[]) => `<ol>${items.map(item => `<li>${item}</li>`).join('')}</ol>`

/**
 * Only the first paragraph depends on the title. Service holds markup without visible text, so a
 * check for an empty string doesn't catch it.
 */
const contentOf = (title: string) => ({
  ContentHTML:
    `<p>各有关单位：</p><p>为做好“${title}”相关工作，现将有关事项通知如下。</p>` +
    '<p>一、总体要求。坚持公开、公平、公正，按照自愿申报、择优支持的原则组织实施，确保资金用在刀刃上。</p>' +
    '<p>二、时间安排。申报系统常年开放，每季度末集中受理一次，逾期提交的材料转入下一批次。</p>' +
    '<p>三、监督管理。获得支持的单位应当专款专用，并按要求报送年度执行情况，接受审计和绩效评价。</p>' +
    '<p>四、其他事项。本通知由发布部门负责解释，园区服务中心提供材料预审和申报辅导。</p>',
  Support: '<p>一次性给予<strong>最高 50 万元</strong>支持，同一事项不重复享受。</p>',
  Conditions: list('在园区内注册并实际经营满一年', '近三年没有严重失信记录', '上年度研发投入占比不低于 3%'),
  Process: list('线上填报并提交材料', '园区初审', '主管部门评审与公示', '资金拨付'),
  Documents: list('申报表（加盖公章）', '营业执照复印件', '上年度审计报告'),
  Service: '<p><br></p>',
})

/**
 * Taken from what seedPolicies returns, so a field added there is in the type at once.
 */
export type StoredPolicy = ReturnType<typeof seedPolicies>['policies'][number]

export function seedPolicies() {
  const { tags, policyClasses } = seedTags()
  // Narrowed before tagOf searches by name, so a tag of some other class with the same name can't
  // be picked.
  const known = tags.filter(({ TagClass }) => policyClasses.some(({ ClassCode }) => ClassCode === TagClass))
  const tagOf = (name: string) => {
    // The first tag of that name wins. A name in BY_PARK that none of the known tags has throws
    // here.
    const { ID, TagName: Name, TagCode: Code } = known.find(({ TagName }) => TagName === name)!
    return { ID, Name, Code }
  }
  // The second row of park 1 has i = 1: its id is 1000 + 8001 + 1 = 9002, it has 157 views and no
  // ExpirationTime. Park 2 starts at 10001. The third row and every third after it have plain text
  // as SourceUrl instead of an address.
  return {
    policies: Object.entries(BY_PARK).flatMap(([park, rows]) =>
      rows.map(([Title, KeyWords, tags, Match, days], i) => ({
        ID: Number(park) * 1000 + 8001 + i,
        ParkID: Number(park),
        Title,
        KeyWords,
        ApplyTags: tags.split(' ').map(tagOf),
        Match,
        PublishTime: moment(days, '09:00'),
        EffectTime: moment(days),
        ExpirationTime: i === 1 ? undefined : moment(days + 365),
        SourceUrl: i % 3 === 2 ? '园区服务中心公告栏' : `https://policy.example.com/${Number(park) * 1000 + 8001 + i}`,
        InputTime: moment(days, '09:00'),
        Views: 120 + i * 37,
        IsValid: true,
        Content: contentOf(Title),
      })),
    ),
  }
}
