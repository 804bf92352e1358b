/*
 * Renders each icon to pixels and fails with the paths of those whose solid parts reach the edge.
 */
import sharp from 'sharp'
import { expect, it } from 'vitest'
import { picture } from '#/assets/art/catalogue'
import { ICON_NAMES } from '#/assets/art/icons/icons'

/** Whether something solid touches the rim of a picture: it was cut off there. */
async function isCut(path: string) {
  const { data, info } = await sharp(Buffer.from(picture(path)!.svg()))
    .raw()
    .toBuffer({ resolveWithObject: true })
  // The fourth byte of a pixel is its alpha: at width 100 with 4 channels, (2, 1) reads byte 411.
  // Up to 200 of 255 passes, so a faint shadow may touch the rim.
  const solid = (x: number, y: number) => data[(y * info.width + x) * info.channels + 3]! > 200
  const [right, bottom] = [info.width - 1, info.height - 1]
  const along = [...Array(Math.max(right, bottom)).keys()]
  return along.some(i => solid(i, 0) || solid(i, bottom) || solid(0, i) || solid(right, i))
}

it('icons fit into their pictures', async () => {
  const paths = ICON_NAMES.map(name => `icon/${name}`)
  // `Promise.all` keeps the order of the paths, so `cut[i]` belongs to `paths[i]`.
  const cut = await Promise.all(paths.map(isCut))
  expect(paths.filter((_, i) => cut[i])).toEqual([])
})
