import { transformUrl } from 'corekit'

const LAYOUTS: Partial<Record<number, string>> = { 1: 'is-single', 2: 'is-pair' }

/** One picture in its own proportions, two side by side, more in rows of three. */
export function PostPictures({ paths = [] }: { paths?: readonly string[] }) {
  if (!paths.length) return null
  return (
    <div className={`post-pictures ${LAYOUTS[paths.length] ?? ''}`}>
      {paths.map((path, i) => (
        // Nothing but its place tells two equal pictures apart.
        <img key={i} src={transformUrl(path)} alt="" />
      ))}
    </div>
  )
}
