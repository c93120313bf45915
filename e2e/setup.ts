import { build } from 'vite'

/** Where the builds for the tests lie; a setting, so that several runs don't disturb each other. */
export const DIST = process.env.PARK_DIST ?? 'dist'
export const SAMPLES = `${DIST}-samples`

/** Builds the app and the sample pages once; every test file serves them for itself. */
export default async function setup() {
  // The test runner's own mode would build React for development.
  process.env.NODE_ENV = 'production'
  // Vite would check at each start whether it could load our settings without bundling them.
  process.env.VITE_CONFIG_NATIVE_IGNORE_WARNING = 'true'
  await Promise.all([
    build({ logLevel: 'error', build: { outDir: DIST, emptyOutDir: true } }),
    build({
      logLevel: 'error',
      build: { outDir: SAMPLES, emptyOutDir: true, rolldownOptions: { input: 'dev/samples/index.html' } },
    }),
  ])
}
