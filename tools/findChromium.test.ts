/*
 * Runs findChromium against made-up environments and file lists, so neither the disk nor the
 * machine's own platform counts.
 */
import { expect, test } from 'vitest'
import { findChromium } from './findChromium.mjs'

/**
 * The empty entry between the colons must be dropped: kept, it would give the relative path
 * "chromium", which the case "nothing" offers.
 */
const LINUX = { PATH: '/usr/local/bin::/usr/bin' }
const WINDOWS = {
  PATH: String.raw`C:\Windows\system32;C:\Tools`,
  ProgramFiles: String.raw`C:\Program Files`,
  'ProgramFiles(x86)': String.raw`C:\Program Files (x86)`,
}
const CHROME = String.raw`C:\Program Files\Google\Chrome\Application\chrome.exe`
const EDGE = String.raw`C:\Program Files (x86)\Microsoft\Edge\Application\msedge.exe`

// The last column is the index in files of the expected hit. Where it is 1, the order of the
// search decides and not that of the files: chromium in the second folder beats google-chrome in
// the first.
test.each([
  ['the first name on the PATH', 'linux', LINUX, ['/usr/local/bin/google-chrome', '/usr/bin/chromium'], 1],
  ['nothing', 'linux', LINUX, ['chromium', '/opt/chromium'], undefined],
  ['the setting, by its path', 'linux', { ...LINUX, CHROMIUM: '/opt/mine' }, ['/usr/bin/chromium', '/opt/mine'], 1],
  ['the setting, by its name', 'linux', { ...LINUX, CHROMIUM: 'mine' }, ['/usr/bin/chromium', '/usr/bin/mine'], 1],
  ['no other than the setting', 'linux', { ...LINUX, CHROMIUM: 'mine' }, ['/usr/bin/chromium'], undefined],
  ['a program on the PATH', 'win32', WINDOWS, [CHROME, String.raw`C:\Tools\chromium.exe`], 1],
  ['an installed browser', 'win32', WINDOWS, [EDGE, CHROME], 1],
  ['the browser that comes with Windows', 'win32', WINDOWS, [EDGE], 0],
])('finds %s', (_, platform, environment, files, found) => {
  const path = findChromium(environment, platform, file => files.includes(file))
  expect(path).toBe(found === undefined ? undefined : files[found])
})
