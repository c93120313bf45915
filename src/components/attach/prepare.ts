import { browser, transformPic } from '@/corekit'

declare global {
  interface Window {
    /** Another app's browser view that sees to its pictures itself, unless it says that the page runs elsewhere. */
    dd?: { env?: { platform?: string } }
  }
}

/** Photos of the iOS host are large, and in a format that not every browser shows. */
function shrinksPictures(): boolean {
  const isElsewhere = window.dd !== undefined && window.dd.env?.platform !== 'notInDingTalk'
  return window.webkit !== undefined && !browser.versions.messenger && !isElsewhere
}

/** What goes to the server for a chosen file. */
export async function prepare(file: File): Promise<File> {
  if (!file.type.startsWith('image/') || !shrinksPictures()) return file
  return (await transformPic(file)) ?? file
}
