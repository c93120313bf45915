import dayjs from 'dayjs'
import type { StateVariable } from '../../../src/services/flowForm'
import type { Context } from '../core/route'
import type { StoredState } from '../seed/flowStates'
import { flowOf } from './applications'

/** What forms can refer to: the person, the day, and each field by its name. The company is the client's to fill in. */
export function variablesOf({ account }: Context<unknown>, state: StoredState): StateVariable[] {
  const system = {
    当前用户ID: String(account?.ID ?? ''),
    当前用户姓名: account?.RealName ?? '',
    当前用户手机: account?.Mobile ?? '',
    当前用户邮箱: account?.Email ?? '',
    当前公司名称: '',
    当前公司ID: '',
    当前日期: dayjs().format('YYYY-MM-DD'),
  }
  return [
    ...Object.entries(system).map(([name, Value]) => ({ Text: `系统变量.${name}`, Value })),
    ...flowOf(state).Form.Controls.map(({ ControlCode, ControlName }) => {
      return { Text: `单元格.${ControlName}`, Value: '', HidValue: '', ControlCode, ControlName }
    }),
  ]
}
