import type { AttachFile } from '@/components/attach'
import { demandPerson, toast, type Fx } from '@/corekit'
import { ActionType, EventType, type TriggerEvent } from '@/services/flowForm'
import type { StateVM } from '@/services/stateFlow'
import { workFlowFlowNumberService } from '@/services/workFlow'
import { askForEvent } from './answers'
import { changeChoice, changeValue, putChoice, putValue, settle } from './record/change'
import { getEventDataSource } from './record/choices'
import { firstEvent, scriptOf, textOf } from './record/control'
import { find, write, type ControlOption, type FormRecord } from './record/record'
import { runScript } from './record/scripts'
import { buildDataSourceParams, pagedEvent, sourceOf, tapEvent } from './record/sources'
import { flowFormOf } from './record/submission'
import { addTableRow, deleteTableRow } from './record/tables'
import { recheck } from './record/validation'

/** The list beside the form from which one of its fields is chosen. */
export interface FormDrawer {
  code: string
  event: TriggerEvent
  /** What was searched for. */
  key: string
  /** Absent until they have come. */
  options?: readonly ControlOption[]
  failure?: string
}

/** Puts what the form needs by itself, with this callback for its failure. */
type Need = (fail: () => void) => void

export interface FormState {
  /** As the server delivered it. */
  form?: StateVM
  record?: FormRecord
  drawer?: FormDrawer
  /** The field whose list in pages lies open. */
  selecting?: string
  /** Whether something would be lost. */
  isEdit?: boolean
  /** By field, the files that were bound to it when the form was opened and haven't been taken away. */
  storedFiles?: Readonly<Record<string, readonly string[]>>
  /** What the form needs and couldn't get yet. */
  unanswered?: readonly Need[]
  /** Serial numbers on their way. */
  numbering?: readonly Promise<void>[]
  /** The last serial number that a field has taken. */
  numbers?: { ControlCode: string; Key: string; Value: string }[]
}

const idsIn = (record: FormRecord, code: string) => textOf(find(record, code)).split(',').filter(Boolean)

type FormFx = Fx<FormState, keyof typeof formEffects>
/** Said where an effect returns what it has put: the compiler would look for it in the models, and come back here. */
type Running = PromiseLike<void> | void

/** Every notice is given once, however often its condition is worked out. */
const told = new Set<string>()

/** Takes over a changed record. */
export function keep(fx: Fx<FormState>, record: FormRecord): void {
  fx.input({ record: recheck(record) })
  for (const notice of record.notices) {
    if (!told.has(notice)) toast.info(notice)
    told.add(notice)
  }
}

/** Asks for what the form needs by itself. What fails is asked for again when the person goes on. */
export function ask(fx: Fx<FormState>, need: Need): void {
  need(() => fx.input({ unanswered: [...(fx.state.unanswered ?? []), need] }))
}

async function takeNumber(fx: Fx<FormState>, code: string, event: TriggerEvent): Promise<void> {
  const { form, record } = fx.state
  if (!form || !record) return
  const Key = event.ActionArgs ?? ''
  const Value = await workFlowFlowNumberService.getSerialNumber({
    FlowNumberCode: Key,
    FormData: JSON.stringify(flowFormOf(form, record)),
    FlowID: form.Flow.FlowID,
    TaskCurUserID: form.CurrentUser?.ID ?? 0,
  })
  keep(fx, putValue(fx.state.record!, code, Value))
  fx.input({ numbers: [{ ControlCode: code, Key, Value }] })
}

/** What a person does to the form. */
function edit(fx: FormFx, change: (record: FormRecord) => FormRecord): void {
  const { record, isEdit, unanswered = [] } = fx.state
  if (!record) return
  keep(fx, change(record))
  if (!isEdit) fx.input({ isEdit: true })
  if (unanswered.length) fx.input({ unanswered: [] })
  for (const need of unanswered) ask(fx, need)
}

const CHOICES = new Set([ActionType.DICTIONARY, ActionType.TAG, ActionType.API, ActionType.CUSTOM])

/** Whether an event gives something to choose from. */
export const isChoice = (event: TriggerEvent): boolean => CHOICES.has(event.ActionType)

/** The person's colleagues and their departments are asked for only when somebody is to be chosen. */
export const isOfCompany = ({ ActionType: action }: TriggerEvent): boolean =>
  action === ActionType.USER || action === ActionType.DEPT

/** Runs an event that needs no list: a script, or a serial number for the field. */
function runEvent(fx: FormFx, code: string, event: TriggerEvent | undefined): Running {
  const script = scriptOf(event)
  if (script) edit(fx, record => settle(runScript(record, code, script)))
  if (event?.ActionType === ActionType.NUM) return fx.put({ type: 'getSerialNumber', code, event })
}

/**
 * Keeps the record of a form, whether it is filled in, handled or read: the only place that changes it. When a person
 * changes a field, all that follows happens here, and the fields draw what the record holds.
 */
export const formEffects = {
  /** Something was typed, or a date picked. */
  change({ code, value }: { code: string; value: string }, fx: FormFx): Running {
    edit(fx, record => changeValue(record, code, value))
    const event = firstEvent(fx.state.record && find(fx.state.record, code), EventType.INPUT, EventType.CHANGE)
    if (event?.ActionType === ActionType.NUM) return runEvent(fx, code, event)
  },

  /** Something was chosen; a quiet choice starts neither events nor sums. */
  choose(
    { code, options, isQuiet }: { code: string; options: readonly ControlOption[]; isQuiet?: boolean },
    fx: FormFx,
  ) {
    edit(fx, record => (isQuiet ? putChoice : changeChoice)(record, code, options))
  },

  /** The files that were added to a field and are on the server. */
  setFiles({ code, ids }: { code: string; ids: readonly number[] }, fx: FormFx) {
    edit(fx, record => putValue(record, code, [...(fx.state.storedFiles?.[code] ?? []), ...ids].join()))
  },

  /** All files of a field, also those on their way; some may have been there before. */
  countFiles({ code, files }: { code: string; files: readonly AttachFile[] }, fx: FormFx) {
    const { record, isEdit, storedFiles = {} } = fx.state
    if (!record) return
    const stored = files.flatMap(({ file, ID }) => (!file && ID ? [String(ID)] : []))
    const before = storedFiles[code]
    // Until they have come, the value tells only what was saved.
    const added = before ? idsIn(record, code).filter(id => !before.includes(id)) : []
    const counted = { ...record, fileCounts: { ...record.fileCounts, [code]: files.length } }
    keep(fx, write(counted, code, { Value: [...stored, ...added].join() }))
    fx.input({
      storedFiles: { ...storedFiles, [code]: stored },
      isEdit: isEdit || files.some(({ file }) => file) || stored.length < (before?.length ?? 0),
    })
  },

  addRow({ ctrl }: { ctrl: string }, fx: FormFx) {
    edit(fx, record => addTableRow(record, ctrl))
    const row = fx.state.record?.rows[ctrl]?.at(-1)
    if (row) fx.put({ type: 'takeNumbers', row })
  },

  deleteRow({ ctrl, row }: { ctrl: string; row: string }, fx: FormFx) {
    edit(fx, record => deleteTableRow(record, ctrl, row))
  },

  /** A tap on a field that isn't typed into. */
  tap({ code }: { code: string }, fx: FormFx): Running {
    const { record } = fx.state
    const control = record && find(record, code)
    if (!control) return
    const paged = pagedEvent(record, control)
    const event = paged ?? tapEvent(control)
    const source = event?.ActionType === ActionType.CUSTOM ? sourceOf(record, event.Source) : undefined
    if (source) {
      const { params, missing } = buildDataSourceParams(record, code, source)
      if (missing[0]) return toast.info(`请先选择${missing[0]}`, 1)
      if (!Object.values(params).every(Boolean)) return
    }
    if (paged) return fx.input({ selecting: code })
    if (event && (isChoice(event) || isOfCompany(event))) return fx.put({ type: 'openDrawer', code, event })
    if (event?.EventType === EventType.CLICK) return runEvent(fx, code, event)
  },

  focus({ code }: { code: string }, fx: FormFx): Running {
    const event = firstEvent(fx.state.record && find(fx.state.record, code), EventType.FOCUS)
    const isTag = event?.ActionType === ActionType.TAG || event?.ActionType === ActionType.DICTIONARY
    if (isTag) return fx.put({ type: 'openDrawer', code, event })
    if (scriptOf(event)) return runEvent(fx, code, event)
  },

  blur({ code }: { code: string }, fx: FormFx): Running {
    return runEvent(fx, code, firstEvent(fx.state.record && find(fx.state.record, code), EventType.BLUR))
  },

  /** Shows what can be chosen for a field; `key` narrows it. What comes for an earlier list or search is dropped. */
  openDrawer({ code, event, key = '' }: { code: string; event: TriggerEvent; key?: string }, fx: FormFx) {
    const options = fx.state.drawer?.code === code ? fx.state.drawer.options : undefined
    const drawer: FormDrawer = { code, event, key, options }
    fx.input({ drawer })
    const fail = (failure: string) => {
      if (fx.state.drawer === drawer) fx.input({ drawer: { ...drawer, options: undefined, failure } })
    }
    fx.put({ type: 'fillDrawer', drawer, fail })
  },

  async fillDrawer({ drawer }: { drawer: FormDrawer }, fx: FormFx) {
    const { code, event, key } = drawer
    // An empty list would say that the company has nobody.
    if (isOfCompany(event)) demandPerson()
    const options = getEventDataSource(event, await askForEvent(fx, code, event, key))
    if (fx.state.drawer === drawer) fx.input({ drawer: { ...drawer, options } })
  },

  /** Fields that number themselves, all or those of one row; a field that has a value keeps it. */
  takeNumbers({ row }: { row?: string }, fx: FormFx) {
    const { record } = fx.state
    for (const { ControlCode: code, ...control } of record?.controls ?? []) {
      const place = record?.index.cells.get(code)
      if (record?.index.columns.has(code) || control.Value || (row && place?.row !== row)) continue
      for (const event of control.TriggerEvent ?? []) {
        if (event.EventType === EventType.LOAD && event.ActionType === ActionType.NUM) {
          ask(fx, fail => fx.put({ type: 'getSerialNumber', code, event, fail }))
        }
      }
    }
  },

  getSerialNumber({ code, event }: { code: string; event: TriggerEvent }, fx: FormFx): Running {
    const number = takeNumber(fx, code, event)
    fx.input({ numbering: [...(fx.state.numbering ?? []), number] })
    return number
  },

  /** Ends when the form has all its serial numbers. What couldn't be had is asked for again. */
  async awaitNumbers(_: object, fx: FormFx) {
    await Promise.allSettled(fx.state.numbering ?? [])
    const { unanswered = [] } = fx.state
    fx.input({ numbering: undefined, unanswered: [] })
    for (const need of unanswered) ask(fx, need)
    const again = fx.state.numbering ?? []
    fx.input({ numbering: undefined })
    await Promise.all(again)
  },
}
