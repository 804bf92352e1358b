// One PNG for each family with all of its pictures side by side, to look at.
import { mkdir, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import sharp from 'sharp'
import type { PackedPicture, PictureManifest } from '@/engine/assets/pictures'
import { sourceOf } from '../catalogue'

const WIDTH = 1600
const GAP = 12

/** A line of the list beside each sheet. */
const describe = (path: string, { width, height, slice }: PackedPicture) =>
  `${path}  ${width} × ${height}${slice ? `  slice ${slice.join(' ')}` : ''}`

/** Up to twice the design size, less when that would make the sheet too long to look at. */
function zoomFor(entries: { w: number; h: number; scale: number }[]) {
  // Sizes are divided by scale, so pictures drawn at different resolutions are compared at design
  // size.
  const widest = Math.max(...entries.map(({ w, scale }) => w / scale))
  const area = entries.reduce((sum, { w, h, scale }) => sum + (w / scale + GAP) * (h / scale + GAP), 0)
  // The second limit keeps the widest picture between the side gaps; the third holds the estimated
  // area near 1.1 squares of WIDTH. A hundred pictures of 200 × 200 need 212 × 212 each with gaps,
  // about 4.5 million, so the zoom falls to about 0.79.
  return Math.min(2, (WIDTH - 2 * GAP) / widest, Math.sqrt((WIDTH * WIDTH * 1.1) / area))
}

/** Reads the packed textures in the folder `out`; writes into `folder`. */
export async function contactSheets(
  manifest: PictureManifest,
  out: string,
  folder: string,
): Promise<string[]> {
  await mkdir(folder, { recursive: true })
  const families = new Map<string, string[]>()
  for (const path of Object.keys(manifest.pictures)) {
    if (path.endsWith('_shadow')) continue
    const { name } = sourceOf(path).family
    families.set(name, [...(families.get(name) ?? []), path])
  }
  const textures = new Map<number, Promise<Buffer>>()
  const texture = (sheet: number) => {
    // The map keeps the promise, not the finished buffer, so pictures that ask at the same time
    // share one decoding. The alpha channel is forced because the raw pixels are read back below
    // as four channels.
    const known =
      textures.get(sheet) ?? sharp(join(out, manifest.sheets[sheet].file)).ensureAlpha().raw().toBuffer()
    textures.set(sheet, known)
    return known
  }
  const write = async ([name, paths]: [string, string[]]) => {
    // Numeric order puts 2 before 10.
    const inOrder = paths.sort((a, b) => a.localeCompare(b, 'en', { numeric: true }))
    const zoom = zoomFor(inOrder.map(path => manifest.pictures[path]))
    let [x, y, row] = [GAP, GAP, 0]
    const layers = await Promise.all(
      inOrder.map(async path => {
        const entry = manifest.pictures[path]
        const k = zoom / entry.scale
        const whole = { width: Math.ceil(entry.w * k), height: Math.ceil(entry.h * k) }
        // Placing must stay ahead of the first await: each callback gets this far before the next
        // one starts, so the shared x, y and row advance in sorted order. With pictures 500 wide,
        // three fit at 12, 524 and 1036; the fourth would end past 1600 and opens a new row.
        if (x + whole.width + GAP > WIDTH) [x, y, row] = [GAP, y + row + GAP, 0]
        const at = { left: x, top: y }
        x += whole.width + GAP
        row = Math.max(row, whole.height)
        const { width, height } = manifest.sheets[entry.sheet]
        const piece = sharp(await texture(entry.sheet), { raw: { width, height, channels: 4 } })
          .extract({ left: entry.x, top: entry.y, width: entry.w, height: entry.h })
          .resize(whole.width, whole.height, { fit: 'fill' })
        return { input: await piece.png().toBuffer(), ...at }
      }),
    )
    const background = sourceOf(paths[0]).family.ground ?? '#4f8fe0'
    await sharp({ create: { width: WIDTH, height: y + row + GAP, channels: 3, background } })
      .composite(layers)
      .png()
      .toFile(join(folder, `${name}.png`))
    await writeFile(
      join(folder, `${name}.txt`),
      inOrder.map(path => describe(path, manifest.pictures[path])).join('\n'),
    )
    return name
  }
  return Promise.all([...families].map(write))
}
