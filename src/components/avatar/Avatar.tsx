import { ImageAuto } from '@/corekit'
import { Icon } from '../icon/Icon'
import './avatar.css'

/** So large that the ring around the drawn head falls outside. */
const HEAD = 1.4

/** A person's picture by its stored path or address, or a drawn head. */
export function Avatar({ path, size }: { path: string | undefined; size: number }) {
  return (
    <span className="avatar" style={{ width: size, height: size }}>
      <ImageAuto path={path} alt="头像" instead={<Icon name="user-circle-duotone" color={1} size={size * HEAD} />} />
    </span>
  )
}
