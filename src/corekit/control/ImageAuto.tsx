import { useState, type ReactNode } from 'react'
import { transformUrl } from '../http'
import './image-auto.css'

interface ImageAutoProps {
  /** What a record holds: a path on the server or an address. */
  path?: string | null
  /** A picture of the app itself, or one shown while there is no `path`. */
  src?: string
  /** What it shows, where the text beside it doesn't say so. */
  alt?: string
  className?: string
  /** Stands there when there is no picture, in place of a pale ground. */
  instead?: ReactNode
}

/**
 * A picture that fills its box: `<ImageAuto path={room.PictureUrl} />`. While it loads, and when it is missing, a pale
 * ground keeps the place.
 */
export function ImageAuto({ path, src = '', alt = '', className = '', instead }: ImageAutoProps) {
  const address = transformUrl(path) || src
  const [missing, setMissing] = useState<string>()
  const classes = `image-auto ${className}`
  if (!address || address === missing) return instead ?? <span className={classes} />
  return <img className={classes} src={address} alt={alt} loading="lazy" onError={() => setMissing(address)} />
}
