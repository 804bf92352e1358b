// Draws the game's pictures ahead of time into .cache/art/out, where the client and its build take them from.
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath, pathToFileURL } from 'node:url'
import { rolldown } from 'rolldown'
import { store } from './store'

const root = fileURLToPath(new URL('../../../', import.meta.url))
const sources = join(root, 'assets/art')
const cache = join(root, '.cache/art')
/** The manifest and the textures. */
const out = join(cache, 'out')

interface Options {
  log?(line: string): void
}

/** Changes with every source of the pictures. */
function stampOfSources() {
  const hash = createHash('sha1')
  const files = readdirSync(sources, { recursive: true, encoding: 'utf8' }).filter(file =>
    file.endsWith('.ts'),
  )
  for (const file of files.sort()) hash.update(file).update(readFileSync(join(sources, file)))
  return hash.digest('hex')
}
/** The drawing itself runs in several processes, which need it as one file of plain JavaScript. */
async function load(): Promise<typeof import('./main')> {
  const file = join(cache, 'draw.mjs')
  const input = join(sources, 'draw/main.ts')
  const bundle = await rolldown({ input, platform: 'node', external: [/^node:/, 'sharp'] })
  const { output } = await bundle.generate({ format: 'esm', codeSplitting: false })
  await bundle.close()
  mkdirSync(cache, { recursive: true })
  await store(file, output[0].code)
  return import(/* @vite-ignore */ `${pathToFileURL(file)}?${Date.now()}`)
}

/** Draws what has changed since the last time; returns at once when nothing has. */
export async function drawArt({ log = () => {} }: Options = {}): Promise<void> {
  const stamp = stampOfSources()
  const stampFile = join(cache, 'stamp')
  const isDrawn = existsSync(join(out, 'manifest.json')) && existsSync(stampFile)
  if (isDrawn && readFileSync(stampFile, 'utf8') === stamp) return
  log('Drawing the pictures; this takes half a minute the first time …')
  const { drawAll } = await load()
  await drawAll(join(cache, 'pictures'), out, log)
  writeFileSync(stampFile, stamp)
}

/** One PNG a family, to look at, in .cache/art/sheets. */
export async function drawContactSheets({ log = () => {} }: Options = {}): Promise<void> {
  const { contactSheets } = await load()
  const names = await contactSheets(out, join(cache, 'sheets'))
  log(`${names.length} contact sheets in .cache/art/sheets`)
}
