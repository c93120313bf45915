import { aliases, drawings, marks, type DrawingName, type MarkName } from './names'

export type IconColor = 0 | 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9

interface IconLook {
  name: DrawingName | MarkName
  color?: IconColor
}

const drawn = new Set<string>([...drawings, ...Object.values(aliases), ...Object.keys(marks)])
const isDrawn = (name: string): name is IconLook['name'] => drawn.has(name)

/**
 * Reads an icon out of class text such as "icon icon-baoxiu color-7", "#icon-mylist1" or a bare name. An icon with a
 * colour of its own stands for a function and is drawn in two tones, where there is such a drawing.
 */
export function readIcon(text = ''): IconLook {
  const words = text.split(/\s+/).filter(Boolean)
  const digit = words.map(word => /^color-?(\d)$/.exec(word)?.[1]).find(Boolean)
  const color = digit === undefined ? undefined : (Number(digit) as IconColor)

  const word = words.find(each => /^#?icon-./.test(each)) ?? words.find(each => !/^(icon|iconoa|color-?\d)$/.test(each))
  const name = word?.replace(/^(#|icon-)+/, '') ?? ''
  const drawing = Object.hasOwn(aliases, name) ? aliases[name as keyof typeof aliases] : name
  const duotone = `${drawing}-duotone`
  const choices = color === undefined ? [drawing, duotone] : [duotone, drawing]
  return { name: choices.find(isDrawn) ?? 'circles-four-duotone', color }
}
