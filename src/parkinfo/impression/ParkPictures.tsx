import { Carousel, ImageAuto } from '@/corekit'

const PACE = 5000

/** One picture stands still, and without any a pale ground keeps the place. */
export const ParkPictures = ({ pictures = [] }: { pictures?: string[] }) => (
  <Carousel className="park-pictures" autoplay={PACE} endless>
    {pictures.map(picture => (
      <ImageAuto key={picture} src={picture} />
    ))}
  </Carousel>
)
