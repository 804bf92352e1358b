// Draws all pictures, packs them into shared textures and writes the manifest that the client finds them by.
import { fork } from 'node:child_process'
import { createHash } from 'node:crypto'
import { mkdir, readdir, rm, writeFile } from 'node:fs/promises'
import { availableParallelism } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import sharp from 'sharp'
import { allPictures, picture, scaleOf, sourceOf } from '../catalogue'
import type { Recipe, Slice } from '../families/family'
import { pack } from './pack'
import { type Drawn, drawSome } from './render'

export interface Manifest {
  sheets: { file: string; width: number; height: number }[]
  pictures: Record<string, Entry>
}
/** x, y, w, h: where it lies on its sheet, in texture pixels. The rest is in design pixels. */
interface Entry {
  sheet: number
  x: number
  y: number
  w: number
  h: number
  /** Where the rectangle lies inside the whole picture, and how large that is. */
  ox: number
  oy: number
  width: number
  height: number
  /** Texture pixels for each design pixel. */
  scale: number
  slice?: Slice
}

const LARGEST = 2048
const PADDING = 2
type Log = (line: string) => void

// ---------------------------------------------------------------- drawing, in one process for each core
const BATCH = 4
interface Answer {
  drawn?: Drawn[]
  error?: string
}
function drawInProcesses(paths: string[], cache: string): Promise<Drawn[]> {
  // the largest first, so that all processes end together
  const size = (path: string) => picture(path)!.width * picture(path)!.height
  const waiting = [...paths].sort((a, b) => size(b) - size(a))
  const done: Drawn[] = []
  const worker = () =>
    new Promise<void>((finish, fail) => {
      const child = fork(fileURLToPath(import.meta.url), ['draw', cache])
      const next = () => (waiting.length ? child.send(waiting.splice(0, BATCH)) : child.disconnect())
      child.on('message', ({ drawn = [], error }: Answer) => {
        if (error) fail(new Error(error))
        done.push(...drawn)
        if (error) child.kill()
        else next()
      })
      child.on('error', fail)
      child.on('exit', code => (code ? fail(new Error(`drawing stopped with exit code ${code}`)) : finish()))
      next()
    })
  const workers = Math.min(availableParallelism(), Math.ceil(paths.length / BATCH))
  return Promise.all(Array.from({ length: workers }, worker)).then(() => done)
}
if (process.argv[2] === 'draw' && process.send) {
  process.on('disconnect', () => process.exit())
  process.on('message', (paths: string[]) => {
    drawSome(paths, process.argv[3]).then(
      drawn => process.send!({ drawn } satisfies Answer),
      error => process.send!({ error: String(error?.stack ?? error) } satisfies Answer),
    )
  })
}

// ---------------------------------------------------------------- shared textures
interface Sprite {
  drawn: Drawn
  /** Rims of joining tiles are repeated outwards by so many pixels. */
  rim: number
}
async function compose(sprites: Sprite[], places: { x: number; y: number }[], size: Size, cache: string) {
  const layers = await Promise.all(
    sprites.map(async ({ drawn, rim }, i) => {
      const file = join(cache, `${drawn.pixels}.png`)
      const around = { top: rim, bottom: rim, left: rim, right: rim, extendWith: 'copy' as const }
      const input = rim ? await sharp(file).extend(around).png({ compressionLevel: 1 }).toBuffer() : file
      return { input, left: places[i].x, top: places[i].y }
    }),
  )
  const empty = { ...size, channels: 4 as const, background: { r: 0, g: 0, b: 0, alpha: 0 } }
  return sharp({ create: empty })
    .composite(layers)
    .webp({ quality: 90, alphaQuality: 95, effort: 3, smartSubsample: true })
    .toBuffer()
}
interface Size {
  width: number
  height: number
}

/** A texture that ends where its picture does, so that it can repeat. */
const alone = ({ w, h }: Drawn) => ({ places: [{ sheet: 0, x: 0, y: 0 }], sheets: [{ w, h }] })

async function packGroup(drawn: Drawn[], manifest: Manifest, cache: string, out: string) {
  // pictures with the same pixels share them
  const sprites = new Map<string, Sprite>()
  for (const one of drawn)
    sprites.set(one.pixels, { drawn: one, rim: sourceOf(one.path).family.joins ? PADDING : 0 })
  const list = [...sprites.values()]
  const sizes = list.map(({ drawn: { w, h }, rim }) => ({
    w: w + 2 * rim + PADDING,
    h: h + 2 * rim + PADDING,
  }))
  const { places, sheets } = list.length > 1 ? pack(sizes, LARGEST) : alone(list[0].drawn)
  const first = manifest.sheets.length
  for (const { w: width, h: height } of sheets) manifest.sheets.push({ file: '', width, height })
  for (const one of drawn) {
    const i = list.indexOf(sprites.get(one.pixels)!)
    const { width, height, slice } = picture(one.path)!
    const { rim } = list[i]
    const scale = scaleOf(sourceOf(one.path))
    manifest.pictures[one.path] = {
      sheet: first + places[i].sheet,
      x: places[i].x + rim,
      y: places[i].y + rim,
      w: one.w,
      h: one.h,
      ox: one.x / scale,
      oy: one.y / scale,
      width,
      height,
      scale,
      ...(slice && { slice }),
    }
  }
  await Promise.all(
    sheets.map(async ({ w: width, h: height }, sheet) => {
      const here = list.map((_, i) => i).filter(i => places[i].sheet === sheet)
      const image = await compose(
        here.map(i => list[i]),
        here.map(i => places[i]),
        { width, height },
        cache,
      )
      const file = `${createHash('sha1').update(image).digest('hex').slice(0, 12)}.webp`
      await writeFile(join(out, file), image)
      manifest.sheets[first + sheet].file = file
    }),
  )
}

/** Draws everything that has changed, then packs all of it into the folder `out`. */
export async function drawAll(cache: string, out: string, log: Log): Promise<void> {
  await mkdir(cache, { recursive: true })
  await mkdir(out, { recursive: true })
  const start = performance.now()
  // Paths that share a recipe are drawn once.
  const shared = new Map<Recipe, string[]>()
  for (const path of allPictures()) {
    const { recipe } = sourceOf(path)
    shared.set(recipe, [...(shared.get(recipe) ?? []), path])
  }
  const once = await drawInProcesses(
    [...shared.values()].map(([first]) => first),
    cache,
  )
  const drawn = once.flatMap(one => shared.get(sourceOf(one.path).recipe)!.map(path => ({ ...one, path })))
  drawn.sort((a, b) => (a.path < b.path ? -1 : 1)) // equal art gives equal sheets
  log(`${drawn.length} pictures drawn in ${((performance.now() - start) / 1000).toFixed(1)} s`)

  const groups = new Map<string, Drawn[]>()
  for (const one of drawn) {
    const { family } = sourceOf(one.path)
    const group = family.apart ? one.path : (family.group ?? family.name)
    groups.set(group, [...(groups.get(group) ?? []), one])
  }
  const manifest: Manifest = { sheets: [], pictures: {} }
  await Promise.all([...groups.keys()].sort().map(name => packGroup(groups.get(name)!, manifest, cache, out)))
  await writeFile(join(out, 'manifest.json'), JSON.stringify(manifest))
  const kept = new Set(['manifest.json', ...manifest.sheets.map(sheet => sheet.file)])
  for (const file of await readdir(out)) if (!kept.has(file)) await rm(join(out, file))
  log(`${manifest.sheets.length} textures in ${((performance.now() - start) / 1000).toFixed(1)} s`)
}
export { contactSheets } from './contact'
