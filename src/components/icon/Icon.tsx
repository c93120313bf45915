import { useDrawing } from './drawings'
import { marks, type IconName, type MarkName } from './names'
import { readIcon, type IconColor } from './readIcon'
import './icon.css'

type IconProps = (
  | { name: IconName; classText?: undefined }
  /** What the server or a stored record calls the icon, such as "icon icon-baoxiu color-7". */
  | { name?: undefined; classText: string | undefined }
) & {
  color?: IconColor
  /** Height in points; without it the icon is as high as the text around it. */
  size?: number
  /** Diameter of a pale circle behind the icon: 48 on the home page, 44 in cards. */
  tile?: number
}

const join = (...classes: (string | false | undefined)[]) => classes.filter(Boolean).join(' ')

/** A decoration: a button that shows nothing else needs an `aria-label`. */
export function Icon({ name, classText, size, tile, ...props }: IconProps) {
  const look = readIcon(name ?? classText)
  const color = props.color ?? look.color ?? (tile ? 0 : undefined)
  const tone = color !== undefined && `color-${color}`
  const [lines, pale] = useDrawing(look.name) ?? []
  const mark = look.name in marks ? marks[look.name as MarkName] : undefined
  const tinted = !mark && (pale !== undefined || color !== undefined)

  const drawing = (
    <svg
      className={join('icon-drawing', tinted && 'duo', !tile && tone)}
      style={size && !tile ? { fontSize: size } : undefined}
      viewBox={mark ? '0 0 24 24' : '0 0 256 256'}
      color={mark}
      aria-hidden
    >
      {pale && <path className="icon-pale" d={pale} />}
      <path d={lines} />
    </svg>
  )
  if (!tile) return drawing
  return (
    <span className={join('icon-tile', tone)} style={{ width: tile, height: tile, fontSize: size ?? tile * 0.5625 }}>
      {drawing}
    </span>
  )
}
