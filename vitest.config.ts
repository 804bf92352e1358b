import v8 from 'node:v8'
import { defineConfig } from 'vitest/config'
import { BaseSequencer, type TestSpecification } from 'vitest/node'
import vite from './vite.config.ts'

// A game makes many short-lived objects. With the default of 16 MB a sixth of the time went into clearing them away.
v8.setFlagsFromString('--min-semi-space-size=16')
v8.setFlagsFromString('--max-semi-space-size=64')
// The threads of the tests keep all processors busy themselves.
v8.setFlagsFromString('--no-parallel-scavenge')

/**
 * Files that play for long in one thread: begun last, they would keep the whole run waiting. Each pattern goes before
 * those above it.
 */
const LONG = [
  /tests\/play\//,
  /tests\/(monkey|hostile|gallery)\/|tests\/play\/(start|lines|rallies|tutorial|quests\/(road|ways))/,
  /tests\/walk\/|tests\/play\/lines\/(choices|numbers|panels|waysOut)/,
  /tests\/walk\/(doubleTaps\/)?rich/,
]

/** Only a test that hangs fails by the wall clock: on a busy machine the longest take several minutes. */
const LIMIT = { testTimeout: 900_000, hookTimeout: 900_000 }

class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const rank = ({ moduleId }: TestSpecification) => LONG.findLastIndex(pattern => pattern.test(moduleId))
    return (await super.sort(files)).sort((a, b) => rank(b) - rank(a))
  }
}

export default defineConfig({
  ...vite,
  test: {
    // The client logs a lot: only what belongs to a failed test is worth reading.
    silent: 'passed-only',
    // A failed play test would print half the scene tree.
    diff: { maxDepth: 4 },
    sequence: { sequencer: LongestFirst },
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          include: ['{src,assets,content,protocol,server,scripts,tests}/**/*.test.{ts,tsx}'],
          exclude: ['tests/{browser,phone}/**', '**/node_modules/**'],
          // The files share a few threads; what keeps them apart is the setup.
          pool: 'threads',
          isolate: false,
          setupFiles: 'tests/setup.ts',
          ...LIMIT,
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts'],
          globalSetup: 'tests/browser/setup.ts',
          ...LIMIT,
          expect: { poll: { timeout: 120_000 } },
        },
      },
      {
        extends: true,
        test: {
          name: 'phone',
          include: ['tests/phone/**/*.test.ts'],
          ...LIMIT,
        },
      },
    ],
  },
})
