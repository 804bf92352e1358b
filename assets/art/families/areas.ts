// home/locked_…: what covers parts of the home island that the player has yet to unlock, their fences and price signs.
// An area is a diamond of 4 × 4 cells; its pictures are centred on it.
import { box, coords, iso, scene, toy } from '../core'
import { PAINT } from '../core/parts'
import { disc, edge, linear, oval, place, polygon, rect, shape, stroke } from '../core/svg'
import { icon } from '../icons/icons'
import { cloud } from '../nature/clouds'
import { pine, tree } from '../nature/obstacles'
import { INK } from '../ui/enamel'
import { centred, type Family, type Recipe } from './family'

/**
 * Spans 544 × 392 around the origin, so one of its 4 × 4 cells is 136 × 98. The pictures of 548 ×
 * 396 that hold it alone leave 2 free on each side.
 */
const diamond = (colour: string, opacity: number) =>
  shape(
    polygon([
      [0, -196],
      [272, 0],
      [0, 196],
      [-272, 0],
    ]),
    colour,
    `opacity="${opacity}"`,
  )

const SHADE = () => diamond('#2f8a78', 0.2)

/** x, y and scale of each cloud, and of each tree in cells. */
const WOODS = [
  {
    clouds: coords('70 -92 .95, -120 -28 1.05, 128 6 1.05, -6 34 1.2, 24 116 .9'),
    trees: coords('-1.5 -1.2 .9, -1.2 -.2 .8, 1.2 -1.5 .9, 1.4 .9 .8'),
  },
  {
    clouds: coords('-50 -86 1, 84 -42 1.1, -142 16 .95, 10 50 1.25, 104 74 .8, -30 122 .75'),
    trees: coords('-1.3 -1.5 .85, .4 -1.6 .9, 1.5 -.4 .8, -1.4 1.2 .9'),
  },
  {
    clouds: coords('0 -104 .9, -104 -50 1, 112 -26 1.15, -44 24 1.15, 60 78 1.05, -70 92 .7'),
    trees: coords('-1.6 -.4 .85, -.2 -1.5 .9, 1.5 .4 .9, .9 1.5 .8'),
  },
]
/**
 * Layers from the ground up: shade, trees, the shadows of all clouds, then all clouds. With shadow
 * and body placed cloud by cloud, a later cloud's shadow would darken the cloud before it.
 */
function woods({ clouds, trees }: (typeof WOODS)[number]) {
  // Trees and pines take turns, beginning with a tree. Both x and y run down the picture, so their
  // sum tells how near a tree is to the viewer: -2.7 for the one at (-1.5, -1.2), 2.3 for the one
  // at (1.4, .9).
  const growth = trees.map(([x, y, scale], i) => ({
    ...(i % 2 ? pine : tree)(2, { x, y, scale }),
    depth: x + y,
  }))
  // Each cloud is made once and kept, because its shadow and its body are placed in separate
  // passes below.
  const cotton = clouds.map(([x, y, k]) => ({ x, y, k, ...cloud(2) }))
  return (
    SHADE() +
    scene(growth) +
    cotton.map(({ x, y, k, shadow }) => place(x, y, shadow, { k })).join('') +
    cotton.map(({ x, y, k, body }) => place(x, y, body, { k })).join('')
  )
}

const sea = () => diamond('#1a6fd8', 0.1)

// ---------------------------------------------------------------- along the edge of one cell
/** Down to the right, or down to the left. */
type Way = 'right' | 'left'
/**
 * `t` counts cells from the middle of the edge, so the edge runs from -0.5 to 0.5.
 */
const along = (way: Way, t: number): [x: number, y: number] => (way === 'right' ? [t, 0] : [0, t])
const fence = (way: Way) =>
  toy(() => {
    // Posts a quarter cell from either side of the middle stay half a cell apart across a row of
    // fences: the next piece has its first at 0.75.
    for (const t of [-0.25, 0.25]) box(...along(way, t), 0, 0.13, 0.13, 0.42, PAINT.white, { r: 0.05 })
    // The rails are a full cell long, so they meet those of the next piece. The upper one ends at
    // 0.35, below the tops of the posts at 0.42.
    for (const z of [0.11, 0.27]) {
      const [w, d] = way === 'right' ? [1, 0.06] : [0.06, 1]
      box(0, 0, z, w, d, 0.08, '#ffeccb', { r: 0.02, b: 0.02 })
    }
  })
/** Floats on a rope. */
function floats(way: Way) {
  const at = (t: number) => iso(...along(way, t))
  // The rope reaches both ends of the edge, so that neighbouring pieces join into one line.
  const [from, to] = [at(-0.5), at(0.5)]
  const float = (t: number, colour: string) => {
    const [x, y] = at(t)
    return (
      oval(x, y + 5, 15, 6, '#ffffff', 'opacity=".55"') +
      disc(x, y, 10, INK) +
      disc(x, y, 8, colour) +
      disc(x - 3, y - 3, 2.6, '#fff', 'opacity=".9"')
    )
  }
  // A point put into the path text becomes "x,y", as SVG expects. The light rope of 3 over the
  // dark one of 6 leaves a rim of 1.5 on either side.
  return (
    stroke(`M${from}L${to}`, INK, 6) +
    stroke(`M${from}L${to}`, '#ffe3a8', 3) +
    float(-0.25, '#f5533f') +
    float(0.25, '#fff6e0')
  )
}

/** Its foot stands on the picture's lower edge, but for the foam of one at sea. */
const sign = (foot: string, wide: number, lock: number) =>
  foot +
  rect(-6, -40, 12, 44, 5, '#a9693c', edge(INK, 3)) +
  rect(-wide / 2 - 3, -97, wide + 6, 66, 18, INK) +
  rect(
    -wide / 2,
    -94,
    wide,
    60,
    15,
    linear([
      [0, '#ffcf8a'],
      [1, '#d98a4a'],
    ]),
  ) +
  rect(-wide / 2 + 6, -88, wide - 12, 46, 11, '#fff3d8') +
  icon('lock', lock, -68, 54)
/**
 * The origin is the foot of the post, not the middle of the picture, which reaches 104 up and 16
 * down from it. By default the lock sits at the left end of a board from -72 to 72, leaving the
 * rest for a price; a board 64 wide has the lock in its middle.
 */
const board = (foot: string, wide = 144, lock = -70): Recipe => ({
  left: -104,
  top: -104,
  width: 208,
  height: 120,
  draw: () => sign(foot, wide, lock),
})
const POST = oval(4, 6, 22, 8, '#16235e', 'opacity=".3"')
const BUOY = oval(0, 4, 34, 11, '#ffffff', 'opacity=".7"') + oval(0, 4, 22, 7, '#9df5e8')

function pictures(): Record<string, Recipe> {
  // The two plain covers are a single flat colour, so they make do with half the family's scale.
  const all: Record<string, Recipe> = {
    'home/locked_ground': { ...centred(548, 396, SHADE), scale: 0.5 },
    'home/locked_sea': { ...centred(548, 396, sea), scale: 0.5 },
    'home/price_sign': board(POST),
    'home/price_buoy': board(BUOY),
    // Without room for a price.
    'home/lock_sign': board(POST, 64, 0),
    'home/lock_buoy': board(BUOY, 64, 0),
  }
  // Names count from 1, so another entry in `WOODS` adds `home/locked_woods_4`. These pictures are
  // larger than the diamond because clouds hang over its edges.
  for (const [i, wood] of WOODS.entries())
    all[`home/locked_woods_${i + 1}`] = centred(620, 470, () => woods(wood))
  for (const way of ['right', 'left'] as const) {
    all[`home/fence_${way}`] = centred(110, 130, () => {
      const { shadow, body } = fence(way)
      return shadow + body
    })
    all[`home/floats_${way}`] = centred(110, 90, () => floats(way))
  }
  return all
}
export const areas: Family = { name: 'areas', group: 'home-areas', scale: 1, ground: '#a3d84c', pictures }
