import type { Fx, ParamValue } from '@/corekit'
import { CustomService } from '@/services/custom'
import { ActionType, CommandType, type DataSource, type TriggerEvent } from '@/services/flowForm'
import { stateFlowFlowProcessService } from '@/services/stateFlow'
import { tagService } from '@/services/tag'
import { currentPark } from '@/session/park'
import { getAllContacts, getDept } from './colleagues'
import type { Answer, FormRecord } from './record/record'
import { buildDataSourceParams, sourceOf, splitCommand } from './record/sources'

type Query = Record<string, ParamValue>

/** A page may say that it has no rows by leaving them out. */
const isPage = (answer: unknown): answer is { Items?: Answer[] } =>
  typeof answer === 'object' && answer !== null && ['Items', 'TotalItems', 'TotalPages'].some(name => name in answer)

/** The records of an answer: a list, a page, a list with a page in it, or a single one. */
export function recordsIn(answer: unknown): Answer[] {
  if (isPage(answer)) return answer.Items || []
  const list = [answer].flat().filter(record => typeof record === 'object' && record !== null) as Answer[]
  return list.length === 1 && isPage(list[0]) ? recordsIn(list[0]) : list
}

/** What the designer of a form has written as JSON; nothing if it isn't any. */
export function readArgs(text: string | undefined): unknown {
  try {
    return JSON.parse(text || 'null')
  } catch {
    return undefined
  }
}

function queryOf({ ActionArgs }: TriggerEvent): Query | undefined {
  const args = readArgs(ActionArgs)
  return typeof args === 'object' && args !== null && !Array.isArray(args) ? (args as Query) : undefined
}

export async function askSource(record: FormRecord, code: string, source: DataSource): Promise<Answer[]> {
  const { params } = buildDataSourceParams(record, code, source)
  if (source.CommandType !== CommandType.Api) {
    const service = stateFlowFlowProcessService
    const request = { DataSource: source, Params: params }
    return recordsIn(
      await (source.IsPage ? service.execPageSql({ PageIndex: 1, ...request }) : service.execSql(request)),
    )
  }
  const [controller, action] = splitCommand(source)
  return recordsIn(await new CustomService(controller).getCustom(action, params))
}

/** What the server offers for a field, by the event that asks for it. `key`: only what a person has searched for. */
export async function askForEvent(
  fx: Fx<{ record?: FormRecord }>,
  code: string,
  event: TriggerEvent,
  key?: string,
): Promise<Answer[]> {
  const { ActionType: action } = event
  if (action === ActionType.TAG || action === ActionType.DICTIONARY) {
    return recordsIn(await tagService.getTagByTagClass(event.ActionArgs ?? ''))
  }
  if (action === ActionType.API) {
    const args = queryOf(event)
    const query = key === undefined ? args : { key, ...args, ParkID: currentPark().ParkID }
    return recordsIn(await new CustomService(event.ControllerName ?? '').getCustom(event.ActionApi ?? '', query))
  }
  if (action === ActionType.USER) return getAllContacts(fx, key)
  if (action === ActionType.DEPT) return getDept(fx)
  const { record } = fx.state
  const source = record && action === ActionType.CUSTOM ? sourceOf(record, event.Source) : undefined
  return record && source ? askSource(record, code, source) : []
}
