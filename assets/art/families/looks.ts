// image/newUserInfo/…: what players put on: frames around their heads, and patches of castles. The bag shows the same.
import { edge, place, rect, shape, stroke } from '../core/svg'
import { icon } from '../icons/icons'
import { ENAMEL, type Field, INK, vertical } from '../ui/enamel'
import { star } from '../ui/marks'
import { CASTLES } from '../world/castles'
import { fitted } from './armies'
import { centred, each, type Family, type Recipe } from './family'
import { SCALE, SIZE } from './items'

/**
 * Draws frames for heads, name plates and castles, partly for the user's own folder and partly for
 * the bag. A head frame is one recipe listed under two paths, so both show the same picture.
 * Castles are built twice instead, since the two uses want different edges and shadows. Size and
 * scale come from items.
 */
const USER = 'image/newUserInfo/'

/**
 * Starts at the top, at -90 degrees, and goes clockwise, since y points down. With n = 8 the steps
 * are 45 degrees, so odd places lie on the diagonals.
 */
const ringOf = (draw: (angle: number, i: number) => string, n: number) =>
  Array.from({ length: n }, (_, i) => draw((i / n) * 2 * Math.PI - Math.PI / 2, i)).join('')
const headFrame = (paint: string[], decoration: () => string): Recipe =>
  centred(132, 132, () => {
    // Both strokes run along the same square, from -50 to 50. The ink is 15 wide and the paint 9,
    // so 3 of ink show on either side.
    const ring = (inset: number, width: number, colour: string) =>
      rect(
        -54 + inset,
        -54 + inset,
        108 - 2 * inset,
        108 - 2 * inset,
        28 - inset,
        'none',
        `stroke="${colour}" stroke-width="${width}"`,
      )
    return ring(4, 15, INK) + ring(4, 9, vertical(paint, 0.4)) + decoration()
  })
const HEAD_FRAMES: Record<string, Recipe> = {
  laurel: headFrame(
    ENAMEL.green,
    () =>
      ringOf((a, i) => {
        // The leaf is drawn lying along x around its own origin, so that place can turn it on the
        // spot.
        const leaf =
          shape('M-9 0q9 -9 18 0q-9 9 -18 0z', '#2f8f35', edge(INK, 2.5)) +
          shape('M-7 0q7 -6 14 -1z', '#b4f06a')
        // The tilt follows the ring, with 60 or 110 degrees added in turn, so neighbouring leaves
        // spread to different sides.
        return place(Math.cos(a) * 53, Math.sin(a) * 53, leaf, {
          tilt: (a * 180) / Math.PI + (i % 2 ? 60 : 110),
        })
      }, 18) + place(0, 51, star(0, 0, 11)),
  ),
  cogs: headFrame(['#fff0a8', '#ffc93f', '#c9741a'], () =>
    [-48, 48].flatMap(x => [-48, 48].map(y => icon('gear', x, y, 34))).join(''),
  ),
  lanterns: headFrame(ENAMEL.red, () =>
    [
      [-45, -42, 36],
      [45, -42, 36],
      [-47, 41, 28],
      [47, 41, 28],
    ]
      .map(([x, y, s]) => icon('lantern', x, y, s))
      .join(''),
  ),
  stars: headFrame(['#d9b3ff', '#9a5cf0', '#5a2fb0'], () =>
    ringOf((a, i) => {
      // Larger stars go to the corners, which lie farther from the middle than the sides of the
      // square do.
      const [reach, size] = i % 2 ? [63, 14] : [50, 9]
      return star(Math.cos(a) * reach, Math.sin(a) * reach, size)
    }, 8),
  ),
}
/**
 * The values name paints in ENAMEL, the keys end up in the path.
 */
const NAMEPLATES: Record<string, Field> = { rope: 'yellow', brass: 'blue', bunting: 'red' }

function pictures(): Record<string, Recipe> {
  const all: Record<string, Recipe> = {
    // The look of a head without a frame, in the list of frames.
    [`${USER}headframe_none`]: headFrame(['#eef2f5', '#c3ccd4', '#8f9ba6'], () => ''),
    ...each(
      Object.keys(HEAD_FRAMES),
      name => `${USER}headframe_${name}`,
      name => HEAD_FRAMES[name],
    ),
    ...each(
      Object.keys(HEAD_FRAMES),
      name => `image/item/headframe_${name}`,
      name => HEAD_FRAMES[name],
    ),
    ...each(
      Object.keys(NAMEPLATES),
      name => `image/item/nameplate_${name}`,
      name =>
        centred(SIZE, SIZE, () => {
          const [light, mid, dark] = ENAMEL[NAMEPLATES[name]]
          return (
            rect(-45, -19, 90, 38, 14, INK) +
            rect(-41, -15, 82, 30, 11, vertical([light, mid, dark])) +
            // A name behind a star: the line alone would be a minus.
            star(-23, 0, 11) +
            stroke('M-6 0H27', '#fff', 6)
          )
        }),
    ),
  }
  // The number follows the order of CASTLES: the second castle is item_2910001. A castle put in
  // between would shift the numbers of those after it.
  for (const [i, castle] of Object.values(CASTLES).entries())
    all[`${USER}item_${2910000 + i}`] = {
      ...fitted(SIZE, () => castle({ outline: false, shadow: false })),
      scale: SCALE,
    }
  // Here only the shadow is switched off; the outline is left to the castle's default.
  for (const [name, castle] of Object.entries(CASTLES))
    all[`image/item/castle_${name}`] = { ...fitted(SIZE, () => castle({ shadow: false })), scale: SCALE }
  return all
}
export const looks: Family = { name: 'looks', pictures }
