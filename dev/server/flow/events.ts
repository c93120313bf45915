import {
  ActionType,
  type Condition,
  EventType,
  type TriggerEvent,
  type ValidationRule,
} from '../../../src/services/flowForm'

/** Chooses from a dictionary. */
export const chooseTag = (tagClass: string, Multiple?: number): TriggerEvent => {
  return { EventType: EventType.CLICK, ActionType: ActionType.TAG, ActionArgs: tagClass, Multiple }
}

/** Chooses one of the park's companies. */
export const chooseCompany: TriggerEvent = {
  EventType: EventType.CLICK,
  ActionType: ActionType.API,
  ControllerName: 'Customer/Index',
  ActionApi: 'GetSimple',
  ShowField: 'CustomerName',
  BindField: 'ID',
}

/** Chooses among the colleagues of the applicant, or among their departments. */
export const chooseColleague: TriggerEvent = { EventType: EventType.CLICK, ActionType: ActionType.USER }
export const chooseDepartments: TriggerEvent = { EventType: EventType.CLICK, ActionType: ActionType.DEPT, Multiple: 1 }

/** Chooses from a data source, which is offered once the form has loaded. */
export const chooseFrom = (Source: string, ShowField: string, BindField: string): TriggerEvent => {
  return { EventType: EventType.LOAD, ActionType: ActionType.CUSTOM, Source, ShowField, BindField }
}

export const clears = (ActionName: string): TriggerEvent => {
  return { EventType: EventType.CHANGE, ActionType: ActionType.UnitedLevel, ActionName }
}

export const shows = (codes: string[], condition: Condition): TriggerEvent => ({
  EventType: EventType.CHANGE,
  ActionType: ActionType.SWITCH,
  DisplayField: codes.map(ControlCode => ({ ControlCode })),
  Condition: condition,
})

export const takesNumber = (code: string): TriggerEvent => {
  return { EventType: EventType.LOAD, ActionType: ActionType.NUM, ActionArgs: code }
}

/** An amount in words, kept up to date. */
export const inWords = (source: string, target: string): TriggerEvent => ({
  EventType: EventType.LOAD,
  ActionType: ActionType.SCRIPT,
  ActionArgs: `convertCurrency('${source}','${target}')`,
})

export const MOBILE: ValidationRule = {
  RuleName: '手机号码',
  ValidationType: 1,
  ValidationArgs: String.raw`^1[3-9]\d{9}$`,
  ErrorMessage: '{0}格式不正确',
}

export const POSITIVE: ValidationRule = {
  RuleName: '大于零',
  ValidationType: 0,
  ValidationArgs: '>0',
  ErrorMessage: '{0}必须大于0',
}
