import { defineConfig } from 'vitest/config'
import { iconSprite } from './tools/iconSprite'

const shared = { resolve: { tsconfigPaths: true }, plugins: [iconSprite()] }

export default defineConfig({
  test: {
    projects: [
      { ...shared, test: { name: 'unit', include: ['{src,dev,tools}/**/*.test.{ts,tsx}'] } },
      {
        ...shared,
        test: {
          name: 'journeys',
          include: ['e2e/**/*.test.ts'],
          globalSetup: 'e2e/setup.ts',
          testTimeout: 30_000,
          hookTimeout: 30_000,
          // As long as a page waits for what a person looks for.
          expect: { poll: { timeout: 8000 } },
        },
      },
    ],
  },
})
