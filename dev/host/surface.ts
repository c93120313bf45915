import { options } from './options'
import { style } from './surfaceStyle'

let root: ShadowRoot | undefined

/** The phone's own layer above the page; neither sees the other's styles. */
function surface(): ShadowRoot {
  if (root) return root
  const layer = document.createElement('stand-in-phone')
  root = layer.attachShadow({ mode: 'open' })
  root.append(element('style', '', style))
  document.documentElement.append(layer)
  return root
}

function element<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  className: string,
  text = '',
): HTMLElementTagNameMap[K] {
  const made = document.createElement(tag)
  if (className) made.className = className
  made.textContent = text
  return made
}

interface Sheet<T> {
  title: string
  /** Shown large, for amounts. */
  figure?: string
  text?: string
  /** The first one is the phone's proposal, the last one its way out. */
  choices: readonly (readonly [label: string, value: T])[]
}

/** Slides a sheet up and gives the value of the tapped choice. */
export function choose<T>({ title, figure, text, choices }: Sheet<T>): Promise<T> {
  return new Promise(resolve => {
    const mask = element('div', 'mask')
    const sheet = element('div', 'sheet')
    sheet.setAttribute('role', 'dialog')
    sheet.setAttribute('aria-label', title)
    sheet.append(element('h2', '', title))
    if (figure) sheet.append(element('p', 'figure', figure))
    if (text) sheet.append(element('p', '', text))
    for (const [label, value] of choices) {
      const button = element('button', '', label)
      button.type = 'button'
      button.addEventListener('click', () => {
        mask.remove()
        resolve(value)
      })
      sheet.append(button)
    }
    mask.append(sheet)
    surface().append(mask)
  })
}

/** A short note at the upper edge. It takes no taps, but for the link that it may carry. */
export function note(text: string, { seconds = 3, link }: { seconds?: number; link?: string } = {}): void {
  if (options.notes === false) return
  const pill = link && /^https?:/.test(link) ? element('a', 'note', text) : element('div', 'note', text)
  if (pill instanceof HTMLAnchorElement) Object.assign(pill, { href: link, target: '_blank', rel: 'noopener' })
  const list = surface().querySelector('.notes') ?? surface().appendChild(element('div', 'notes'))
  list.append(pill)
  setTimeout(() => pill.remove(), seconds * 1000)
}
