import { createContext, useContext, useSyncExternalStore, type ReactNode } from 'react'
import { AttachPlugins, RetryButton, type Id } from '@/corekit'
import { fileService, type FileService } from '@/services/file'
import { AttachProvider, type AttachOptions } from './AttachProvider'

export interface AttachProps extends AttachOptions {
  /** Nothing can be added or removed. */
  readonly?: boolean
  /** Lists and binds the files. */
  service?: FileService
  className?: string
  children?: ReactNode
}

interface AttachGroup {
  provider: AttachProvider
  options: AttachProps
}

const AttachContext = createContext<AttachGroup | null>(null)

/** The group around a button or a list, with its files as they stand; nothing outside a group. */
export function useAttach() {
  const group = useContext(AttachContext)
  const files = useSyncExternalStore(group?.provider.subscribe ?? never, () => group?.provider.files ?? none)
  return group && { ...group, files }
}

const none: AttachProvider['files'] = []
const never = () => () => undefined

/** In place of files that couldn't be listed. */
function Unread() {
  const group = useAttach()
  if (!group?.provider.isUnread) return null
  return <RetryButton onRetry={() => void group.provider.loadAttach()} />
}

/**
 * A group of files that belongs to the page's record: the page's `loadAttach` and `saveAttach` reach it.
 *
 *     <Attach tableName="KXFlowState" customType={3}>
 *       <Row label="附件" extra={<Upload />} />
 *       <AttachView />
 *     </Attach>
 */
export class Attach extends AttachPlugins<AttachProps> {
  private element: HTMLElement | null = null
  private readonly provider = new AttachProvider(() => this.options, this.props.service ?? fileService)

  /** A page that has closed isn't told anything. */
  private get options(): AttachOptions {
    return this.isDestroy ? { ...this.props, uploadSuccess: undefined, fileSuccess: undefined } : this.props
  }

  /** What is only shown may belong to a record of its own, whatever that of the page is. */
  private get isGiven(): boolean {
    return this.props.readonly === true && this.props.tableId !== undefined
  }

  override componentDidMount() {
    super.componentDidMount()
    if (this.isGiven) void this.provider.loadAttach()
  }

  loadAttach(id?: Id): void {
    if (!this.isGiven) void this.provider.loadAttach(id)
  }

  saveAttach(id?: Id): Promise<boolean> {
    return this.props.readonly ? Promise.resolve(false) : this.provider.saveAttach(id)
  }

  whenLoaded(): Promise<void> | undefined {
    return this.provider.loading
  }

  attachIsInProgress(): boolean {
    return this.provider.isInProgress
  }

  showLost(): number {
    const { lostCount } = this.provider
    if (lostCount) this.element?.scrollIntoView({ behavior: 'smooth', block: 'center' })
    return lostCount
  }

  override render() {
    const { readonly, className = '', children } = this.props
    return (
      <AttachContext value={{ provider: this.provider, options: this.props }}>
        <div
          className={`attach ${readonly ? 'readonly' : ''} ${className}`}
          ref={element => void (this.element = element)}
        >
          {children}
          <Unread />
        </div>
      </AttachContext>
    )
  }
}
