/*
 * Flattens nested dictionaries into one list of tags and joins to it the tags that other modules
 * prepare. seedTags() walks the classes in order; each name becomes a record whose id and value
 * are counted from what is already in the list, and children point to their parent by id. The same
 * call returns the classes for persons and for policies, an empty map of chosen tags and one
 * personal record.
 */
import { EVALUATION_TAGS } from './evaluationTags'
import { formTags } from './formTags'
import { MARKET_TAGS } from './marketTags'
import type { Tag } from './records'
import { ROOM_TAGS } from './resources'

/** An entry with the entries below it, or its name alone. */
type Entry = string | [name: string, children: string[]]

/** The dictionaries by class. */
const CLASSES: Record<string, Entry[]> = {
  'MEMBER/MEMBER_ROLE': ['公众会员', '实名认证', '企业认证'],
  'ACCOUNT/guoj': ['中国', '新加坡', '马来西亚', '日本', '韩国', '美国', '加拿大', '英国', '德国', '法国', '澳大利亚'],
  'ACCOUNT/minz': [
    '汉族',
    '壮族',
    '满族',
    '回族',
    '苗族',
    '维吾尔族',
    '土家族',
    '彝族',
    '蒙古族',
    '藏族',
    '布依族',
    '侗族',
  ],
  'ACCOUNT/xuew': ['学士', '硕士', '博士', '无学位'],
  'ACCOUNT/huny': ['未婚', '已婚', '离异', '丧偶'],
  'ACCOUNT/jiax': [
    ['广东省', ['广州市', '深圳市', '珠海市', '佛山市', '惠州市']],
    ['浙江省', ['杭州市', '宁波市', '温州市', '嘉兴市']],
    ['江苏省', ['南京市', '苏州市', '无锡市']],
    ['福建省', ['福州市', '厦门市', '泉州市']],
    '香港特别行政区',
    '澳门特别行政区',
  ],
  'CIRCLE/quanzfl': [
    ['运动', ['跑步', '羽毛球']],
    ['摄影', ['风光', '人像']],
    '阅读',
    '音乐',
    '电影',
    '美食',
    '旅行',
    '绘画',
    '手作',
    '园艺',
    '桌游',
    '科技数码',
    '亲子',
    '宠物',
    '公益',
    '咖啡',
  ],
  'POLICY/zhengzmm': ['中共党员', '共青团员', '民主党派', '群众'],
  'POLICY/xuel': ['博士研究生', '硕士研究生', '本科', '大专', '高中及以下'],
  'POLICY/zhic': ['正高级', '副高级', '中级', '初级', '无职称'],
  'POLICY/zhuanyfx': ['信息技术', '智能制造', '生物医药', '新材料', '金融', '文化创意'],
  'Policy/zhichy': ['数字经济', '装备制造', '海洋经济', '新材料', '集成电路'],
  'Policy/zhengclb': ['资金扶持', '人才政策', '科技创新', '知识产权', '企业上市', '绿色发展'],
  'Policy/fabbm': ['科技创新局', '人力资源局', '工业和信息化局', '市场监督管理局'],
  'Policy/zhengcjb': ['国家级', '省级', '市级', '区级'],
  'Policy/shiydx': [
    '科技企业',
    '中小企业',
    '专精特新',
    '规上企业',
    '制造业',
    '节能',
    '应届毕业生',
    '青年人才',
    '博士后',
  ],
}

/**
 * The class lists, the map and the tags pushed here are new on each call, while the objects from
 * ROOM_TAGS are shared between calls.
 */
export function seedTags() {
  const tags: Tag[] = []
  const add = (TagClass: string, TagName: string, ParentID = 0) => {
    // Read before the push, so the first tag is 6001. Ids run on across the classes: an entry
    // added early shifts all later ones from CLASSES, and more than 800 entries would run into
    // ROOM_TAGS at 6801.
    const ID = 6001 + tags.length
    // Counts from 1 within the class, children included: in ACCOUNT/jiax 广东省 is 1, its five cities
    // are 2 to 6, and 浙江省 is 7. Values in ROOM_TAGS begin with 0 instead, so the two kinds can't
    // be treated alike.
    const TagValue = String(tags.filter(tag => tag.TagClass === TagClass).length + 1)
    tags.push({
      ID,
      TagClass,
      TagName,
      TagValue,
      TagCode: `${TagClass}/${TagValue}`,
      ParentID,
      Layer: ParentID ? 2 : 1,
    })
    return ID
  }
  // Object.entries keeps the order in which these keys are written, which makes the ids the same
  // on each run.
  for (const [tagClass, entries] of Object.entries(CLASSES)) {
    for (const entry of entries) {
      // A bare name is treated as an entry without children, so both forms share the steps below.
      const [name, children] = typeof entry === 'string' ? [entry, []] : entry
      const parent = add(tagClass, name)
      // The parent has to be added first, since its id goes into each child and makes that child
      // Layer 2. Children are plain names, so there is no third layer.
      for (const child of children) add(tagClass, child, parent)
    }
  }
  return {
    tags: [...tags, ...ROOM_TAGS, ...EVALUATION_TAGS, ...MARKET_TAGS, ...formTags()],
    /** The classes by which policies are matched with persons. */
    personClasses: [
      { ClassCode: 'POLICY/zhengzmm', ClassName: '政治面貌' },
      { ClassCode: 'POLICY/xuel', ClassName: '学历', Remarks: '单选' },
      { ClassCode: 'POLICY/zhic', ClassName: '职称' },
      { ClassCode: 'POLICY/zhuanyfx', ClassName: '专业方向' },
    ],
    /** Those that policies themselves carry. Of a class with remarks only one tag can be chosen. */
    policyClasses: [
      { ClassCode: 'Policy/zhichy', ClassName: '支持产业' },
      { ClassCode: 'Policy/zhengclb', ClassName: '政策类别' },
      { ClassCode: 'Policy/fabbm', ClassName: '主管部门' },
      { ClassCode: 'Policy/zhengcjb', ClassName: '政策级别', Remarks: '单选' },
      { ClassCode: 'Policy/shiydx', ClassName: '适用对象' },
    ],
    /** The ids of the tags that each account has chosen, of both kinds. */
    personTags: new Map<number, number[]>(),
    personals: [
      {
        ID: 9701,
        BindTableName: 'SYSAccount',
        BindTableID: '1010',
        Idiograph: '设计师，早起散步，拍湖边的光。',
        Interests: '摄影,插画,徒步',
        Province: '浙江省',
        City: '绍兴市',
      },
    ] as { ID: number; BindTableName: string; BindTableID: string; [field: string]: unknown }[],
  }
}
