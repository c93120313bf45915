/*
 * Builds a questionnaire through service, so it goes through the usual steps. The answer to myd
 * governs bmyyy and jt through an event with a condition, while hfdh names in its own links the
 * question and the answer it waits for.
 */
import { EnumConditionOperation, OperationType } from '../../../../src/services/flowForm'
import { MOBILE, chooseTag, shows } from '../events'
import { field } from '../layout'
import { service } from '../service'

/**
 * ValueText must read exactly like the answer offered for myd, or the condition never holds and
 * bmyyy and jt are not asked for.
 */
const isDissatisfied = {
  ParameterID: 'myd',
  ParameterText: '满意度',
  Operation: EnumConditionOperation.Equal,
  OperationType: OperationType.Value,
  ValueText: '不满意',
}

/** A questionnaire. Three questions depend on earlier answers, each in one of the two ways that there are. */
export const feedback = service({
  id: 102,
  name: '意见反馈',
  isRated: false,
  more: { DisplayMode: 1 },
  items: [
    field('radio', 'Subject', '您想反馈哪类问题？', { required: true, TriggerEvent: [chooseTag('FLOW/wentlx')] }),
    field('radio', 'myd', '您对园区的服务满意吗？', {
      required: true,
      TriggerEvent: [chooseTag('FLOW/manyd'), shows(['bmyyy', 'jt'], isDissatisfied)],
    }),
    field('textarea', 'bmyyy', '哪里让您不满意？', { required: true, Placeholder: '请告诉我们具体情况' }),
    field('checkbox', 'gjfx', '您希望我们改进哪些方面？', { TriggerEvent: [chooseTag('FLOW/gaijfx', 1)] }),
    field('textarea', 'Description', '详细描述', { Placeholder: '请描述问题或建议' }),
    field('radio', 'hf', '需要我们回访吗？', { required: true, TriggerEvent: [chooseTag('FLOW/shif')] }),
    field('number', 'hfdh', '回访电话', {
      required: true,
      ValidationRule: [MOBILE],
      links: { showid: 'hf', showvalue: '需要' },
    }),
    field('picture', 'jt', '相关图片'),
  ],
})
