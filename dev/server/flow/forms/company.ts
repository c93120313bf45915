import { ActionType, EnumConditionOperation, EventType, OperationType } from '../../../../src/services/flowForm'
import type { RouteCondition } from '../conditions'
import { field, group, table } from '../layout'
import { service } from '../service'

/** Larger foundations are looked at by those who look after investors. */
const LARGE = '500000'

const total = (Operation: EnumConditionOperation): RouteCondition => ({
  ParameterID: 'czze',
  ParameterText: '出资总额',
  Operation,
  OperationType: OperationType.Value,
  ValueText: LARGE,
})

const inWords = (source: string, target: string) => ({
  EventType: EventType.LOAD,
  ActionType: ActionType.SCRIPT,
  ActionArgs: `convertCurrency('${source}','${target}')`,
})

export const partnership = service({
  id: 103,
  name: '企业开办',
  items: [
    group(
      '企业信息',
      field('input', 'qymc', '企业名称', { required: true, Placeholder: '请输入拟定名称' }),
      field('input', 'lxr', '联系人', { required: true, DefaultValue: '系统变量.当前用户姓名' }),
      field('input', 'lxdh', '联系电话', {
        required: true,
        DefaultValue: '系统变量.当前用户手机',
        ValidationRule: [
          {
            RuleName: '手机号码',
            ValidationType: 1,
            ValidationArgs: String.raw`^1\d{10}$`,
            ErrorMessage: '{0}格式不正确',
          },
        ],
      }),
    ),
    table(
      'hhr',
      '合伙人信息',
      field('input', 'xm', '合伙人', { required: true }),
      field('number', 'fs', '份数', { required: true, links: { multiplyto: 'je' } }),
      field('number', 'mfje', '每份金额', { required: true, links: { multiplyto: 'je' } }),
      field('number', 'je', '出资额', { computed: true, links: { columnto: 'czze' } }),
    ),
    group(
      '',
      field('number', 'czze', '出资总额', { computed: true }),
      field('input', 'czdx', '大写金额', { computed: true, TriggerEvent: [inWords('czze', 'czdx')] }),
    ),
    field('file', 'sqcl', '申请材料', { required: true }),
    field('file', 'bccl', '补充材料'),
    field('picture', 'csjy', '经营场所照片'),
  ],
  submits: [
    { when: total(EnumConditionOperation.LessThan) },
    { to: 3, when: total(EnumConditionOperation.GreaterThanOrEqual) },
  ],
})
