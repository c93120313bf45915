import DOMPurify from 'dompurify'

const SHARED = ['style', 'class']

/** What the text may hold, and the attributes that each element keeps. */
const ELEMENTS: Record<string, readonly string[]> = {
  ...Object.fromEntries(
    ['br', 'b', 'strong', 'i', 'strike', 'u', 'p', 'ul', 'ol', 'li', 'blockquote', 'pre', 'h1', 'h2', 'h3', 'h4'].map(
      name => [name, []],
    ),
  ),
  hr: [],
  tbody: [],
  tr: [],
  span: SHARED,
  code: SHARED,
  a: ['href', 'target', ...SHARED],
  img: ['src', 'alt', 'width', 'height', 'data-non-image', ...SHARED],
  font: ['color', ...SHARED],
  table: ['cellspacing', 'cellpadding', 'width', 'border', 'bgcolor', ...SHARED],
  td: ['height', 'background', 'width', 'align', 'valign', ...SHARED],
  div: ['id', ...SHARED],
}

const cleaner = DOMPurify(window)
cleaner.addHook('uponSanitizeAttribute', (element, attribute) => {
  attribute.keepAttr = ELEMENTS[element.tagName.toLowerCase()]?.includes(attribute.attrName) ?? false
})

const ALLOWED = {
  ALLOWED_TAGS: Object.keys(ELEMENTS),
  ALLOWED_ATTR: Array.from(new Set(Object.values(ELEMENTS).flat())),
}

/** The text as the editor takes it: nothing in it runs. */
export function cleanRichText(html: string): DocumentFragment {
  const clean = cleaner.sanitize(html, { ...ALLOWED, RETURN_DOM_FRAGMENT: true })
  // It comes from a document in which nothing runs.
  return clean ? document.adoptNode(clean) : document.createDocumentFragment()
}

/** An editor without text still holds an empty line, which would pass for an answer. */
export const readRichText = (root: HTMLElement, html: string): string =>
  root.textContent?.replaceAll('\u200b', '').trim() || root.querySelector('img, hr, table') ? html : ''
