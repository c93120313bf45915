import { readdirSync, readFileSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { defineConfig } from 'vitest/config'
import { iconSprite } from './tools/iconSprite.ts'
import { readings } from './tools/readings.ts'

// Servers may have "production" here, and React can't be tested as it is built for that.
process.env.NODE_ENV = 'test'

const shared = { resolve: { tsconfigPaths: true }, plugins: [iconSprite(), readings()] }

/** Workers run one file after another with the same modules and the same stand-in for a browser: that halves the time. */
const unit = { environment: 'jsdom', isolate: false, unstubGlobals: true, setupFiles: 'tools/unitSetup.ts' } as const

/** Tests that replace modules would do so for all that follow, and get workers of their own. */
const replacing = ['src', 'dev', 'tools'].flatMap(folder =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => /\.test\.tsx?$/.test(file))
    .map(file => `${folder}/${file}`.replaceAll('\\', '/'))
    .filter(file => /vi\.(mock|resetModules)\(/.test(readFileSync(file, 'utf8'))),
)

export default defineConfig({
  test: {
    // Journeys often wait: for a drawing, or for an answer that takes its time.
    maxWorkers: Math.round(availableParallelism() * 1.5),
    projects: [
      {
        ...shared,
        test: { ...unit, name: 'unit', include: ['{src,dev,tools}/**/*.test.{ts,tsx}'], exclude: replacing },
      },
      { ...shared, test: { ...unit, name: 'unit-alone', include: replacing, isolate: true } },
      {
        ...shared,
        test: {
          name: 'journeys',
          include: ['e2e/**/*.test.ts'],
          globalSetup: 'e2e/setup.ts',
          isolate: false,
          // So long only where a machine has much else to do.
          testTimeout: 180_000,
          hookTimeout: 60_000,
          expect: { poll: { timeout: 40_000 } },
        },
      },
    ],
  },
})
