import DOMPurify from 'dompurify'
import { useMemo, type MouseEvent } from 'react'
import { keepTyped } from '../format/html'
import { openUrlBrowser } from '../host'
import { transformUrl } from '../http'
import './html-content.css'

const ALLOWED = {
  USE_PROFILES: { html: true },
  FORBID_TAGS: [
    'style',
    'link',
    'meta',
    'base',
    'iframe',
    'frame',
    'object',
    'embed',
    'form',
    'input',
    'button',
    'textarea',
    'select',
  ],
  FORBID_ATTR: ['id', 'name', 'class', 'target', 'autoplay'],
  // Server paths, and the addresses of the web.
  ALLOWED_URI_REGEXP: /^(?:https?:|data:image\/|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i,
}

const cleaner = DOMPurify(window)

cleaner.addHook('afterSanitizeAttributes', element => {
  for (const name of ['src', 'href']) {
    const address = element.getAttribute(name)
    if (!address) continue
    // The phone shows the app from a file or a secure page; without a scheme the address would take over that one.
    if (address.startsWith('//')) element.setAttribute(name, `http:${address}`)
    else if (name === 'src') element.setAttribute(name, transformUrl(address))
  }
  if (element.tagName === 'A' && !/^https?:/i.test(element.getAttribute('href') ?? '')) element.removeAttribute('href')
})

/** Markup without anything that runs, loads style or leaves the text's own place. */
function cleanHtml(html: string): string {
  const clean = cleaner.sanitize(keepTyped(html), ALLOWED)
  if (!clean.includes('<table')) return clean
  const holder = document.createElement('template')
  holder.innerHTML = clean
  // Tables from a spreadsheet are wider than any phone. Each is swiped sideways by itself, and the text around it stays.
  for (const table of holder.content.querySelectorAll('table:not(table table)')) {
    const frame = document.createElement('div')
    frame.className = 'html-table'
    table.replaceWith(frame)
    frame.append(table)
  }
  return holder.innerHTML
}

/** The app has this one window alone, so a link opens outside instead of in its place. */
function followLink(event: MouseEvent): void {
  const address = (event.target as Element).closest('a')?.href
  if (!address) return
  event.preventDefault()
  event.stopPropagation()
  if (window.WebViewJavascriptBridge) openUrlBrowser(address)
  else window.open(address, '_blank', 'noopener')
}

/** The only way for markup from outside into a page. */
export function HtmlContent({ html, className = '' }: { html: string | null | undefined; className?: string }) {
  const clean = useMemo(() => ({ __html: cleanHtml(html ?? '') }), [html])
  return <div className={`html-content ${className}`} onClick={followLink} dangerouslySetInnerHTML={clean} />
}
