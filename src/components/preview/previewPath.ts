import type { Id } from '@/corekit'

interface PreviewedFile {
  /** Stored path or address. */
  url: string
  name: string
  ID?: Id
}

/** The address of a file's preview, beneath a page that stands in a `withAttachPreviewRoute`. */
export const previewPath = ({ url, name, ID }: PreviewedFile): string =>
  `preview/${encodeURIComponent(url.replaceAll('/', '*'))}/${encodeURIComponent(name)}/${ID}`

/** The file's path or address again. Some stored paths begin with the sign for the server's root. */
export const readPreviewPath = (url: string): string => url.replaceAll('*', '/').replace(/^~\//, '')
