/*
 * Defines three forms for announcing a visitor: a plain one, one for the guest and one for the
 * host. They share the steps, the ways and the codes of the common fields, and differ in whose
 * name and phone are filled in from the current user. The company that is visited approves or
 * returns the visit. The returned step is fourth and the cancelled one fifth, hence the changed
 * numbers for CANCEL and RESUBMIT.
 */
import { type Step, type Way, define } from '../definition'
import { MOBILE, chooseCompany } from '../events'
import { type Field, field, group } from '../layout'
import { CANCEL, REASON, RESUBMIT, RETURNED, submit } from '../service'

const VISIT_STEPS: Step[] = [
  { name: '填写预约', status: 0, editable: 'all' },
  { name: '待审核', status: 0, editable: 'again' },
  { name: '已通过', status: 5 },
  RETURNED,
  { name: '已取消', status: -5 },
]

/** The company that is visited decides, not the park. */
const VISIT_WAYS: Way[] = [
  submit(),
  { name: '通过', from: 2, to: 3, trigger: 'WorkOrderFinishTrigger', taker: 'company', more: { ShowType: 1 } },
  {
    name: '退回',
    from: 2,
    to: 4,
    trigger: 'WorkOrderReturnTrigger',
    taker: 'company',
    asks: ['thyy'],
    more: { ShowType: 2 },
  },
  { ...CANCEL, to: 5 },
  { ...RESUBMIT, from: 4 },
]

/**
 * REASON is copied before it becomes required, so the other forms keep it optional. It is hidden
 * in each step but the returned one, which is recognised by identity: a copy of RETURNED in
 * VISIT_STEPS would hide the reason there as well.
 */
const visit = (id: number, visitor: Field[], host: Field[]) =>
  define({
    id,
    name: '访客预约',
    items: [group('访客信息', ...visitor), group('受访信息', ...host), group('', { ...REASON, required: true })],
    steps: VISIT_STEPS.map(step => ({ ...step, hides: step === RETURNED ? [] : [REASON.code] })),
    ways: VISIT_WAYS,
  })

/**
 * Without a third argument the number starts empty, as for a person other than the current user.
 */
const mobile = (code: string, label: string, DefaultValue = '') =>
  field('number', code, label, { required: true, DefaultValue, ValidationRule: [MOBILE] })

/**
 * The three forms place these fields right after the visitor's name and phone.
 */
const WHEN = [
  field('number', 'ptrs', '陪同人数', { required: true }),
  field('date', 'dfrq', '到访日期', { required: true }),
  field('time', 'dfsj', '到访时间', { required: true }),
]
const WHY = field('textarea', 'Description', '来访事由', { required: true })

/** What the plain form of the app sends arrives by these names. */
export const plainVisit = visit(
  111,
  [field('input', 'fkxm', '访客姓名', { required: true }), mobile('fkdh', '访客电话'), ...WHEN, WHY],
  [
    field('input', 'sfqy', '受访企业名称', { required: true }),
    field('input', 'sfz', '受访者姓名', { required: true }),
    mobile('sfzdh', '受访者电话'),
  ],
)

export const visitByGuest = visit(
  112,
  [
    field('input', 'fkxm', '访客姓名', { required: true, DefaultValue: '系统变量.当前用户姓名' }),
    mobile('fkdh', '访客电话', '系统变量.当前用户手机'),
    ...WHEN,
    WHY,
  ],
  [
    field('radio', 'sfqy', '受访企业名', { required: true, TriggerEvent: [chooseCompany] }),
    field('input', 'sfz', '受访者姓名', { required: true }),
    mobile('sfzdh', '受访者电话'),
  ],
)

/**
 * The host fills this in, so their own name and phone are the defaults and no company is asked
 * for.
 */
export const visitByHost = visit(
  113,
  [field('input', 'fkxm', '访客姓名', { required: true }), mobile('fkdh', '访客电话'), ...WHEN, WHY],
  [
    field('input', 'sfz', '受访者姓名', { required: true, DefaultValue: '系统变量.当前用户姓名' }),
    mobile('sfzdh', '受访者电话', '系统变量.当前用户手机'),
  ],
)
