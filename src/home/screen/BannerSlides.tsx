import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { ImageAuto } from '@/corekit'
import './banner-slides.css'

/** How long each picture stays, and how long the strip is at rest when it has arrived; milliseconds. */
const STAY = 5000
const REST = 150

/** A copy of the last picture stands in front of the first. */
function turnTo(strip: HTMLElement | null, picture: number, behavior: ScrollBehavior): void {
  strip?.scrollTo({ left: (picture + 1) * strip.clientWidth, behavior })
}

/**
 * The park's pictures in a strip that the browser itself scrolls and snaps: the kit's carousel would bring a fifth more
 * scripts to the first screen. Copies at both ends make the strip endless.
 */
export function BannerSlides({ pictures }: { pictures: string[] }) {
  const strip = useRef<HTMLDivElement>(null)
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [shown, setShown] = useState(0)

  useLayoutEffect(() => {
    turnTo(strip.current, 0, 'instant')
    return () => clearTimeout(rest.current)
  }, [])
  useEffect(() => {
    // Again and again: a finger may hold the strip back.
    const timer = setInterval(() => turnTo(strip.current, shown + 1, 'smooth'), STAY)
    return () => clearInterval(timer)
  }, [shown])

  const arrive = () => {
    if (!strip.current) return
    const place = Math.round(strip.current.scrollLeft / strip.current.clientWidth) - 1
    const picture = (place + pictures.length) % pictures.length
    if (picture !== place) turnTo(strip.current, picture, 'instant')
    setShown(picture)
  }
  const follow = () => {
    clearTimeout(rest.current)
    rest.current = setTimeout(arrive, REST)
  }

  return (
    <>
      <div className="banner-strip" ref={strip} onScroll={follow}>
        {[pictures.at(-1), ...pictures, pictures[0]].map((picture, i) => (
          <ImageAuto key={i} path={picture} />
        ))}
      </div>
      <div className="banner-dots" aria-hidden="true">
        {pictures.map((_, i) => (
          <span key={i} className={i === shown ? 'is-shown' : undefined} />
        ))}
      </div>
    </>
  )
}
