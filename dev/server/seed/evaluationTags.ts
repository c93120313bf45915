/*
 * Builds a two-level list of tags for each of two tag classes: a parent for every score, and the
 * phrases for that score below it.
 */
import type { Tag } from './records'

/** What people can say with so many stars, for orders and for work orders. */
const BY_SCORE: Record<number, string[]> = {
  5: ['环境整洁', '设备齐全', '服务热情', '响应及时'],
  4: ['环境不错', '设备好用', '服务周到'],
  3: ['环境一般', '设备陈旧', '指引不清楚'],
  2: ['卫生欠佳', '设备故障', '响应较慢'],
  1: ['无法使用', '态度恶劣', '与描述不符'],
}

export const EVALUATION_TAGS: Tag[] = ['RESOURCE/dingdpj', 'TICKET/pingjbq'].flatMap((TagClass, group) =>
  Object.entries(BY_SCORE).flatMap(([score, names]) => {
    // Ten IDs are kept per score and fifty per class: score 5 of the first class is 6950 with
    // phrases 6951 to 6954, and score 1 of the second class follows at 6960.
    const scoreID = 6900 + group * 50 + Number(score) * 10
    const tag = (ID: number, TagName: string, TagValue: string, ParentID: number, Layer: number): Tag => {
      return { ID, TagClass, TagName, TagValue, TagCode: `${TagClass}/${ID}`, ParentID, Layer }
    }
    return [
      tag(scoreID, `${score}分`, score, 0, 0),
      ...names.map((name, i) => tag(scoreID + i + 1, name, String(i + 1), scoreID, 1)),
    ]
  }),
)
