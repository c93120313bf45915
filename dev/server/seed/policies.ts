import { moment } from './dates'

/** The tags are split by blanks; the figure says in percent how well the policy fits a person without a company. */
type Row = [title: string, keywords: string, tags: string, match: number, days: number]

const BY_PARK: Record<number, Row[]> = {
  1: [
    ['2026年度高新技术企业认定奖励申报通知', '高新技术,研发补助', '科技企业', 96, -3],
    ['关于组织申报中小企业数字化转型服务券的通知', '数字化转型,服务券', '中小企业', 88, -6],
    ['青屿湾人才安居补贴实施细则', '人才,安居补贴', '应届毕业生 青年人才 博士后', 81, -12],
    ['海洋装备产业链协同创新项目申报指南（第二批）', '', '装备制造 海洋经济 专精特新', 74, -20],
    ['企业上市培育扶持办法', '上市培育', '规上企业', 63, -34],
  ],
  2: [
    ['云栖谷新材料首批次应用保险补偿申报', '新材料,保险补偿', '制造业', 93, -2],
    ['绿色工厂创建奖励办法', '绿色制造', '规上企业 节能', 85, -9],
    ['半导体企业流片补贴申请说明', '半导体,流片补贴', '集成电路', 77, -15],
  ],
}

export function seedPolicies() {
  let tagID = 8100
  return {
    policies: Object.entries(BY_PARK).flatMap(([park, rows]) =>
      rows.map(([Title, KeyWords, tags, Match, days], i) => ({
        ID: Number(park) * 1000 + 8001 + i,
        ParkID: Number(park),
        Title,
        KeyWords,
        ApplyTags: tags.split(' ').map(Name => ({ ID: ++tagID, Name })),
        Match,
        PublishTime: moment(days, '09:00'),
        EffectTime: moment(days),
        ExpirationTime: moment(days + 365),
        InputTime: moment(days, '09:00'),
        Views: 120 + i * 37,
        IsValid: true,
      })),
    ),
  }
}
