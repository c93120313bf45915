/*
 * Defines three forms for requesting a service in the park's market and one by which a company
 * applies to offer its own. The three requests go through service with the provider as handler, so
 * the ways of the staff pass to the provider. The enrolment has five steps of its own, with the
 * returned one fourth and the cancelled one fifth. That is why it gives CANCEL and RESUBMIT other
 * numbers than the usual 6 and 5.
 */
import { define } from '../definition'
import { MOBILE, chooseTag } from '../events'
import { field, group } from '../layout'
import { CANCEL, REASON, RESUBMIT, RETURNED, service, submit } from '../service'

/**
 * One object can serve several fields, because field copies what it needs and leaves the options
 * unchanged.
 */
const required = { required: true }

/**
 * The same group stands in all four forms, so a change here reaches each of them.
 */
const contact = group(
  '联系人信息',
  field('input', 'ContactPerson', '联系人', { required: true, DefaultValue: '系统变量.当前用户姓名' }),
  field('number', 'ContactMobile', '联系电话', {
    required: true,
    DefaultValue: '系统变量.当前用户手机',
    ValidationRule: [MOBILE],
  }),
)

const description = field('textarea', 'Description', '需求描述', required)

/** Takes up a name that the link to the form brings along. */
const named = (code: string, label: string, name: string) =>
  field('input', code, label, { computed: true, DefaultValue: `Url参数.${name}` })

/**
 * The service and its category are computed from the link, so the applicant doesn't type them. Of
 * the provider's ways, both returns come first and the others keep their order: at step 2 that is
 * 退回, 受理, 取消申请.
 */
export const product = service({
  id: 108,
  name: '服务产品',
  handler: 'provider',
  items: [
    group(
      '服务信息',
      named('sscp', '服务产品', 'SSCP'),
      named('fwlb', '服务类别', 'FWLB'),
      field('date', 'qwrq', '服务日期'),
      description,
    ),
    contact,
    field('file', 'fj', '附件'),
  ],
})

export const institutionService = service({
  id: 131,
  name: '服务申请',
  handler: 'provider',
  items: [
    group('服务信息', named('ssjg', '服务机构', 'SSJG'), named('fwlb', '服务类别', 'FWLB'), description),
    contact,
  ],
})

/** What the app's own short form sends; nobody opens this one. */
export const plainInstitutionService = service({
  id: 132,
  name: '机构服务',
  handler: 'provider',
  items: [group('服务信息', field('input', 'fwlx', '服务类型', required), description), contact],
})

/** A company applies to offer its services in the park. */
export const enrolment = define({
  id: 133,
  name: '服务机构入驻',
  notes: [REASON],
  items: [
    group(
      '机构信息',
      field('input', 'gsmc', '公司名称', { required: true, DefaultValue: 'Url参数.GSMC' }),
      field('checkbox', 'fwlb', '服务类别', { required: true, TriggerEvent: [chooseTag('CATALOGUE/fuwlx', 1)] }),
      field('textarea', 'gsjj', '公司介绍', required),
      field('input', 'gsdz', '公司地址', required),
      field('input', 'gswz', '公司网站'),
      field('input', 'sqly', '申请来源', { hidden: true, DefaultValue: 'Url参数.SQLY' }),
    ),
    contact,
  ],
  steps: [
    { name: '填写申请', status: 0, editable: 'all' },
    { name: '审批处理', status: 0, editable: 'again' },
    { name: '已完成', status: 5 },
    RETURNED,
    { name: '已取消', status: -5 },
  ],
  ways: [
    submit(),
    { name: '通过', from: 2, to: 3, trigger: 'WorkOrderFinishTrigger', taker: 'staff' },
    { name: '退回', from: 2, to: 4, trigger: 'WorkOrderReturnTrigger', taker: 'staff' },
    { ...CANCEL, to: 5 },
    { ...CANCEL, from: 4, to: 5 },
    { ...RESUBMIT, from: 4 },
  ],
})
