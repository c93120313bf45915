/*
 * Draws one entry of the file list and, when unfolded, a button for each of its attachments. It
 * keeps no state: the page says whether it is unfolded and decides what a tap on the name does,
 * while a tap on an attachment hands that file back.
 */
import { CardName } from '@/components/card/CardName'
import { Icon } from '@/components/icon/Icon'
import { formatDate } from '@/corekit'
import { FileFlag, type FileAttach, type FileEntry } from '@/services/fileManage'
import './file-list.css'
import { formatFileSize } from './fileSize'

interface FileRowProps {
  entry: FileEntry
  /** Whether its attachments are listed. */
  isUnfolded: boolean
  /**
   * Called for folders and files alike; the page tells them apart.
   */
  onTap: () => void
  onOpen: (file: FileAttach) => void
}

/** A folder or a file, and below it the attachments of one that has several. */
export function FileRow({ entry, isUnfolded, onTap, onOpen }: FileRowProps) {
  // An entry may come without attachments or their count; the defaults then leave out the count
  // and draw an empty list.
  const { Name, FileSize, Inputer, InputTime, AttachCount = 0, Attachs = [] } = entry
  const isFolder = entry.FileFlag === FileFlag.PaperFile
  // A folder shows no size. The count appears from two attachments on, since a single one opens
  // without unfolding. An attachment is labelled with the ending of its name, "plan.pdf" giving
  // "pdf"; without one, the second half of its type serves, "image/png" giving "png".
  return (
    <div className="card file-entry">
      <div className="file-row">
        <Icon name={isFolder ? 'folder-duotone' : 'dingdan'} size={36} color={isFolder ? 3 : 2} />
        <div>
          <CardName onOpen={onTap}>{Name}</CardName>
          <p className="caption">{[!isFolder && formatFileSize(FileSize), Inputer].filter(Boolean).join('  ')}</p>
        </div>
        <aside className="caption">
          <time>{formatDate(InputTime)}</time>
          {!isFolder && AttachCount > 1 && (
            <span className={isUnfolded ? 'file-count is-open' : 'file-count'}>
              {AttachCount}个附件
              <Icon name="caret-down-bold" size={12} />
            </span>
          )}
        </aside>
      </div>
      {isUnfolded && (
        <ul className="file-attachments">
          {Attachs.map(file => (
            <li key={file.ID}>
              <button type="button" onClick={() => onOpen(file)}>
                <Icon name="dingdan" size={20} color={2} />
                <small>{/\.(\w+)$/.exec(file.FileName)?.[1] ?? file.FileType?.split('/')[1]}</small>
                <span>{file.FileName}</span>
                <small>{formatFileSize(file.FileSize)}</small>
              </button>
            </li>
          ))}
        </ul>
      )}
    </div>
  )
}
