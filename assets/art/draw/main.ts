// Draws all pictures, packs them into shared textures and writes the manifest that the client finds them by.
import { mkdir, readdir, rm } from 'node:fs/promises'
import { join } from 'node:path'
import type { PictureManifest } from '@/engine/assets/pictures'
import { allPictures, picture, scaleOf, sourceOf } from '../catalogue'
import { groupOf, type Recipe } from '../families/family'
import { pack } from './pack'
import { answer, inProcesses } from './processes'
import { type Drawn, drawSome } from './render'
import { type Sheet, writeSheet } from './sheets'
import { store } from './store'

export { contactSheets } from './contact'

const LARGEST = 2048
const PADDING = 2
const BATCH = 4
type Log = (line: string) => void

/** What the processes do: draw some pictures, or put finished ones on a texture. */
type Task = { cache: string } & ({ draw: string[] } | { index: number; sheet: Sheet; out: string })
answer(async (task: Task) =>
  'draw' in task
    ? drawSome(task.draw, task.cache)
    : { index: task.index, file: await writeSheet(task.sheet, task.cache, task.out) },
)

/** Paths that share a recipe are drawn once. */
async function drawPictures(cache: string): Promise<Drawn[]> {
  const shared = new Map<Recipe, string[]>()
  for (const path of allPictures()) {
    const { recipe } = sourceOf(path)
    shared.set(recipe, [...(shared.get(recipe) ?? []), path])
  }
  // Neighbours stay together: a thing and its shadow come from one drawing. The largest go first, so that all
  // processes end together.
  const order = [...shared]
  const batches = Array.from({ length: Math.ceil(order.length / BATCH) }, (_, i) =>
    order.slice(i * BATCH, (i + 1) * BATCH),
  )
  const size = (batch: typeof order) => batch.reduce((sum, [{ width, height }]) => sum + width * height, 0)
  const tasks = batches
    .sort((a, b) => size(b) - size(a))
    .map((batch): Task => ({ cache, draw: batch.map(([, [first]]) => first) }))
  const drawn = (await inProcesses<Task, Drawn[]>(tasks)).flat()
  return drawn
    .flatMap(one => shared.get(sourceOf(one.path).recipe)!.map(path => ({ ...one, path })))
    .sort((a, b) => (a.path < b.path ? -1 : 1)) // equal art gives equal textures
}

/** Lays the pictures of one group on textures. Those with the same pixels share them. */
function layOut(drawn: Drawn[], sheets: Sheet[], pictures: PictureManifest['pictures']) {
  const sprites = new Map<string, Drawn & { rim: number }>()
  for (const one of drawn)
    sprites.set(one.pixels, { ...one, rim: sourceOf(one.path).family.joins ? PADDING : 0 })
  const list = [...sprites.values()]
  const sizes = list.map(({ w, h, rim }) => ({ w: w + 2 * rim + PADDING, h: h + 2 * rim + PADDING }))
  // A picture alone gets a texture that ends where it does, so that it can repeat.
  const packed =
    list.length > 1
      ? pack(sizes, LARGEST)
      : { places: [{ sheet: 0, x: 0, y: 0 }], sheets: [{ w: list[0].w, h: list[0].h }] }
  const first = sheets.length
  for (const { w, h } of packed.sheets) sheets.push({ width: w, height: h, sprites: [] })
  const placed = new Map<string, { sheet: number; x: number; y: number }>()
  for (const [i, { pixels, w, h, rim }] of list.entries()) {
    const { sheet, x, y } = packed.places[i]
    sheets[first + sheet].sprites.push({ pixels, x, y, w, h, rim })
    placed.set(pixels, { sheet: first + sheet, x: x + rim, y: y + rim })
  }
  for (const { path, pixels, x, y, w, h } of drawn) {
    const { width, height, slice, reach } = picture(path)!
    const scale = scaleOf(sourceOf(path))
    const offset = { ox: x / scale, oy: y / scale }
    pictures[path] = {
      ...placed.get(pixels)!,
      w,
      h,
      ...offset,
      width,
      height,
      scale,
      ...(slice && { slice }),
      ...(reach && { reach }),
    }
  }
}

/** Draws everything that has changed, then packs all of it into the folder `out`. */
export async function drawAll(cache: string, out: string, log: Log): Promise<void> {
  await mkdir(cache, { recursive: true })
  await mkdir(out, { recursive: true })
  const start = performance.now()
  const seconds = () => `${((performance.now() - start) / 1000).toFixed(1)} s`
  const drawn = await drawPictures(cache)
  log(`${drawn.length} pictures drawn in ${seconds()}`)

  const groups = new Map<string, Drawn[]>()
  for (const one of drawn) {
    const group = groupOf(sourceOf(one.path).family, one.path)
    groups.set(group, [...(groups.get(group) ?? []), one])
  }
  const sheets: Sheet[] = []
  const pictures: PictureManifest['pictures'] = {}
  for (const name of [...groups.keys()].sort()) layOut(groups.get(name)!, sheets, pictures)
  const tasks = sheets.map((sheet, index): Task => ({ cache, index, sheet, out }))
  const files: string[] = []
  for (const { index, file } of await inProcesses<Task, { index: number; file: string }>(tasks))
    files[index] = file

  const manifest: PictureManifest = {
    sheets: sheets.map(({ width, height }, i) => ({ file: files[i], width, height })),
    pictures,
  }
  await store(join(out, 'manifest.json'), JSON.stringify(manifest))
  const kept = new Set(['manifest.json', ...files])
  for (const file of await readdir(out))
    if (file.endsWith('.webp') && !kept.has(file)) await rm(join(out, file), { force: true })
  log(`${sheets.length} textures in ${seconds()}`)
}
