import { Component, type ContextType } from 'react'
import type { AttachGroup } from './attachGroups'
import { PageContext } from './context'

/**
 * Base of attachment components. A group registers with its page, which then loads and saves it with the page's record.
 * A view within a group belongs to the group and sets `isGrouped`.
 */
export abstract class AttachPlugins<Props = object, State = object>
  extends Component<Props, State>
  implements AttachGroup
{
  static override contextType = PageContext
  declare context: ContextType<typeof PageContext>

  isGrouped = false
  /** Whether the component has gone; uploads that end later must not touch its state. */
  isDestroy = false

  abstract loadAttach(id?: number | string): void
  abstract saveAttach(id: number | string): Promise<void>
  abstract attachIsInProgress(): boolean

  override componentDidMount(): void {
    if (!this.isGrouped) this.context?.layer.attachments.registerPlugins(this)
  }

  override componentWillUnmount(): void {
    this.isDestroy = true
    this.context?.layer.attachments.removePlugins(this)
  }
}
