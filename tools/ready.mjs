// Installs what is missing before the app starts or is tested. Plain JavaScript without packages, since it runs before any
// is there; and in words that an old Node understands as well, or it couldn't say that it is too old.
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { findChromium } from './findChromium.mjs'

const LOCK = 'package-lock.json'
/** Where npm notes what it has installed, whoever told it to. */
const INSTALLED = 'node_modules/.package-lock.json'

/**
 * @param {string} message
 * @returns {never}
 */
function stop(message) {
  console.error(message)
  process.exit(1)
}

function checkNode() {
  const [major = 0, minor = 0] = process.versions.node.split('.').map(Number)
  if (major < 20 || (major === 20 && minor < 19))
    stop(`Node.js 20.19 or later is needed; this is ${process.versions.node}.`)
}

/**
 * @param {string} file
 * @returns {Record<string, { integrity?: string; optional?: boolean }>}
 */
const readPackages = file => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {})

function hasPackages() {
  const installed = readPackages(INSTALLED)
  return Object.entries(readPackages(LOCK)).every(([place, { integrity, optional }]) => {
    const found = installed[place]
    // The first entry is the project itself; optional ones are for other machines.
    return found ? found.integrity === integrity : optional || !place
  })
}

function installPackages() {
  if (hasPackages()) return
  console.log('Installing packages …')
  // On Windows npm is a script, which only a shell can start. Where NODE_ENV is "production", as servers have it, npm leaves
  // out what builds the app.
  if (spawnSync('npm ci --include=dev --no-audit --no-fund', { shell: true, stdio: 'inherit' }).status !== 0) {
    stop('The packages could not be installed. Is there a connection to the package registry?')
  }
}

function installChromium() {
  if (findChromium()) return
  if (process.env.CHROMIUM) stop(`The setting CHROMIUM names no program: ${process.env.CHROMIUM}`)
  const advice = 'The browser tests need Chromium: install it, or name it in the setting CHROMIUM.'
  const isRoot = process.getuid && process.getuid() === 0
  if (!isRoot || !existsSync('/usr/bin/apt-get')) stop(advice)
  console.log('Installing Chromium …')
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
  /** @param {string[]} args */
  const apt = (...args) => spawnSync('apt-get', args, { env, stdio: 'inherit' }).status === 0
  const install = () => apt('install', '-y', '-qq', '--no-install-recommends', 'chromium', 'fonts-noto-cjk')
  if (!install()) apt('update', '-qq')
  if (!findChromium() && !install()) stop(advice)
}

checkNode()
process.chdir(fileURLToPath(new URL('..', import.meta.url)))
installPackages()
if (process.argv.includes('--browser')) installChromium()
