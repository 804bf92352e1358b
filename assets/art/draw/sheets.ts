// Puts finished pictures on a shared texture.
import { createHash } from 'node:crypto'
import { join } from 'node:path'
import sharp from 'sharp'
import { store } from './store'

export interface Sheet {
  width: number
  height: number
  /** The rims of joining tiles are repeated outwards by `rim` pixels. */
  sprites: { pixels: string; x: number; y: number; w: number; h: number; rim: number }[]
}

/** Writes the texture into `out` under a name that tells its content; returns the name. */
export async function writeSheet({ width, height, sprites }: Sheet, cache: string, out: string) {
  const texture = Buffer.alloc(width * height * 4)
  for (const { pixels, x, y, w, h, rim } of sprites) {
    const picture = await sharp(join(cache, `${pixels}.png`))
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
    .webp({ quality: 78, alphaQuality: 80, effort: 4, smartSubsample: true })
    .toBuffer()
  const file = `${createHash('sha1').update(image).digest('hex').slice(0, 12)}.webp`
  await store(join(out, file), image)
  return file
}
