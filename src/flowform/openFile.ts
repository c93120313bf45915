import { previewPath } from '@/components/preview/previewPath'
import { browser, download } from '@/corekit'

/** Android shows a file above the page; the other phones open it themselves. */
export function openFile(file: { url: string; name: string; ID?: number }, goTo: (path: string) => void): void {
  if (browser.versions.android) goTo(previewPath(file))
  else download(file.url)
}
