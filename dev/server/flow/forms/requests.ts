/*
 * Defines six plain requests to the park and one report that companies fill in. The requests
 * differ in a few fields of their own and in the label of the description, while the contact and
 * the steps are the same. The report is built with define instead: it has two steps and a single
 * way between them, so nobody accepts or returns it.
 */
import { define } from '../definition'
import { MOBILE } from '../events'
import { type Field, field, group, templateOf } from '../layout'
import { service } from '../service'

/**
 * One group for all six requests. The defaults come from the current user, and only the name and
 * the phone number are required.
 */
const CONTACT = group(
  '联系人信息',
  field('input', 'ContactPerson', '姓名', { required: true, DefaultValue: '系统变量.当前用户姓名' }),
  field('number', 'ContactMobile', '手机号码', {
    required: true,
    DefaultValue: '系统变量.当前用户手机',
    ValidationRule: [MOBILE],
  }),
  field('input', 'ContactEmail', '邮箱', { DefaultValue: '系统变量.当前用户邮箱' }),
  field('input', 'CustomerName', '公司名称', { DefaultValue: '系统变量.当前公司名称' }),
)

/** Their layout is an older one, which stands where phones once looked for it. */
function request(id: number, name: string, description: string, ...fields: Field[]) {
  // The same list goes to service and to templateOf, so the ids in the markup match the codes of
  // the controls.
  const items = [
    group('基本信息', ...fields, field('textarea', 'Description', description, { required: true })),
    CONTACT,
  ]
  // Template is emptied and the markup goes into FormMobileHtml.
  return service({ id, name, items, more: { Template: '', FormMobileHtml: templateOf(items) } })
}

const required = { required: true }

/**
 * The third argument is just a label. The code stays Description in each request, whatever the
 * label says.
 */
export const complaint = request(115, '物业投诉', '投诉描述', field('input', 'tslx', '投诉类型', required))
export const demand = request(116, '需求提报', '需求描述', field('input', 'xqlx', '需求类型', required))
/**
 * Without fields of its own the first group holds the description alone.
 */
export const viewing = request(118, '预约看房', '看房需求')
export const question = request(119, '园区咨询', '咨询描述', field('input', 'bt', '标题', required))
export const policyQuestion = request(120, '政策咨询', '咨询描述', field('input', 'bt', '标题', required))

export const parking = request(
  117,
  '停车位申请',
  '申请描述',
  field('date', 'ksrq', '开始使用时间', required),
  field('date', 'jsrq', '结束使用时间', required),
)

/** The park asks for it; the company only fills it in. */
export const report = define({
  id: 107,
  name: '信息填报',
  items: [
    group('填报信息', field('input', 'ny', '年月', { computed: true })),
    group(
      '经营情况',
      field('number', 'yysr', '营业收入（万元）', required),
      field('number', 'nse', '纳税额（万元）', required),
      field('number', 'yftr', '研发投入（万元）', required),
      field('number', 'cyrs', '从业人数', required),
      field('textarea', 'bz', '备注'),
    ),
  ],
  steps: [
    { name: '待填报', status: 0, editable: 'all' },
    { name: '已完成', status: 5, editable: 'again' },
  ],
  ways: [{ name: '提交', from: 1, to: 2, trigger: 'WorkOrderSubmitTrigger' }],
})
