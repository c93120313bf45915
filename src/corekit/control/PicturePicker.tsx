import type { ChangeEvent, MouseEvent, ReactNode } from 'react'
import { ImageAuto } from './ImageAuto'
import './picture-picker.css'

export interface PickedPicture {
  /** What the tile shows. */
  url: string
  /** Only of pictures that were chosen here. */
  file?: File
  /** A tap is no wish to see it, but to upload it again. */
  isError?: boolean
}

interface PicturePickerProps<Picture extends PickedPicture> {
  files: readonly Picture[]
  /** The new list, what has happened, and to a removed picture at which place. */
  onChange?: (files: (Picture | PickedPicture)[], kind: 'add' | 'remove', index?: number) => void
  onImageClick?: (index: number, files: readonly Picture[]) => void
  /** A tap on the add tile; `preventDefault` keeps the phone's chooser closed. */
  onAddClick?: (event: MouseEvent) => void
  /** False: no tile to add pictures. */
  canAdd?: boolean
  /** Several pictures can be chosen at once. */
  multiple?: boolean
  /** What lies over a thumbnail: how far its upload is, that it has failed. */
  renderState?: (picture: Picture) => ReactNode
  /** "readonly" takes the remove marks away. */
  className?: string
}

/** Thumbnails with remove marks and a tile to add pictures. It uploads nothing: that is the page's or `ImageUpload`'s. */
export function PicturePicker<Picture extends PickedPicture>({
  files,
  onChange,
  ...props
}: PicturePickerProps<Picture>) {
  const { onImageClick, onAddClick, renderState, canAdd = true, multiple, className = '' } = props

  const add = ({ target }: ChangeEvent<HTMLInputElement>) => {
    const added = Array.from(target.files ?? [], file => ({ url: URL.createObjectURL(file), file }))
    // Else the same picture couldn't be chosen again after its removal.
    target.value = ''
    if (added.length) onChange?.([...files, ...added], 'add')
  }

  const remove = (index: number) => {
    const others = files.filter((_, i) => i !== index)
    onChange?.(others, 'remove', index)
  }

  return (
    <div className={`picture-picker ${className}`}>
      {files.map((file, index) => (
        <div key={file.url} className="picture-picker-tile">
          <button
            type="button"
            aria-label={`${file.isError ? '重新上传' : '查看'}第${index + 1}张图片`}
            onClick={() => onImageClick?.(index, files)}
          >
            <ImageAuto path={file.url} />
            {renderState?.(file)}
          </button>
          <button
            type="button"
            className="picture-picker-remove"
            aria-label={`删除第${index + 1}张图片`}
            onClick={() => remove(index)}
          >
            <svg viewBox="0 0 20 20" aria-hidden="true">
              <path d="m6.5 6.5 7 7m0-7-7 7" />
            </svg>
          </button>
        </div>
      ))}
      {canAdd && (
        <label className="picture-picker-tile picture-picker-add">
          <svg viewBox="0 0 24 24" aria-hidden="true">
            <path d="M12 4v16M4 12h16" />
          </svg>
          <input
            type="file"
            accept="image/*"
            aria-label="添加图片"
            multiple={multiple}
            onClick={onAddClick}
            onChange={add}
          />
        </label>
      )}
    </div>
  )
}
