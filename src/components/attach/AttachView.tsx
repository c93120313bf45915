import { List, ProgressBar } from 'antd-mobile'
import type { ReactNode } from 'react'
import { Marquee } from '@/corekit'
import { Icon } from '../icon/Icon'
import { Attach, useAttach, type AttachProps } from './Attach'
import './attach-view.css'
import type { AttachFile } from './AttachProvider'
import { formatSize } from './formatSize'

interface AttachViewProps extends AttachProps {
  /** What a tap on a file does; without it a new window opens its address. */
  openfileurl?: (address: string, file: AttachFile) => void
  showSize?: boolean
}

const openWindow = (address: string) => void window.open(address, '_blank', 'noopener')

/** The files of the `Attach` around it as a list. Standing alone it is a group of its own, to read and remove. */
export function AttachView({ openfileurl, showSize, ...group }: AttachViewProps) {
  const list = <FileList openFile={openfileurl ?? openWindow} showSize={showSize ?? true} readonly={group.readonly} />
  return useAttach() ? list : <Attach {...group}>{list}</Attach>
}

interface FileListProps {
  openFile: (address: string, file: AttachFile) => void
  showSize: boolean
  readonly?: boolean
}

function FileList({ openFile, showSize, readonly }: FileListProps) {
  const group = useAttach()
  if (!group?.files.length) return null
  const canRemove = !readonly && !group.options.readonly
  return (
    <List className="attach-view">
      {group.files.map((file, i) => (
        // Two files may have one name, and a file gets its id only later.
        <FileRow
          key={i}
          file={file}
          showSize={showSize}
          onOpen={() => file.url && openFile(file.url, file)}
          onRemove={canRemove ? () => group.provider.remove(file) : undefined}
          onRetry={() => group.provider.tryAgain(file)}
        />
      ))}
    </List>
  )
}

interface FileRowProps {
  file: AttachFile
  showSize: boolean
  onOpen: () => void
  onRemove?: () => void
  /** Uploads it again, where that has failed. */
  onRetry?: () => void
  /** Below the name. */
  children?: ReactNode
}

export function FileRow({ file, showSize, onOpen, onRemove, onRetry, children }: FileRowProps) {
  const { name, ext, size, percentage, isError } = file
  return (
    <List.Item className="attach-file">
      <div className="attach-file-line">
        <span className="attach-file-type">
          <Icon name="dingdan" size={20} />
          {ext}
        </span>
        <div className="attach-file-name">
          <Marquee onClick={onOpen}>{name}</Marquee>
        </div>
        {isError ? (
          <button type="button" className="attach-file-retry" onClick={onRetry}>
            <span>上传失败</span>
            <span>点击重试</span>
          </button>
        ) : (
          <span className="caption attach-file-size">{showSize && formatSize(size)}</span>
        )}
        {onRemove && (
          <button type="button" className="attach-file-remove" aria-label={`删除${name}`} onClick={onRemove}>
            <Icon name="shanchu" size={20} />
          </button>
        )}
      </div>
      {children}
      {percentage !== undefined && <ProgressBar percent={percentage} />}
    </List.Item>
  )
}
