import { existsSync, statSync } from 'node:fs'
import { posix, win32 } from 'node:path'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'chrome', 'msedge']
/** Where Windows keeps them: it puts no browser on the PATH. */
const INSTALLED = ['Chromium/Application', 'Google/Chrome/Application', 'Microsoft/Edge/Application']

/** @param {string} file */
const isFile = file => existsSync(file) && statSync(file).isFile()

/**
 * The path of a Chromium, or of a browser made from it: the one that the setting CHROMIUM names, else the first found.
 *
 * @param {Record<string, string | undefined>} environment
 * @param {string} platform
 * @param {(file: string) => boolean} isThere
 */
export function findChromium(environment = process.env, platform = process.platform, isThere = isFile) {
  const { CHROMIUM, PATH = '' } = environment
  const isWindows = platform === 'win32'
  const path = isWindows ? win32 : posix
  const roots = isWindows ? ['ProgramFiles', 'ProgramFiles(x86)', 'LOCALAPPDATA'].map(name => environment[name]) : []
  const folders = [
    ...PATH.split(path.delimiter).filter(Boolean),
    ...roots.flatMap(root => (root ? INSTALLED.map(folder => path.join(root, folder)) : [])),
  ]
  /** @param {string} name */
  const places = name => folders.map(folder => path.join(folder, isWindows ? `${name}.exe` : name))
  return (CHROMIUM ? [CHROMIUM, ...places(CHROMIUM)] : NAMES.flatMap(places)).find(isThere)
}
