// Draws single pictures, in a process of its own among several: SVG → pixels without their transparent border, kept in
// the cache under the hash of the SVG.
import { createHash } from 'node:crypto'
import { existsSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import sharp from 'sharp'
import { picture, scaleOf, sourceOf } from '../catalogue'
import { store } from './store'

/** What remains of a picture without its transparent border, in texture pixels. */
export interface Drawn {
  path: string
  /** Names its pixels in the cache. */
  pixels: string
  x: number
  y: number
  w: number
  h: number
}

const hashOf = (content: string | Buffer) => createHash('sha1').update(content).digest('hex').slice(0, 20)

async function draw(path: string, cache: string): Promise<Drawn> {
  const svg = picture(path)!.svg()
  const scale = scaleOf(sourceOf(path))
  const known = join(cache, `${hashOf(`${scale} ${svg}`)}.json`)
  if (existsSync(known)) return { ...JSON.parse(await readFile(known, 'utf8')), path }
  if (svg.includes('NaN')) throw new Error(`${path}: its drawing holds NaN`)
  const { data, info } = await sharp(Buffer.from(svg), { density: 72 * scale, unlimited: true })
    .ensureAlpha()
    .raw()
    .toBuffer({ resolveWithObject: true })
  const whole = { x: 0, y: 0, w: info.width, h: info.height }
  const { x, y, w, h } = sourceOf(path).family.apart ? whole : visible(data, info.width, info.height)
  const raw = { width: info.width, height: info.height, channels: 4 as const }
  const png = await sharp(data, { raw })
    .extract({ left: x, top: y, width: w, height: h })
    .png({ compressionLevel: 3 })
    .toBuffer()
  const pixels = hashOf(png)
  await store(join(cache, `${pixels}.png`), png)
  const drawn = { pixels, x, y, w, h }
  await store(known, JSON.stringify(drawn))
  return { ...drawn, path }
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

export const drawSome = (paths: string[], cache: string): Promise<Drawn[]> =>
  Promise.all(paths.map(path => draw(path, cache)))
