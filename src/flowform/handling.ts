import type { FormControl } from '@/services/flowForm'
import type { SendStateRequest, StateVM } from '@/services/stateFlow'
import { asText } from './record/control'
import { readLayout } from './record/layout'
import type { FormRecord } from './record/record'
import { savedForm } from './record/savedForm'

/** How the hint of a returned form begins. */
export const RETURN_REASON = '退回原因：'

/** In front of the name of a field whose value a hint holds. */
const FIELD = '单元格.'

/** What the node where a form stands has to say to its reader. */
export function tipsOf({ Flow, State, Process }: StateVM, { controls }: FormRecord): string {
  const nodes = Flow.Process?.Nodes ?? Process?.Nodes ?? []
  const pieces = nodes.find(({ NodeID }) => NodeID === State.CurNodeID)?.TipsFormats ?? []
  const tips = pieces
    .map(({ DefaultValueType: type, DefaultValue: text }) => {
      if (type === 1) return text
      return asText(controls.find(({ ControlName }) => FIELD + ControlName === text)?.Value)
    })
    .join('')
  // Nobody has to give a reason.
  return tips.trim() === RETURN_REASON ? '' : tips
}

/** `FormControl.StorageRegion` of what those write who handle a form. */
const OPINION = 1
const OPINIONS = [OPINION, 2, 3]
const SIGNATURE = 5

/** The fields of these regions that the person can write at the node where the form stands. */
function editable(form: StateVM | undefined, regions: readonly number[]): FormControl[] {
  if (!form) return []
  const permissions = form.CurrentNode?.Permissions ?? form.PrimaryNode?.Permissions ?? []
  const isOpen = (code: string) =>
    permissions.some(entry => entry.ControlCode === code && entry.IsVisible && entry.IsEditable)
  const controls = savedForm(form).Controls ?? form.Flow.Form?.Controls ?? []
  return controls.filter(
    ({ ControlCode, StorageRegion: region }) => region && regions.includes(region) && isOpen(ControlCode),
  )
}

/** Opinions count where they stand by themselves. */
export function editableOpinions(form: StateVM | undefined): FormControl[] {
  const layout = readLayout(form?.Flow.Template || form?.Flow.FormMobileHtml)
  const alone = new Set(layout.flatMap(({ kind, cells }) => (kind === 'field' ? cells.map(({ code }) => code) : [])))
  return editable(form, OPINIONS).filter(({ ControlCode }) => alone.has(ControlCode))
}

export const signaturesOf = (form: StateVM | undefined): FormControl[] => editable(form, [SIGNATURE])

type Opinion = NonNullable<SendStateRequest['Opinions']>[number]

/** The opinions that the person has written, as the server takes them. */
export const opinionsOf = (form: StateVM | undefined): Opinion[] =>
  editable(form, [OPINION]).map(({ ControlID, Value }) => {
    return { OpinionControlID: ControlID ?? '', SignContent: asText(Value), SignFlag: 0 }
  })

/** Opinions and signatures, as they go on with a form that is sent to others. */
export const signedOpinions = (form: StateVM): Opinion[] =>
  editable(form, [OPINION, SIGNATURE]).map(({ ControlCode, Value, StorageRegion }) => {
    return { OpinionControlID: ControlCode, SignContent: asText(Value), SignFlag: StorageRegion === SIGNATURE ? 1 : 0 }
  })
