/*
 * Builds the application for leave, which shows the remaining days and hours, takes the periods of
 * leave as rows of a table and names a colleague who stands in. The balances are computed fields
 * with fixed defaults, and the length of each row carries rules that refer to checks by name.
 */
import { chooseColleague, chooseDepartments, chooseTag } from '../events'
import { field, group, table } from '../layout'
import { service } from '../service'

/**
 * The name serves both as RuleName and as ValidationArgs, where the rule for required fields has a
 * pattern instead. controlOf keeps the rules in the order listed, behind the one for an empty
 * field.
 */
const check = (name: string, ErrorMessage: string) => {
  return { RuleName: name, ValidationType: 3, ValidationArgs: name, ErrorMessage }
}

/** The codes of these fields are those that the named checks look for. */
export const leave = service({
  id: 110,
  name: '请假申请',
  isRated: false,
  items: [
    group(
      '剩余假期',
      field('number', 'txtRemindAnnuals', '剩余年假', { computed: true, DefaultValue: '5' }),
      field('number', 'txtRemindLieu', '剩余调休', { computed: true, DefaultValue: '12' }),
      field('input', 'txtLieuUseUnit', '调休单位', { computed: true, DefaultValue: '小时' }),
    ),
    table(
      'qj',
      '请假明细',
      field('radio', 'qjlx', '请假类型', { required: true, TriggerEvent: [chooseTag('FLOW/qingjlx')] }),
      field('datetime', 'kssj', '开始时间', { required: true }),
      field('number', 'txtsc', '时长', {
        required: true,
        ValidationRule: [
          check('validPositive', '请假时长必须大于0'),
          check('validNum', '请假时长必须是0.5的倍数'),
          check('validTxNum', '调休以小时为单位，请填写整数'),
          check('validNx', '年假余额不足'),
          check('validTx', '调休余额不足'),
        ],
      }),
      field('input', 'sctitle', '单位', { computed: true, DefaultValue: '天' }),
    ),
    group(
      '工作交接',
      field('input', 'dlr', '工作代理人', { required: true, Placeholder: '请选择', TriggerEvent: [chooseColleague] }),
      field('input', 'zhbm', '知会部门', { Placeholder: '请选择', TriggerEvent: [chooseDepartments] }),
    ),
    group('', field('textarea', 'qjsy', '请假事由', { required: true })),
    field('picture', 'zm', '证明材料'),
  ],
})
