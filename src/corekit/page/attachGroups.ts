import { beginWrite } from '../http/sending'
import { alert } from '../overlay/dialogs'
import { toast } from '../overlay/toast'

/** A group of files that belong to a record: photos of a form, documents of an application. */
export interface AttachGroup {
  loadAttach(id?: number | string): void
  /** Ends when the files of the record have come, or can't be had; nothing while none are on their way. */
  whenLoaded(): Promise<void> | undefined
  /**
   * Ends when all running uploads are in and the files are bound to the record, and gives whether there were any. Can be
   * called again after a failure.
   */
  saveAttach(id: number | string): Promise<boolean>
  attachIsInProgress(): boolean
  /** Brings the files into view that couldn't be uploaded, and gives their number. */
  showLost(): number
}

export const lostText = (count: number): string => `有${count}个文件没有上传成功`

/** The attachment groups of one opened page, those of its embedded pages included. */
export class AttachGroups {
  private readonly groups = new Set<AttachGroup>()

  readonly registerPlugins = (group: AttachGroup): void => void this.groups.add(group)

  readonly removePlugins = (group: AttachGroup): void => {
    this.groups.delete(group)
  }

  load(id?: number | string): void {
    for (const group of this.groups) group.loadAttach(id)
  }

  whenLoaded(): Promise<unknown> | undefined {
    const loading = [...this.groups].flatMap(group => group.whenLoaded() ?? [])
    return loading.length ? Promise.all(loading) : undefined
  }

  /** The page needn't wait and may close: the groups finish by themselves, and whoever is there is asked after a failure. */
  async save(id: number | string): Promise<void> {
    await bind(new Map(Array.from(this.groups, group => [group, id])))
  }

  get isInProgress(): boolean {
    return [...this.groups].some(group => group.attachIsInProgress())
  }

  /** Whether files couldn't be uploaded. Says so, since a form isn't sent without them. */
  tellLost(): boolean {
    const lost = [...this.groups].reduce((sum, group) => sum + group.showLost(), 0)
    if (lost) toast.fail(lostText(lost))
    return lost > 0
  }
}

/** Groups with the record that each belongs to. */
type Bindings = ReadonlyMap<AttachGroup, number | string>

/** What people are asked about: one question for all that couldn't be bound so far. */
const unbound = new Map<AttachGroup, number | string>()
let withdraw: (() => void) | undefined

/** Gives whether all is bound. If not, people are asked. */
async function bind(bindings: Bindings): Promise<boolean> {
  const { doubt, end } = beginWrite()
  doubt()
  const saves = await Promise.allSettled(Array.from(bindings, ([group, id]) => group.saveAttach(id)))
  // Pages may have shown the record without its files.
  end(saves.some(save => save.status === 'fulfilled' && save.value))
  const failure = saves.find(save => save.status === 'rejected')
  if (!failure) return true
  const failed = new Map([...bindings].filter((_, i) => saves[i]?.status === 'rejected'))
  const { errmsg } = failure.reason as { errmsg?: string }
  // First people read that the record was sent. They may be on another page by then.
  toast.afterwards(() => ask(failed, errmsg))
  return false
}

function ask(failed: Bindings, errmsg: string | undefined): void {
  withdraw?.()
  for (const [group, id] of failed) unbound.set(group, id)
  const buttons = [
    { text: '取消', onPress: () => unbound.clear() },
    { text: '重试', onPress: () => void bindAgain() },
  ]
  // The files belong to no page: whoever has gone to another one is asked there.
  withdraw = alert('附件保存失败', errmsg, buttons, () => void setTimeout(() => ask(failed, errmsg)))
}

async function bindAgain(): Promise<void> {
  const bindings = new Map(unbound)
  unbound.clear()
  if (await bind(bindings)) toast.success('附件已保存')
}
