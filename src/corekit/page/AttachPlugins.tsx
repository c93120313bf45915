import { Component, type ContextType } from 'react'
import { AttachGroups, type AttachGroup } from './attachGroups'
import { PageContext } from './context'

/** Base of groups of files: one registers with its page, which then loads and saves it with the page's record. */
export abstract class AttachPlugins<Props = object, State = object>
  extends Component<Props, State>
  implements AttachGroup
{
  static override contextType = PageContext
  declare context: ContextType<typeof PageContext>

  /** Whether the component has gone; uploads that end later must not touch its state. */
  isDestroy = false

  abstract loadAttach(id?: number | string): void
  abstract whenLoaded(): Promise<void> | undefined
  abstract saveAttach(id: number | string): Promise<boolean>
  abstract attachIsInProgress(): boolean
  abstract showLost(): number

  override componentDidMount(): void {
    const layer = this.context?.layer
    if (!layer) return
    layer.attachments ??= new AttachGroups()
    layer.attachments.registerPlugins(this)
    if (layer.record) this.loadAttach(layer.record.id)
  }

  override componentWillUnmount(): void {
    this.isDestroy = true
    // A closed page may still hear that its record has been created, and then binds its files to it.
    if (this.context?.layer.isOpen) this.context.layer.attachments?.removePlugins(this)
  }
}
