const reads = (pattern: RegExp) => pattern.test(navigator.userAgent)

/** What the page runs in. */
export const browser = {
  versions: {
    get android() {
      return reads(/Android/i)
    },
    get ios() {
      return this.iPhone || this.iPad
    },
    get iPhone() {
      return reads(/iPhone|iPod/)
    },
    get iPad() {
      // An iPad calls itself a Mac; no Mac has a touch screen.
      return reads(/iPad/) || (reads(/Macintosh/) && navigator.maxTouchPoints > 1)
    },
    get messenger() {
      return reads(/MicroMessenger/i)
    },
  },
}

/** The server's code for the platform: 1 Android, 2 iOS, nothing elsewhere. */
export function getPlatformCode(): 1 | 2 | undefined {
  if (browser.versions.android) return 1
  return browser.versions.ios ? 2 : undefined
}

export const getPhone = getPlatformCode
