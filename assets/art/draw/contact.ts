// One PNG for each family with all of its pictures side by side, to look at.
import { mkdir, readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import sharp from 'sharp'
import { familyOf } from '../catalogue'
import type { Manifest } from './main'

const WIDTH = 1600
const GAP = 12

/** Reads the packed textures in `out`; writes into `folder`. */
export async function contactSheets(out: string, folder: string): Promise<string[]> {
  await mkdir(folder, { recursive: true })
  const manifest: Manifest = JSON.parse(await readFile(join(out, 'manifest.json'), 'utf8'))
  const families = new Map<string, string[]>()
  for (const path of Object.keys(manifest.pictures)) {
    const { name } = familyOf(path)!
    families.set(name, [...(families.get(name) ?? []), path])
  }
  const textures = new Map<number, Promise<Buffer>>()
  const texture = (sheet: number) => {
    const known = textures.get(sheet) ?? sharp(join(out, manifest.sheets[sheet].file)).raw().toBuffer()
    textures.set(sheet, known)
    return known
  }
  const write = async ([name, paths]: [string, string[]]) => {
    const inOrder = paths.sort((a, b) => a.localeCompare(b, 'en', { numeric: true }))
    let [x, y, row] = [GAP, GAP, 0]
    const layers = await Promise.all(
      inOrder.map(async path => {
        const entry = manifest.pictures[path]
        const shrink = Math.min(1, (WIDTH - 2 * GAP) / (entry.width * 2))
        const whole = {
          width: Math.ceil(entry.width * 2 * shrink),
          height: Math.ceil(entry.height * 2 * shrink),
        }
        if (x + whole.width + GAP > WIDTH) [x, y, row] = [GAP, y + row + GAP, 0]
        const at = { left: Math.round(x + entry.ox * 2 * shrink), top: Math.round(y + entry.oy * 2 * shrink) }
        x += whole.width + GAP
        row = Math.max(row, whole.height)
        const { width, height } = manifest.sheets[entry.sheet]
        const piece = sharp(await texture(entry.sheet), { raw: { width, height, channels: 4 } })
          .extract({ left: entry.x, top: entry.y, width: entry.w, height: entry.h })
          .resize(Math.max(1, Math.round((entry.w / entry.scale) * 2 * shrink)))
        return { input: await piece.png().toBuffer(), ...at }
      }),
    )
    const background = familyOf(paths[0])!.ground ?? '#4f8fe0'
    await sharp({ create: { width: WIDTH, height: y + row + GAP, channels: 3, background } })
      .composite(layers)
      .png()
      .toFile(join(folder, `${name}.png`))
    await writeFile(join(folder, `${name}.txt`), inOrder.join('\n'))
    return name
  }
  return Promise.all([...families].map(write))
}
