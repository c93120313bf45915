import { useState } from 'react'
import { viewPictures } from '@/components/viewer'
import { ImageAuto } from '@/corekit'
import './post-pictures.css'

const LAYOUTS: Partial<Record<number, string>> = { 1: 'is-single', 2: 'is-pair' }

interface PostPicturesProps {
  paths: readonly string[] | undefined
  /** Whether a tap shows them over the whole screen. */
  canOpen?: boolean
}

/** One picture in its own proportions, two side by side, more in rows of three. */
export function PostPictures({ paths = [], canOpen = false }: PostPicturesProps) {
  const [isThere, setThere] = useState(false)
  if (!paths.length) return null
  return (
    <div
      className={`post-pictures ${LAYOUTS[paths.length] ?? ''} ${isThere ? '' : 'is-waiting'}`}
      onLoadCapture={() => setThere(true)}
    >
      {paths.map((path, i) => {
        const picture = <ImageAuto path={path} />
        // Nothing but its place tells two equal pictures apart.
        if (!canOpen) return <span key={i}>{picture}</span>
        return (
          <button key={i} type="button" aria-label={`查看第${i + 1}张图片`} onClick={() => viewPictures(paths, i)}>
            {picture}
          </button>
        )
      })}
    </div>
  )
}
