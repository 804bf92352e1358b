/*
 * Compares a screenshot with the reference of the same name, pixel by pixel, and throws when too
 * many differ. Both are decoded to raw pixels first, so the compression of the files doesn't
 * matter. A failure leaves one image with three pictures side by side.
 */
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import pixelmatch from 'pixelmatch'
import sharp from 'sharp'

const folder = (name: string) => fileURLToPath(new URL(`./${name}/`, import.meta.url))
const references = folder('pictures')
const differences = folder('differences')

/** How much of a picture may differ: letters look a little different in each version of the browser. */
const TOLERANCE = 0.002

/**
 * Throws when a picture (a PNG file) isn't what it was; `differences/` then shows where. `UPDATE=1` makes it the
 * new reference.
 */
export async function comparePicture(name: string, picture: Buffer): Promise<void> {
  const reference = `${references}${name}.png`
  const difference = `${differences}${name}.png`
  // Otherwise the difference of an earlier run would outlive a picture that matches again.
  rmSync(difference, { force: true })
  if (process.env.UPDATE) return writeFileSync(reference, await sharp(picture).png({ effort: 10 }).toBuffer())
  // A name without a reference fails here with a file error, so a new picture needs a run with
  // UPDATE first.
  const [now, before] = await Promise.all([pixelsOf(picture), pixelsOf(readFileSync(reference))])
  const { width, height } = now.info
  if (width !== before.info.width || height !== before.info.height)
    throw new Error(`${name} is ${width} × ${height}, not ${before.info.width} × ${before.info.height}`)
  const marked = new Uint8Array(now.data.length)
  const count = pixelmatch(before.data, now.data, marked, width, height, { threshold: 0.2 })
  // A page of 320 × 568 has 181,760 pixels: 363 may differ, 364 are too many.
  if (count <= TOLERANCE * width * height) return
  mkdirSync(differences, { recursive: true })
  writeFileSync(difference, await sideBySide([before.data, now.data, marked], width, height))
  throw new Error(`${name} looks different in ${count} pixels: see ${difference} (before, now, difference)`)
}

/**
 * Four bytes for each pixel, as pixelmatch and the raw input of `sideBySide` need them.
 */
const pixelsOf = (picture: Buffer) => sharp(picture).ensureAlpha().raw().toBuffer({ resolveWithObject: true })

function sideBySide(pictures: Uint8Array[], width: number, height: number) {
  const raw = { width, height, channels: 4 } as const
  // Three pictures 320 wide start at 0, 320 and 640 on a strip of 960.
  return sharp({ create: { width: width * pictures.length, height, channels: 4, background: 'white' } })
    .composite(
      pictures.map((input, place) => ({ input: Buffer.from(input), raw, left: place * width, top: 0 })),
    )
    .png()
    .toBuffer()
}
