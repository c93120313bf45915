/** How the values of a control are compared. Some servers send it as a text. */
export enum EnumFlowDataTypes {
  String = 0,
  Number = 1,
  Date = 2,
  File = 3,
  Time = 4,
  Picture = 5,
}

/** What a control does on an event. */
export enum ActionType {
  /** Both choose from the tags of a class. */
  DICTIONARY = 0,
  TAG = 1,
  /** Sets the kind of a date field. */
  TIME = 2,
  /** Takes a serial number. */
  NUM = 3,
  SCRIPT = 4,
  USER = 5,
  DEPT = 6,
  /** Chooses from what an action of the server gives. */
  API = 7,
  /** Chooses from what a data source gives. */
  CUSTOM = 8,
  /** Clears another control. */
  UnitedLevel = 9,
  /** Shows other controls while its condition holds. */
  SWITCH = 10,
}

export enum EventType {
  CLICK = 0,
  FOCUS = 1,
  BLUR = 2,
  INPUT = 3,
  LOAD = 4,
  CHANGE = 5,
}

export enum CommandType {
  Storage = 0,
  Sql = 1,
  Api = 2,
}

/** Where the value of a parameter comes from. */
export enum VariableTag {
  System = 0,
  Table = 1,
  Url = 2,
  Const = 3,
}

/** What a condition compares with. */
export enum OperationType {
  Value = 1,
  Field = 2,
  Variable = 3,
  DataSource = 4,
}

export enum EnumConditionOperation {
  GreaterThan = 0,
  GreaterThanOrEqual = 1,
  Equal = 2,
  LessThan = 3,
  LessThanOrEqual = 4,
  NotEqual = 5,
  Contains = 6,
  NotContains = 7,
}

export enum EnumFlowLogicals {
  And = 0,
  Or = 1,
}

/** What one control of a form may do. */
export interface ControlPermission {
  ControlCode: string
  IsVisible?: boolean
  IsEditable?: boolean
}

/** A named value that forms refer to. */
export interface StateVariable {
  Text: string
  Value?: string
  HidValue?: string
  /** Of a value that mirrors a control. */
  ControlCode?: string
  ControlName?: string
}

export interface Condition {
  /** `ControlCode` and name of the control that is tested. */
  ParameterID: string
  ParameterText?: string
  Operation: EnumConditionOperation
  OperationType?: OperationType
  /** A text, another control, or the name of a variable or data source, by `OperationType`. */
  ValueText?: string | { ControlCode: string; ControlName?: string }
  /** The field of a data source's first record. */
  BindField?: string
  /** How a nested condition joins the result so far. */
  Logical?: EnumFlowLogicals
  Conditions?: Condition[]
}

export interface TriggerEvent {
  EventType: EventType
  ActionType: ActionType
  /** By action: a serial number's code, a tag class, a script, or JSON of request parameters. */
  ActionArgs?: string
  ControllerName?: string
  ActionApi?: string
  /** `ControlName` of the control that `UnitedLevel` clears. */
  ActionName?: string
  /** `Name` of a data source. */
  Source?: string
  /** The fields of a record that give an option's label and id. */
  ShowField?: string
  BindField?: string
  /** JSON of a list: what is chosen from the start. */
  SelectedValue?: string
  /** 1 allows several choices. */
  Multiple?: number
  /** The controls that depend on `Condition`. */
  DisplayField?: { ControlCode: string }[]
  Condition?: Condition
}

export interface ValidationRule {
  /** Holds "不允许为空" where a value is required. */
  RuleName?: string
  /** 0 an expression, 1 and 4 a pattern, 3 a named check. */
  ValidationType?: number
  ValidationArgs?: string
  /** "{0}" stands for the control's name. */
  ErrorMessage?: string
}

/** A query that the server runs for a form. It takes the record back exactly as it gave it. */
export interface DataSource {
  Name: string
  CommandType: CommandType
  /** Of an `Api` source the path of a controller and an action, joined by a slash. */
  CommandText?: string
  /** Delivered in pages. */
  IsPage?: boolean
  Params?: DataSourceParam[]
}

export interface DataSourceParam {
  Field: string
  VariableTag: VariableTag
  Variable?: string
}

export interface FormControl {
  /** Equals the `id` of its element in the layout. */
  ControlCode: string
  ControlID?: string
  ControlName?: string
  /** "RadioControl", "CheckboxControl" and "MainFileControl" matter. */
  ControlType?: string
  DataType?: EnumFlowDataTypes | `${EnumFlowDataTypes}`
  /** The text of a variable, or the value itself. */
  DefaultValue?: string
  DefaultHidValue?: string
  DefaultValueType?: number
  Placeholder?: string
  /** 0 and 6 ordinary fields, 1 to 3 opinions, 5 a signature. */
  StorageRegion?: number
  Tooltip?: string
  TriggerEvent?: TriggerEvent[]
  ValidationRule?: ValidationRule[]
  /** Several values are joined by commas. */
  Value?: string
  /** The ids behind `Value`, joined the same way. */
  HidValue?: string
}

export interface CheckControlInit {
  ControlCode: string
  Event?: TriggerEvent
  /** JSON of a list with the chosen records. */
  Data: string
}

export interface FlowForm {
  Controls?: FormControl[]
  DataSource?: DataSource[]
  Permissions?: ControlPermission[]
  CheckControlInits?: CheckControlInit[]
  /** In lists alone: the values by table and field, such as `KXWorkOrder_Description`. */
  ControlsValue?: Record<string, string | undefined>
}
