import { useState } from 'react'
import { Avatar } from '@/components/avatar/Avatar'
import { Row, toast } from '@/corekit'
import './avatar-row.css'
import { compressAvatar } from './compressAvatar'

interface AvatarRowProps {
  /** Stored path of the present one. */
  path: string | undefined
  /** Gets the new one while it is still being made smaller; it becomes nothing when that fails. */
  onChoose: (upload: Promise<FormData | undefined>) => void
}

/** The person's picture; a tap chooses another one. */
export function AvatarRow({ path, onChoose }: AvatarRowProps) {
  const [preview, setPreview] = useState<string>()

  const prepare = async (picture: File) => {
    try {
      const { file, sourcefile } = await compressAvatar(picture)
      setPreview(URL.createObjectURL(sourcefile))
      return file
    } catch {
      toast.fail('图片无法读取，请换一张')
      return undefined
    }
  }

  const choose = (picture: File | undefined) => {
    if (!picture) return
    if (/image/i.test(picture.type)) onChoose(prepare(picture))
    else toast.fail('请选择图片文件。')
  }

  return (
    <label className="avatar-choice">
      <Row label="头像" arrow extra={<Avatar path={preview ?? path} size={56} />} />
      <input
        type="file"
        accept="image/jpeg,image/jpg,image/png"
        onChange={({ target }) => {
          choose(target.files?.[0])
          // The same picture may be chosen again.
          target.value = ''
        }}
      />
    </label>
  )
}
