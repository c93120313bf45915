import { Icon } from '@/components/icon/Icon'
import { ImageAuto } from '@/corekit'
import type { Circle } from '@/services/circle'
import './circle-cover.css'

/** The picture of a circle, with its kind laid over it where `hasType` says so. */
export function CircleCover({ circle, hasType = false }: { circle: Circle; hasType?: boolean }) {
  const path = circle.FileUsageUrl || circle.ImgUrls?.[0]
  return (
    <span className="circle-cover">
      <ImageAuto path={path} instead={<Icon name="chats-circle-duotone" size={28} />} />
      {hasType && circle.CircleType && <span className="circle-cover-type">{circle.CircleType}</span>}
    </span>
  )
}
