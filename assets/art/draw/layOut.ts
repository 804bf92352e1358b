// Gives the pictures of one group their places on textures.
import type { PackedPicture } from '@/engine/assets/pictures'
import { scaleOf, sourceOf } from '../catalogue'
import { pack } from './pack'
import type { Drawn } from './render'
import { hashOf } from './Store'
import type { Sheet } from './sheets'

const LARGEST = 2048
const PADDING = 2

/** A group's textures, and its pictures on them; `sheet` counts within the group. */
export interface Layout {
  sheets: Sheet[]
  pictures: Record<string, PackedPicture>
}

/** Pictures with the same pixels share a place. `stamp` changes with the code that writes textures. */
export function layOut(drawn: Map<string, Drawn>, stamp: string): Layout {
  const sprites = new Map<string, Drawn & { rim: number }>()
  for (const [path, one] of drawn)
    sprites.set(one.pixels, { ...one, rim: sourceOf(path).family.joins ? PADDING : 0 })
  const list = [...sprites.values()]
  // A picture alone gets a texture that ends where it does, so that it can repeat.
  const padding = list.length > 1 ? PADDING : 0
  const sizes = list.map(({ w, h, rim }) => ({ w: w + 2 * rim + padding, h: h + 2 * rim + padding }))
  const packed = padding ? pack(sizes, LARGEST) : { places: [{ sheet: 0, x: 0, y: 0 }], sheets: sizes }

  const sheets = packed.sheets.map(({ w, h }): Sheet => ({ file: '', width: w, height: h, sprites: [] }))
  const placed = new Map<string, { sheet: number; x: number; y: number }>()
  for (const [i, { pixels, w, h, rim }] of list.entries()) {
    const { sheet, x, y } = packed.places[i]
    sheets[sheet].sprites.push({ pixels, x, y, w, h, rim })
    placed.set(pixels, { sheet, x: x + rim, y: y + rim })
  }
  for (const sheet of sheets) sheet.file = `${hashOf(stamp, JSON.stringify(sheet)).slice(0, 12)}.webp`

  const pictures: Layout['pictures'] = {}
  for (const [path, { pixels, x, y, w, h }] of drawn) {
    const { width, height, slice, reach } = sourceOf(path).recipe
    const scale = scaleOf(sourceOf(path))
    const place = placed.get(pixels)!
    pictures[path] = { ...place, w, h, ox: x / scale, oy: y / scale, width, height, scale, slice, reach }
  }
  return { sheets, pictures }
}
