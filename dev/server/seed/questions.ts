/** By type, as in the dictionary "service/wentlb". */
const QUESTIONS: [type: string, question: string, answer: string][] = [
  ['1', '公司新入驻，如何办理员工门禁？', '请企业管理员在“员工管理”中审核员工，审核通过后门禁权限自动开通。'],
  [
    '1',
    '园区有没有可以办理工商注册的窗口？',
    '可以在 App 首页点击“企业开办”在线提交材料，也可以到 A 座一楼企业服务中心现场办理。',
  ],
  ['3', '会议室预订后可以取消吗？', '使用开始前均可取消，已支付的费用将在 3 个工作日内原路退回。'],
  [
    '3',
    '报修后多久会有师傅上门？',
    '工作时间 30 分钟内响应，水、电等紧急情况请直接拨打 <a href="tel:075500001100">0755-00001100</a>。',
  ],
  ['4', '餐厅的营业时间是几点？', '早餐 7:30–9:00，午餐 11:30–13:30，晚餐 17:30–19:00，周末只供应午餐。'],
  ['4', '健身房怎么收费？', '园区企业员工凭工牌免费使用，建议错峰前往。'],
]

const GARAGES = ['A座地下车库', 'B座地下车库', 'C座地下车库', 'D座地面停车场', '二期地下车库', '访客停车场']

/** Enough of one type, and with one word, that they fill more than a page. */
const PARKING = GARAGES.flatMap((place): typeof QUESTIONS => [
  ['2', `${place}的停车月卡怎么办理？`, `请在 App 中提交“停车位申请”，审核通过后凭车牌进出${place}。`],
  ['2', `${place}停车怎么收费？`, '前 30 分钟免费，之后每小时 5 元，每天最高 40 元。'],
])

/**
 * Parking entries go in after the third question, and ids follow the merged order: 8201 to 8203,
 * then 8204 to 8215 for six garages with two questions each, then 8216 to 8218. Another garage
 * shifts the ids after it.
 */
export const seedQuestions = () => ({
  questions: [...QUESTIONS.slice(0, 3), ...PARKING, ...QUESTIONS.slice(3)].map(
    ([questionTypeValue, Question, Answer], i) => {
      // The answer goes into the markup unescaped, which keeps the phone link working; a literal
      // angle bracket has to be escaped in the table.
      return { ID: 8201 + i, ParkID: 1, IsValid: true, questionTypeValue, Question, Answer: `<p>${Answer}</p>` }
    },
  ),
})
