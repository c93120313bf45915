import { Swiper } from 'antd-mobile'
import { Children, type ReactNode } from 'react'
import './carousel.css'

interface CarouselProps {
  /** Milliseconds that each slide stays; without it the slides move by hand alone. */
  autoplay?: number
  /** After the last slide comes the first. */
  endless?: boolean
  vertical?: boolean
  /** False: no dots. */
  dots?: boolean
  /** The slide in view, also when it has moved by itself. */
  onChange?: (index: number) => void
  /** Gives the frame its height. */
  className?: string
  /** The slides. A single one stands still, and without any an empty frame keeps the place. */
  children?: ReactNode
}

/** Pictures or cards to leaf through: `<Carousel autoplay={5000} endless>{banners.map(…)}</Carousel>`. */
export function Carousel({
  autoplay,
  endless,
  vertical,
  dots = true,
  onChange,
  className = '',
  children,
}: CarouselProps) {
  const slides = Children.toArray(children)
  const frame = `carousel ${className}`
  if (slides.length < 2) return <div className={frame}>{slides}</div>
  return (
    <Swiper
      className={frame}
      autoplay={autoplay !== undefined}
      autoplayInterval={autoplay}
      loop={endless}
      direction={vertical ? 'vertical' : 'horizontal'}
      indicator={dots ? undefined : false}
      indicatorProps={{ color: 'white' }}
      onIndexChange={onChange}
    >
      {slides.map((slide, i) => (
        <Swiper.Item key={i}>{slide}</Swiper.Item>
      ))}
    </Swiper>
  )
}
