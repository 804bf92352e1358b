// SVG → pixels without their transparent border, kept in the store under the hash of the SVG.
import sharp from 'sharp'
import { hashOf, type Store } from './Store'

/** What remains of a picture without its transparent border, in texture pixels. */
export interface Drawn {
  /** Names its pixels in the store. */
  pixels: string
  x: number
  y: number
  w: number
  h: number
}
export interface Original {
  svg: string
  scale: number
  keepsBorder: boolean
}

/** `stamp` changes with this code and with the library that renders. */
export async function render({ svg, scale, keepsBorder }: Original, store: Store, stamp: string) {
  const record = `${hashOf(stamp, `${scale} ${keepsBorder}`, svg)}.json`
  const known = store.record<Drawn>(record)
  if (known) return known
  if (svg.includes('NaN')) throw new Error('Its drawing holds NaN')
  const { data, info } = await sharp(Buffer.from(svg), { density: 72 * scale, unlimited: true })
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true })
  const whole = { x: 0, y: 0, w: info.width, h: info.height }
  const { x, y, w, h } = keepsBorder ? whole : visible(data, info.width, info.height)
  const raw = { width: info.width, height: info.height, channels: 4 as const }
  const png = await sharp(data, { raw })
    .extract({ left: x, top: y, width: w, height: h })
    .png({ compressionLevel: 3 })
    .toBuffer()
  const drawn: Drawn = { pixels: hashOf(png), x, y, w, h }
  store.put(`${drawn.pixels}.png`, png)
  store.put(record, JSON.stringify(drawn))
  return drawn
}

/** The smallest rectangle around everything that can be seen; one pixel of an empty picture. */
function visible(data: Buffer, width: number, height: number) {
  let [left, top, right, bottom] = [width, height, -1, -1]
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++)
      if (data[(y * width + x) * 4 + 3] > 2) {
        if (x < left) left = x
        if (x > right) right = x
        if (y < top) top = y
        bottom = y
      }
  if (right < 0) return { x: 0, y: 0, w: 1, h: 1 }
  return { x: left, y: top, w: right - left + 1, h: bottom - top + 1 }
}
