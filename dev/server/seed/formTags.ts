/** The dictionaries from which people choose in forms: names, or names with those below them. */
const CLASSES: Record<string, string | Record<string, string>> = {
  'FLOW/gongslx': '有限责任公司 股份有限公司 个人独资企业',
  'FLOW/wentlx': '功能异常 使用建议 功能需求 系统闪退',
  'FLOW/manyd': '满意 一般 不满意',
  'FLOW/gaijfx': '环境卫生 物业响应 停车管理 餐饮配套 企业服务',
  'FLOW/shif': '需要 不需要',
  'FLOW/qingjlx': '年假 调休 事假 病假',
  'SERVICE/touslx': '环境卫生 噪音扰民 停车秩序 服务态度 收费问题',
  'SERVICE/xuqlx': '融资需求 招聘需求 场地需求 技术合作 市场推广',
  'SERVICE/baoxwp': {
    空调: '出风口持续滴水 有异响 不制冷 温控面板失灵',
    水电: '水龙头漏水 照明灯不亮 插座没电 下水道堵塞',
    门窗: '玻璃门下沉 门锁打不开 窗户关不严',
    网络: '没有网络 网速很慢',
    电梯: '按键失灵 停止运行',
  },
  'service/wentlb': '企业入驻 停车出行 物业服务 生活配套',
  'Project/IndustryCategory': '人工智能 生物医药 新材料 海洋装备 集成电路 数字文创 新能源 专业服务',
  'Project/OperationState': '筹备中 已运营 已盈利',
  'Contact/ContactType': '董事长 总经理 技术负责人 财务负责人',
  'Project/touzzt': '机构 个人',
  'SYS/Area': {
    广东省: '深圳市 广州市 珠海市 东莞市',
    浙江省: '杭州市 宁波市',
    江苏省: '南京市 苏州市',
    香港特别行政区: '',
  },
}

const FIRST = 5001

/**
 * Numbers the tags afresh on each call, so the IDs are the same every time. They run on through
 * all classes in the order of the table, so an added name shifts those after it.
 */
export function formTags() {
  let last = FIRST
  const tag = (TagClass: string, TagName: string, place: number, ParentID = 0) => {
    const TagValue = String(place + 1)
    const TagCode = `${TagClass}/${last}`
    // The code above is built before last goes up, so it ends in the tag's own ID.
    return { ID: last++, TagClass, TagName, TagValue, TagCode, ParentID, Layer: ParentID ? 1 : 0 }
  }
  // An empty text splits into one empty name, which the filter drops.
  const split = (names: string) => names.split(' ').filter(Boolean)
  return Object.entries(CLASSES).flatMap(([tagClass, names]) => {
    if (typeof names === 'string') return split(names).map((name, i) => tag(tagClass, name, i))
    return Object.entries(names).flatMap(([name, children], i) => {
      // The parent is made first because its children need its ID: 空调 gets 5032, its four faults
      // 5033 to 5036, and 水电 5037. Values restart at 1 under each parent.
      const parent = tag(tagClass, name, i)
      return [parent, ...split(children).map((child, j) => tag(tagClass, child, j, parent.ID))]
    })
  })
}
