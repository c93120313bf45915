import { toast } from '../overlay/toast'

/** A group of files that belong to a record: photos of a form, documents of an application. */
export interface AttachGroup {
  loadAttach(id?: number | string): void
  /** Ends when all running uploads are in and the files are bound to the record. */
  saveAttach(id: number | string): Promise<void>
  attachIsInProgress(): boolean
}

/** The attachment groups of one opened page, those of its embedded pages included. */
export class AttachGroups {
  private readonly groups = new Set<AttachGroup>()
  private loaded: { id?: number | string } | undefined

  readonly registerPlugins = (group: AttachGroup): void => {
    this.groups.add(group)
    if (this.loaded) group.loadAttach(this.loaded.id)
  }

  readonly removePlugins = (group: AttachGroup): void => {
    this.groups.delete(group)
  }

  load(id?: number | string): void {
    this.loaded = { id }
    for (const group of this.groups) group.loadAttach(id)
  }

  /** The page needn't wait and may close: the groups finish by themselves, and a failure is shown wherever one is. */
  async save(id: number | string): Promise<void> {
    const saves = await Promise.allSettled([...this.groups].map(group => group.saveAttach(id)))
    const failed = saves.find(save => save.status === 'rejected')
    if (!failed) return
    const { errmsg } = failed.reason as { errmsg?: string }
    // First people read that the record was sent. They may be on another page by then.
    toast.afterwards(() => toast.fail(errmsg ? `附件保存失败：${errmsg}` : '附件保存失败'))
  }

  get isInProgress(): boolean {
    return [...this.groups].some(group => group.attachIsInProgress())
  }
}
