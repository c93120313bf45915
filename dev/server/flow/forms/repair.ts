/*
 * Defines the report of something broken, from filling it in through repair to the applicant's
 * answer whether it helped. The usual path runs through steps 1, 2, 3, 5 and 6, with a detour over
 * 4 and 12 when the cost must be agreed first. If the repair didn't help, steps 9, 10 and 11
 * follow. Ways refer to steps by their position from 1, and as several steps share a name, only
 * the number tells them apart.
 */
import { type Step, type Way, define } from '../definition'
import { field, group } from '../layout'
import { CANCEL, REASON, RESUBMIT, RETURNED, submit } from '../service'

/**
 * Codes of the fields in which the applicant says what is still wrong. notHelped asks for them,
 * and the steps before that answer hide them.
 */
const FEEDBACK = ['wxhyy', 'xczp']
/**
 * Steps 1 to 8 hide the time of the visit as well. Step 12 hides just the feedback, because smsj
 * is filled in there.
 */
const hides = ['smsj', ...FEEDBACK]

/** After a repair that didn't help the same steps come again, and what the applicant has said of it is shown. */
const STEPS: Step[] = [
  { name: '填写报修', status: 0, editable: 'all', hides },
  { name: '待受理', status: 0, editable: 'again', hides },
  { name: '维修中', status: 1, hides },
  { name: '报价待确认', status: 1, hides },
  { name: '待确认', status: 1, hides },
  { name: '已完成', status: 5, hides },
  { ...RETURNED, hides },
  { name: '已取消', status: -5, hides },
  { name: '返修中', status: 1 },
  { name: '待确认', status: 1 },
  { name: '已完成', status: 5 },
  { name: '维修中', status: 1, editable: ['smsj'], hides: FEEDBACK },
]

/**
 * Used from 3 and 12 towards 5 in the first round, and from 9 towards 10 once the repair is being
 * redone.
 */
const complete = (from: number, to: number): Way => {
  return { name: '维修完成', from, to, trigger: 'WorkOrderRepairCompleteTrigger', taker: 'staff' }
}
/** For those who don't answer whether it helped. */
const finish = (from: number): Way => {
  return { name: '办结', from, to: 6, trigger: 'WorkOrderFinishTrigger', taker: 'staff' }
}
/**
 * The target depends on the round: 5 leads to 6, where the feedback stays hidden, and 10 leads to
 * 11, where it is shown.
 */
const helped = (from: number, to: number): Way => {
  return { name: '已修好', from, to, trigger: 'WorkOrderRepairSuccessTrigger', more: { ShowType: 1 } }
}
/**
 * The target is 9 from either round, so 9 and 10 can repeat until the applicant says that it
 * helped.
 */
const notHelped = (from: number): Way => {
  const more = { ShowType: 2 }
  return { name: '未修好', from, to: 9, trigger: 'WorkOrderRepairFailTrigger', asks: FEEDBACK, more }
}

export const repair = define({
  id: 114,
  name: '物业报修',
  isRated: true,
  notes: [REASON],
  items: [
    group(
      '基本信息',
      field('input', 'bxlx', '报修类型', { required: true }),
      field('input', 'bxwp', '报修物品', { required: true }),
      field('input', 'bxdz', '报修地址', { required: true }),
      field('textarea', 'Description', '问题描述'),
    ),
    group('上门维修', field('datetime', 'smsj', '上门时间', { required: true })),
    group('维修反馈', field('textarea', 'wxhyy', '未修好原因', { required: true })),
    field('picture', 'xczp', '现场照片'),
  ],
  steps: STEPS,
  ways: [
    submit(),
    { name: '受理', from: 2, to: 3, trigger: 'WorkOrderAcceptTrigger', taker: 'staff' },
    { name: '退回', from: 2, to: 7, trigger: 'WorkOrderReturnTrigger', taker: 'staff' },
    { ...CANCEL, to: 8 },
    {
      name: '补充信息',
      from: 2,
      to: 2,
      trigger: 'WorkOrderRepairContinueTrigger',
      asks: ['bxwp', 'bxdz'],
      more: { ShowType: 3 },
    },
    { name: '费用评估', from: 3, to: 4, trigger: 'WorkOrderRepairAssessmentTrigger', taker: 'staff' },
    { name: '取消维修', from: 4, to: 8, trigger: 'WorkOrderRepairCancelTrigger', more: { ShowType: 1 } },
    // Its node asks for something, so it opens a dialog although it names no way of asking.
    { name: '继续维修', from: 4, to: 12, trigger: 'WorkOrderRepairContinueTrigger' },
    complete(3, 5),
    complete(12, 5),
    finish(3),
    finish(5),
    notHelped(5),
    helped(5, 6),
    complete(9, 10),
    notHelped(10),
    helped(10, 11),
    { ...RESUBMIT, from: 7 },
  ],
})
