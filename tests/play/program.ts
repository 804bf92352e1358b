import { createHash } from 'node:crypto'
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmdirSync,
  statSync,
  writeFileSync,
} from 'node:fs'
import { createRequire } from 'node:module'
import { join } from 'node:path'
import { setTimeout as sleep } from 'node:timers/promises'
import { fileURLToPath } from 'node:url'
import { compileFunction } from 'node:vm'
import type * as program from './program/index'

type Program = typeof program
export type Client = Awaited<ReturnType<Program['client']>>
export type Server = Awaited<ReturnType<Program['server']>>

const root = fileURLToPath(new URL('../..', import.meta.url))
const cache = join(root, '.cache/play')
const SOURCES = ['src', 'assets', 'server', 'content', 'tests/play/program', 'vite.config.ts']

type Run = (globals: object, exports: object, require: NodeJS.Require) => void
let code: Promise<Run> | undefined

/**
 * A client or server of its own: all modules run anew, and what they write into `globalThis` stays with them. One
 * file, built once for all tests, since modules by the hundred would take seconds to load for each.
 */
export async function newProgram(): Promise<Program> {
  const run = await (code ??= load())
  const exports = {}
  run(Object.create(globalThis), exports, createRequire(import.meta.url))
  return exports as Program
}

async function load() {
  const file = join(cache, `${stampOf(SOURCES)}.js`)
  await once(file, build)
  return compileFunction(readFileSync(file, 'utf8'), ['globalThis', 'exports', 'require'], {
    filename: file,
  }) as Run
}

/** Changes with any of the sources. */
function stampOf(paths: string[]): string {
  const hash = createHash('sha1')
  const add = (path: string) => {
    const { size, mtimeMs } = statSync(path)
    hash.update(`${path} ${size} ${mtimeMs}\n`)
  }
  for (const path of paths.map(path => join(root, path))) {
    if (statSync(path).isFile()) add(path)
    else
      for (const file of readdirSync(path, { recursive: true, withFileTypes: true }))
        if (file.isFile()) add(join(file.parentPath, file.name))
  }
  return hash.digest('hex').slice(0, 12)
}

/** Of all the processes that run tests one writes the file, the others wait for it. */
async function once(file: string, make: () => Promise<string>) {
  const lock = `${file}.lock`
  mkdirSync(cache, { recursive: true })
  while (!existsSync(file)) {
    if (!claim(lock)) {
      await sleep(20)
      continue
    }
    try {
      writeFileSync(`${file}.new`, await make())
      renameSync(`${file}.new`, file)
    } finally {
      rmdirSync(lock)
    }
  }
}

/** A lock that old was left by a process that ended before its time. */
function claim(lock: string): boolean {
  try {
    mkdirSync(lock)
    return true
  } catch {
    const age = Date.now() - (statSync(lock, { throwIfNoEntry: false })?.mtimeMs ?? Date.now())
    if (age > 30_000) rmdirSync(lock)
    return false
  }
}

async function build(): Promise<string> {
  const vite = await import('vite')
  const result = await vite.build({
    root,
    configFile: join(root, 'vite.config.ts'),
    logLevel: 'error',
    build: {
      ssr: 'tests/play/program/index.ts',
      write: false,
      minify: false,
      sourcemap: 'inline',
      outDir: cache,
      // A folder of tables also holds files without one.
      rolldownOptions: {
        shimMissingExports: true,
        output: { format: 'cjs', codeSplitting: false, keepNames: false },
      },
    },
  })
  const [bundle] = [result].flat()
  if (!bundle || !('output' in bundle)) throw new Error('The client was not built')
  return bundle.output[0].code
}
