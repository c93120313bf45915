import type { ChangeEvent, ReactNode } from 'react'
import { Icon } from '../icon/Icon'
import { useAttach } from './Attach'
import './upload.css'

/** The button of an `Attach` that lets the user choose files. A group to read has none. */
export function Upload({ content = '上传文件', children }: { content?: string; children?: ReactNode }) {
  const group = useAttach()
  if (!group || group.options.readonly) return null
  const { accept, multiple = true } = group.options

  const choose = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const files = Array.from(target.files ?? [])
    // Else the same file couldn't be chosen again after its removal.
    target.value = ''
    if (files.length) group.provider.add(files.map(file => ({ file })))
  }

  return (
    <label className="upload">
      {children ?? (
        <>
          <Icon name="shangchuan" size={18} />
          {content}
        </>
      )}
      <input type="file" accept={accept} multiple={multiple} aria-label={content} onChange={choose} />
    </label>
  )
}
