/*
 * Shows files and pictures that are already stored, without any means to change them. Both
 * components take the records of one field, which may still be missing, and pass each address
 * through `transformUrl` before it is used.
 */
import { List } from 'antd-mobile'
import type { ReactNode } from 'react'
import { FileRow } from '@/components/attach'
import { PictureDetail } from '@/components/viewer/PictureDetail'
import { formatDateTime, transformUrl } from '@/corekit'
import type { AttachRecord } from '@/services/file'
import { useFieldHost } from './host'

interface StoredProps {
  /** Absent until they have come. */
  files: readonly AttachRecord[] | undefined
  /**
   * Missing in a questionnaire, where `FormField` puts the label above the field. Files then fall
   * back to a general title, pictures have none.
   */
  label?: ReactNode
}

/** The files of a field as they lie on the server, to be opened. */
export function StoredFiles({ files, label }: StoredProps) {
  const { openFile, namesUploader } = useFieldHost()
  // An empty list puts （0） after the title, while a missing one puts nothing, so "no files" and
  // "not there yet" look different.
  return (
    <>
      <h3 className="form-files-title">
        {label ?? '附件'}
        {files && `（${files.length}）`}
      </h3>
      <List className="attach-view">
        {files?.map(({ ID, FileName, FileSize, Ext, Url, Inputer, InputTime }) => {
          const file = { ID, name: FileName, ext: Ext, size: FileSize, url: transformUrl(Url) }
          return (
            <FileRow key={ID} file={file} showSize onOpen={() => openFile(file)}>
              {namesUploader && (
                <p className="caption form-file-origin">
                  <span>上传者：{Inputer}</span>
                  <span>上传时间：{formatDateTime(InputTime)}</span>
                </p>
              )}
            </FileRow>
          )
        })}
      </List>
    </>
  )
}

/**
 * The default lets the viewer start with an empty list until the records have come.
 */
export const StoredPictures = ({ files = [], label }: StoredProps) => (
  <>
    {label && <h3 className="form-files-title">{label}</h3>}
    <div className="form-pictures">
      <PictureDetail files={files.map(({ ID, Url }) => ({ id: ID, url: transformUrl(Url) }))} />
    </div>
  </>
)
