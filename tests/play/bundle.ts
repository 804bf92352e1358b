import { createHash } from 'node:crypto'
import fs from 'node:fs'
import { join } from 'node:path'
import { setTimeout as sleep } from 'node:timers/promises'
import { fileURLToPath } from 'node:url'

const root = fileURLToPath(new URL('../..', import.meta.url))
const cache = join(root, '.cache/play')
const SOURCES = ['src', 'assets', 'protocol', 'server', 'content', 'tests/play/program', 'vite.config.ts']
const HOUR = 3_600_000

/** The path of one file with all that `program/` needs. Of the processes that run tests one writes it. */
export async function bundle(): Promise<string> {
  const file = join(cache, `${stampOf(SOURCES)}.cjs`)
  const lock = `${file}.lock`
  fs.mkdirSync(cache, { recursive: true })
  while (!fs.existsSync(file)) {
    if (!claim(lock)) {
      await sleep(20)
      continue
    }
    try {
      clean()
      const fresh = `${file}.${process.pid}`
      fs.writeFileSync(fresh, await build())
      fs.renameSync(fresh, file)
    } finally {
      fs.rmSync(lock, { recursive: true, force: true })
    }
  }
  return file
}

/** Changes with any of the sources. */
function stampOf(paths: string[]): string {
  const hash = createHash('sha1')
  for (const path of paths.map(path => join(root, path)))
    for (const file of fs.statSync(path).isFile() ? [''] : fs.readdirSync(path, { recursive: true })) {
      const found = fs.statSync(join(path, String(file)), { throwIfNoEntry: false })
      hash.update(`${file} ${found?.size} ${found?.mtimeMs}\n`)
    }
  return hash.digest('hex').slice(0, 12)
}

/** A lock of two minutes was left by a process that ended before its time; a busy machine builds for one. */
function claim(lock: string): boolean {
  try {
    fs.mkdirSync(lock)
    return true
  } catch {
    if (ageOf(lock) > 120_000) fs.rmSync(lock, { recursive: true, force: true })
    return false
  }
}

function clean() {
  for (const name of fs.readdirSync(cache)) {
    const path = join(cache, name)
    if (ageOf(path) > HOUR) fs.rmSync(path, { recursive: true, force: true })
  }
}

const ageOf = (path: string) =>
  Date.now() - (fs.statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? Date.now())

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
      rolldownOptions: {
        // The folders of tables also hold files without a table.
        shimMissingExports: true,
        output: {
          format: 'cjs',
          codeSplitting: false,
          banner: 'module.exports = (globalThis, exports) => {',
          footer: '}',
        },
      },
    },
  })
  const [built] = [result].flat()
  if (!built || !('output' in built)) throw new Error('Nothing was built')
  return built.output[0].code
}
