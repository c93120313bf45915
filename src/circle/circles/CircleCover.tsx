import { Icon } from '@/components/icon/Icon'
import { ImageAuto } from '@/corekit'
import type { Circle } from '@/services/circle'
import './circle-cover.css'

type Cover = Pick<Circle, 'FileUsageUrl' | 'ImgUrls' | 'CircleType'>

export const pictureOf = ({ FileUsageUrl, ImgUrls }: Cover) => FileUsageUrl || ImgUrls?.[0]

/** The picture of a circle, with its kind laid over it where `hasType` says so. */
export function CircleCover({ circle, hasType = false }: { circle: Cover; hasType?: boolean }) {
  return (
    <span className="circle-cover">
      <ImageAuto path={pictureOf(circle)} instead={<Icon name="chats-circle-duotone" size={28} />} />
      {hasType && circle.CircleType && <span className="circle-cover-type">{circle.CircleType}</span>}
    </span>
  )
}
