/** Whether some markup shows nothing. */
export const isBlankHtml = (markup: string | null | undefined): boolean =>
  !/<(img|video|audio|iframe|hr)\b/i.test(markup ?? '') && !removeHtmlTag(markup).trim()

/** A whole tag, or the "<" alone where none follows. Not every stored tag closes its quotes. */
const TAG = /(<\/?[a-z][\w-]*(?::[\w-]+)?(?:[\s/](?:(?:[^<>"']|"[^"]*"|'[^']*')*|[^<>]*))?>)|<(?=[a-z])/gi

/** Markup whose typed "<" stay text: before a letter they would hide all that follows, up to the next tag's end. */
export const keepTyped = (markup: string | null | undefined): string =>
  (markup ?? '').replace(TAG, (_, tag?: string) => tag ?? '&lt;')

/** Markup or text without its whole tags. A typed "<" stays. */
export const dropTags = (text: string): string => text.replace(TAG, (sign, tag?: string) => (tag ? '' : sign))

/** The text of some markup. A parsed document has no window: nothing in it runs or loads. */
export function removeHtmlTag(markup: string | null | undefined): string {
  const { body } = new DOMParser().parseFromString(keepTyped(markup), 'text/html')
  for (const element of body.querySelectorAll('script, style')) element.remove()
  return (body.textContent ?? '').replaceAll('\u00a0', '')
}
