import { ProgressCircle } from 'antd-mobile'
import { useEffect, useRef } from 'react'
import { PicturePicker, type PickedPicture } from '@/corekit'
import { filePictureService } from '@/services/file'
import { Icon } from '../icon/Icon'
import { viewPictures } from '../viewer'
import { Attach, useAttach, type AttachProps } from './Attach'
import type { AttachFile } from './AttachProvider'
import './image-upload.css'
import { numLimitOf } from './limits'

/**
 * A group of pictures: thumbnails that open over the whole screen, and a tile to add some. Each goes up as soon as it is
 * chosen; the page's `saveAttach` binds them to its record.
 */
export const ImageUpload = ({ single, ...group }: ImageUploadProps) => (
  <Attach accept="image/*" {...group} service={filePictureService}>
    <Pictures single={single} />
  </Attach>
)

interface ImageUploadProps extends Omit<AttachProps, 'service' | 'children'> {
  /** Shows the newest picture alone. The group keeps the earlier ones, unless `multiple` is false. */
  single?: boolean
}

function Pictures({ single }: Pick<ImageUploadProps, 'single'>) {
  const group = useAttach()!
  const { provider, options } = group
  const files = single ? group.files.slice(-1) : group.files
  const { readonly, multiple = true } = options
  usePreviews(files)

  const change = (list: (AttachFile | PickedPicture)[], kind: 'add' | 'remove', index = 0) => {
    if (kind === 'remove') return provider.remove(files[index]!)
    const chosen = list.slice(files.length).flatMap(({ url, file }) => (file ? [{ url, file }] : []))
    provider.add(chosen)
    for (const { url } of chosen) if (!provider.files.some(file => file.url === url)) URL.revokeObjectURL(url)
  }

  const open = (index: number) => {
    const file = files[index]!
    if (file.isError) return provider.tryAgain(file)
    viewPictures(
      files.map(({ url }) => url),
      index,
    )
  }

  return (
    <PicturePicker
      className={readonly ? 'readonly' : ''}
      files={files}
      canAdd={!readonly && group.files.length < numLimitOf(options)}
      multiple={multiple && !single}
      onChange={change}
      onImageClick={open}
      renderState={renderState}
    />
  )
}

function renderState({ percentage, isError }: AttachFile) {
  if (isError) {
    return (
      <span className="image-upload-state is-failed">
        <Icon name="gth" size={22} />
        <span>上传失败</span>
        <span>点击重试</span>
      </span>
    )
  }
  if (percentage === undefined) return null
  return (
    <span className="image-upload-state">
      <ProgressCircle percent={percentage} />
    </span>
  )
}

/** Previews of chosen pictures hold memory until they are given back. */
function usePreviews(files: readonly AttachFile[]): void {
  const held = useRef(new Set<string>())
  useEffect(() => {
    const shown = new Set(files.flatMap(({ url }) => (url.startsWith('blob:') ? [url] : [])))
    for (const url of held.current) if (!shown.has(url)) URL.revokeObjectURL(url)
    held.current = shown
  }, [files])
  useEffect(() => () => held.current.forEach(url => URL.revokeObjectURL(url)), [])
}
