/*
 * Loads one page of the options that a field can be filled from. `load` gets a selection and a
 * page number, `ask` sends them to one of two services according to the command type of the
 * source, and `getEventDataSource` turns the answers into options for the event before `fx.page`
 * gets the result.
 */
import { app, type PagedResult } from '@/corekit'
import { CustomService } from '@/services/custom'
import { CommandType, type DataSource, type TriggerEvent } from '@/services/flowForm'
import { stateFlowFlowProcessService } from '@/services/stateFlow'
import { getEventDataSource } from './record/choices'
import type { Answer, ControlOption } from './record/record'
import { splitCommand } from './record/sources'

/** What a list in pages asks for. */
export interface Selection {
  source: DataSource
  event: TriggerEvent
  params: Record<string, string>
}

interface SelectionState extends PagedResult<ControlOption> {
  /** In the order in which they were chosen. */
  itemDatas?: readonly ControlOption[]
}

function ask({ source, event, params }: Selection, PageIndex: number): Promise<PagedResult<Answer>> {
  if (source.CommandType === CommandType.Api) {
    // `PageIndex` is spread in last, so it wins over a parameter of the same name.
    const [controller, action] = splitCommand(source)
    return new CustomService(controller).getCustom(action, { ...params, PageIndex }) as Promise<PagedResult<Answer>>
  }
  const { CommandType: type } = source
  const request = { PageIndex, DataSource: source, Params: params, TriggerEvent: event, CommandType: type }
  return stateFlowFlowProcessService.execPageSql(request) as Promise<PagedResult<Answer>>
}

const model = app.model({
  namespace: 'orvaneapprovalSelectds',
  state: {} as SelectionState,
  effects: {
    async load({ selection, page }: { selection: Selection; page: number }, fx) {
      await fx.page(async () => {
        const answer = await ask(selection, page)
        // Spreading a missing answer adds nothing, and its `Items` are then made from an empty
        // list, so such an answer doesn't throw here.
        return { ...answer, Items: getEventDataSource(selection.event, answer?.Items || []) }
      })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    orvaneapprovalSelectds: typeof model
  }
}
