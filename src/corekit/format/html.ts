/** Whether some markup shows nothing. */
export const isBlankHtml = (markup: string | null | undefined): boolean =>
  !/<(img|video|audio|iframe|hr)\b/i.test(markup ?? '') && !removeHtmlTag(markup).trim()

/** The text of some markup. A parsed document has no window: nothing in it runs or loads. */
export function removeHtmlTag(markup: string | null | undefined): string {
  const { body } = new DOMParser().parseFromString(markup ?? '', 'text/html')
  for (const element of body.querySelectorAll('script, style')) element.remove()
  return (body.textContent ?? '').replaceAll('\u00a0', '')
}
