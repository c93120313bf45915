/*
 * Defines the forms by which a partnership and a company with shareholders are set up. Both begin
 * with the applicant's details and offer the same templates, and in both the amounts pass through
 * links from the rows of a table to a total, which is then put in words. The partnership is built
 * with define, because its total decides whether an application goes to the usual first step of
 * the staff or to a step for review. The general company takes its steps and ways from service and
 * has no such split.
 */
import { EnumConditionOperation, EventType, ActionType, OperationType } from '../../../../src/services/flowForm'
import type { RouteCondition } from '../conditions'
import { define } from '../definition'
import { MOBILE, POSITIVE, chooseTag, inWords } from '../events'
import { type Field, field, group, table } from '../layout'
import { CANCEL, REASON, RESUBMIT, SERVICE_STEPS, SERVICE_WAYS, service, submit } from '../service'

const PHONE = { required: true, DefaultValue: '系统变量.当前用户手机', ValidationRule: [MOBILE] }

/**
 * The further fields go between the company's name and the contact, in the order given. The
 * partnership passes none, the general company three.
 */
const applicant = (...more: Field[]) =>
  group(
    '企业信息',
    field('input', 'qymc', '企业名称', { required: true, Placeholder: '请输入拟定名称' }),
    ...more,
    field('input', 'lxr', '联系人', { required: true, DefaultValue: '系统变量.当前用户姓名' }),
    field('number', 'lxdh', '联系电话', PHONE),
  )

/**
 * The condition refers to the field by code and label, so both must follow if czze changes in
 * partnership. The limit stands here once for both comparisons, which keeps the two ways from
 * overlapping or leaving a gap.
 */
const total = (Operation: EnumConditionOperation): RouteCondition => ({
  ParameterID: 'czze',
  ParameterText: '出资总额',
  Operation,
  OperationType: OperationType.Value,
  ValueText: '500000',
})

/**
 * A total of 499999 is small, 500000 is already large. With 10 shares of 60000 each, je and czze
 * come to 600000, so submitting leads to step 7 and not to step 2.
 */
const isSmall = total(EnumConditionOperation.LessThan)
const isLarge = total(EnumConditionOperation.GreaterThanOrEqual)

/** What the park offers to fill in; it belongs to no application. */
const TEMPLATES = field('file', 'clmb', '材料模板', {
  ControlType: 'MainFileControl',
  DefaultHidValue: JSON.stringify({ tableName: 'KXFlow', tableId: 104, customType: 0 }),
})

/**
 * Ways number the steps from 1, and the review step is appended behind the six usual ones, so this
 * is 7. Putting a step in before it would also shift the numbers that the usual ways rely on.
 */
const REVIEW = SERVICE_STEPS.length + 1

/** Two ways lead on from the form, both with one name: large foundations go to those who look after investors. */
export const partnership = define({
  id: 103,
  name: '企业开办',
  isRated: true,
  notes: [REASON],
  items: [
    applicant(),
    table(
      'hhr',
      '合伙人信息',
      field('input', 'xm', '合伙人', { required: true }),
      field('number', 'fs', '份数', { required: true, ValidationRule: [POSITIVE], links: { multiplyto: 'je' } }),
      field('number', 'mfje', '每份金额', { required: true, ValidationRule: [POSITIVE], links: { multiplyto: 'je' } }),
      field('number', 'je', '出资额', { computed: true, links: { columnto: 'czze' } }),
    ),
    group(
      '',
      field('number', 'czze', '出资总额', { computed: true }),
      field('input', 'czdx', '大写金额', { computed: true, TriggerEvent: [inWords('czze', 'czdx')] }),
    ),
    field('file', 'sqcl', '申请材料', { required: true, Tooltip: '请上传合伙协议和全体合伙人的身份证明' }),
    field('file', 'bccl', '补充材料'),
    field('picture', 'csjy', '经营场所照片'),
    TEMPLATES,
  ],
  steps: [...SERVICE_STEPS, { name: '待复核', status: 0, editable: 'again' }],
  ways: [
    submit({ when: isSmall }),
    submit({ to: REVIEW, when: isLarge }),
    ...SERVICE_WAYS.filter(way => way !== RESUBMIT),
    { ...RESUBMIT, when: isSmall },
    { ...RESUBMIT, to: REVIEW, when: isLarge },
    { name: '复核通过', from: REVIEW, to: 3, trigger: 'WorkOrderAcceptTrigger', taker: 'staff' },
    { name: '退回', from: REVIEW, to: 5, trigger: 'WorkOrderReturnTrigger', taker: 'staff' },
    { ...CANCEL, from: REVIEW },
  ],
})

/** The words of an amount, in the same row. */
const rowInWords = { EventType: EventType.LOAD, ActionType: ActionType.SCRIPT, ActionArgs: 'rowConvertMoney()' }

/**
 * A row with 300000 in hbcz and 200000 in swcz gives 500000 in rjcz, which counts towards gdhj.
 * With a reserve of 100000 in ygcg, zczb becomes 600000. The links name their targets by code, so
 * a renamed field must be renamed there too.
 */
export const generalCompany = service({
  id: 104,
  name: '企业开办',
  items: [
    applicant(
      field('radio', 'gslx', '公司类型', {
        required: true,
        TriggerEvent: [chooseTag('FLOW/gongslx')],
        links: { valueto: 'gslxbm' },
      }),
      field('input', 'gslxbm', '公司类型编码', { hidden: true }),
      field('date', 'nclsj', '成立月份', { required: true, DefaultHidValue: 'month' }),
    ),
    table(
      'gd',
      '股东信息',
      field('input', 'gdxm', '股东', { required: true }),
      field('number', 'hbcz', '货币出资', { required: true, links: { rowto: 'rjcz' } }),
      field('number', 'swcz', '实物出资', { links: { rowto: 'rjcz' } }),
      field('number', 'rjcz', '认缴出资额', {
        computed: true,
        TriggerEvent: [rowInWords],
        links: { columnto: 'gdhj' },
      }),
      field('input', 'jedx', '大写金额', { computed: true }),
    ),
    group(
      '',
      field('number', 'gdhj', '出资合计', { computed: true, links: { totalto: 'zczb' } }),
      field('number', 'ygcg', '持股预留', { links: { totalto: 'zczb' } }),
      field('number', 'zczb', '注册资本', { computed: true }),
      field('input', 'zcdx', '资本大写', { computed: true, TriggerEvent: [inWords('zczb', 'zcdx')] }),
    ),
    group('', field('textarea', 'jyfw', '经营范围', { required: true, Placeholder: '请按国民经济行业分类填写' })),
    TEMPLATES,
    field('file', 'sqcl', '申请材料', { required: true }),
  ],
})
