// npm run art: draws the game's pictures into .cache/art/out, where the client and its build take them from.
// With --sheets it also writes .cache/art/sheets/FAMILY.png, to look at.
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath, pathToFileURL } from 'node:url'

const root = fileURLToPath(new URL('..', import.meta.url))
const cache = join(root, '.cache/art')
const out = join(cache, 'out')

const folder = join(root, 'assets/art')
const sources = () =>
  readdirSync(folder, { recursive: true })
    .filter(file => file.endsWith('.ts'))
    .sort()
/** Changes with every source of the pictures. */
function stampOf(files) {
  const hash = createHash('sha1')
  for (const file of files) hash.update(file).update(readFileSync(join(folder, file)))
  return hash.digest('hex')
}
/** Node can't run the pictures' TypeScript, so it is bundled first. */
async function load() {
  const { rolldown } = await import('rolldown')
  const file = join(cache, 'draw.mjs')
  const bundle = await rolldown({
    input: join(folder, 'draw/main.ts'),
    platform: 'node',
    external: [/^node:/, 'sharp'],
  })
  await bundle.write({ file, format: 'esm' })
  return import(`${pathToFileURL(file)}?${Date.now()}`)
}

/** Draws what has changed since the last time; returns at once when nothing has. */
export async function drawArt({ log = () => {} } = {}) {
  const stamp = stampOf(sources())
  const stampFile = join(cache, 'stamp')
  const isDrawn = existsSync(join(out, 'manifest.json')) && existsSync(stampFile)
  if (isDrawn && readFileSync(stampFile, 'utf8') === stamp) return
  const { drawAll } = await load()
  await drawAll(join(cache, 'pictures'), out, log)
  writeFileSync(stampFile, stamp)
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  await drawArt({ log: console.log })
  if (process.argv.includes('--sheets')) {
    const { contactSheets } = await load()
    const names = await contactSheets(out, join(cache, 'sheets'))
    console.log(`${names.length} contact sheets in .cache/art/sheets`)
  }
}
