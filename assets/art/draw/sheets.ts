// Puts finished pictures on a shared texture.
import sharp from 'sharp'
import type { Store } from './Store'

export interface Sheet {
  /** Its name in the store and in the client: a hash of all that it is made from. */
  file: string
  width: number
  height: number
  /** The rims of joining tiles are repeated outwards by `rim` pixels. */
  sprites: { pixels: string; x: number; y: number; w: number; h: number; rim: number }[]
}

export async function writeSheet({ file, width, height, sprites }: Sheet, store: Store) {
  const texture = Buffer.alloc(width * height * 4)
  for (const { pixels, x, y, w, h, rim } of sprites) {
    const picture = await sharp(store.path(`${pixels}.png`))
      .ensureAlpha()
      .raw()
      .toBuffer()
    for (let row = -rim; row < h + rim; row++) {
      const from = Math.min(Math.max(row, 0), h - 1) * w * 4
      const to = ((y + rim + row) * width + x + rim) * 4
      picture.copy(texture, to, from, from + w * 4)
      for (let i = 1; i <= rim; i++) {
        picture.copy(texture, to - i * 4, from, from + 4)
        picture.copy(texture, to + (w - 1 + i) * 4, from + (w - 1) * 4, from + w * 4)
      }
    }
  }
  const image = await sharp(texture, { raw: { width, height, channels: 4 } })
    .webp({ quality: 75, alphaQuality: 75, effort: 4 })
    .toBuffer()
  store.put(file, image)
}
