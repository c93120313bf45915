import { moment } from './dates'
import type { StoredFollow } from './records'

/** One of each kind. The name of the room holds a comma, which also splits the parts of its value. */
const KEPT: [table: string, id: number, title: string, value?: string][] = [
  ['STDArticle', 501, '青屿湾获评省级智慧园区示范单位'],
  ['KXResource', 3, '远山培训教室（含录播,同声传译）', '远山培训教室（含录播,同声传译）,703,3'],
  ['STDActivity', 1, '青屿湾冬季产业沙龙：AI 如何走进车间'],
  ['KXPolicy', 9001, '高新技术企业认定奖励办法'],
  ['KXInstitution', 701, '青屿澄衡数字科技（集团）股份有限公司'],
  ['KXServiceProduct', 801, '知识产权托管服务'],
  ['STDTopic', 901, '食堂新开的面档值得一试'],
]

/** What the first person has kept. */
export const seedFavorites = (): StoredFollow[] =>
  KEPT.map(([BindTableName, id, Title, BindTableValue = Title], i) => ({
    ID: 33_001 + i,
    BindTableName,
    BindTableID: String(id),
    FollowType: 1,
    InputerID: 1001,
    InputTime: moment(-i, '12:30'),
    Title,
    BindTableValue,
  }))
