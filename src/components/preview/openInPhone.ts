import { browser, download, previewFile } from '@/corekit'
import { previewPath } from './previewPath'

interface StoredFile {
  ID: number
  name: string
  /** Where it is stored. */
  path: string
  /** What the phone's own viewer opens. */
  url: string
}

/** Opens a file in the phone's viewer; without one, in a page above this one on Android, else as a download. */
export async function openInPhone({ ID, name, path, url }: StoredFile, goTo: (path: string) => void): Promise<void> {
  if (await previewFile(url)) return
  if (browser.versions.android) goTo(previewPath({ url: path, name, ID }))
  else download(path)
}
