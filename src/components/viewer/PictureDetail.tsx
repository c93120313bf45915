import { PicturePicker, type Id } from '@/corekit'
import { viewPictures } from '.'

interface PictureDetailProps {
  files: readonly { url: string; id?: Id }[]
  className?: string
}

/** Pictures to look at: a tap opens one over the whole screen, and the others beside it. */
export const PictureDetail = ({ files, className = '' }: PictureDetailProps) => (
  <PicturePicker
    className={`readonly ${className}`}
    files={[...files]}
    canAdd={false}
    onChange={() => undefined}
    onImageClick={index =>
      viewPictures(
        files.map(({ url }) => url),
        index,
      )
    }
  />
)
