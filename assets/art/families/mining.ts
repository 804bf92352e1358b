// mining/cave: the inside of the mine; mining/miner_POSE: the worker who digs there, facing left.
import { worker } from '../army/worker'
import { clipped, disc, edge, linear, oval, place, radial, rect, shape, stroke } from '../core/svg'
import { icon } from '../icons/icons'
import { down, INK } from '../ui/enamel'
import { star } from '../ui/marks'
import { centred, each, type Family, fromCorner } from './family'

/**
 * Draws the inside of a mine, the worker's poses and two floating letters as separate pictures.
 * The cave is painted from back to front: wall with stones and veins, ground, tunnel, then shadows
 * and heaps. Its parts take their places from the shared width, height, floor and middle, though
 * many offsets are plain numbers that fit this size only.
 */
const [WIDTH, HEIGHT] = [578, 420]
const FLOOR = 300
const MIDDLE = WIDTH / 2
/** Stones in the back wall: where, and how large. */
const STONES = [
  [50, 96, 46],
  [140, 122, 30],
  [92, 186, 38],
  [24, 240, 34],
  [150, 236, 26],
  [524, 110, 44],
  [440, 104, 28],
  [484, 184, 36],
  [556, 232, 32],
  [430, 240, 26],
  [230, 76, 24],
  [350, 74, 28],
]
/** Veins of the four ores. */
const VEINS: [x: number, y: number, paint: string][] = [
  [104, 136, '#e8925a'],
  [40, 180, '#a974ff'],
  [476, 132, '#c3d2e8'],
  [540, 176, '#ffcb3d'],
]

/**
 * Three ovals make a stone: a dark one 4 lower as its shade, the face, and a light spot at the
 * upper left.
 */
const stone = ([x, y, r]: number[]) =>
  oval(x, y + 4, r, r * 0.66, '#453476') +
  oval(x, y, r, r * 0.62, '#7561ad') +
  oval(x - r * 0.2, y - r * 0.2, r * 0.55, r * 0.26, '#8f7cc6')
/**
 * The upright crystal comes last and largest, so it covers the feet of the two leaning ones, which
 * stand 13 to the left and 12 to the right.
 */
const vein = (x: number, y: number, paint: string) =>
  [-26, 24, 0]
    .map((tilt, i) =>
      place(
        x + tilt * 0.5,
        y,
        shape('M-8 12V-10L0 -22L8 -10V12z', paint, edge(INK, 3)) +
          shape('M-5 8V-9L0 -17V8z', '#fff', 'opacity=".45"'),
        { tilt, k: i === 2 ? 1.15 : 0.8 },
      ),
    )
    .join('') + star(x + 22, y - 24, 6)
/**
 * The light strip follows the longer side: along the top of a lintel, down the left of a post.
 */
const beam = (x: number, y: number, w: number, h: number) =>
  rect(x, y, w, h, 7, down('#e0a05a', '#a8642c'), edge(INK, 4)) +
  rect(x + 5, y + 5, w > h ? w - 10 : 6, w > h ? 6 : h - 10, 3, '#ffd9a0', 'opacity=".55"')

/**
 * The posts overlap the sides of the dark opening by 8, and the lintel comes after them to cover
 * their tops.
 */
function tunnel() {
  const dark = rect(
    MIDDLE - 92,
    124,
    184,
    FLOOR - 124,
    0,
    radial(
      [
        [0, '#0f0a26'],
        [1, '#35285f'],
      ],
      0.5,
      0.7,
      0.7,
    ),
  )
  // Each sleeper is 26 wider than the one behind it and 28 lower, which gives the depth.
  const sleepers = [0, 1, 2, 3].map(i =>
    rect(MIDDLE - 40 - 13 * i, FLOOR + 6 + 28 * i, 80 + 26 * i, 11 + i, 5, '#8a5230', edge(INK, 3)),
  )
  // The rails spread from 22 to 68 on either side of the middle as they come nearer.
  const rails = [-1, 1]
    .map(side => `M${MIDDLE + side * 22} ${FLOOR - 6}L${MIDDLE + side * 68} ${HEIGHT}`)
    .join('')
  const frame =
    beam(MIDDLE - 112, 116, 28, 196) + beam(MIDDLE + 84, 116, 28, 196) + beam(MIDDLE - 130, 98, 260, 32)
  // The glow names a filter by the id blur20, which the finished SVG has to define. The cord
  // starts at 130, the lower edge of the lintel.
  const lamp =
    disc(MIDDLE, 166, 56, '#ffd76a', 'opacity=".5" filter="url(#blur20)"') +
    stroke(`M${MIDDLE} 130v12`, INK, 4) +
    icon('lantern', MIDDLE, 166, 56)
  return dark + sleepers.join('') + stroke(rails, INK, 12) + stroke(rails, '#c9d5e8', 6) + frame + lamp
}

function cave() {
  const wall =
    rect(
      0,
      0,
      WIDTH,
      HEIGHT,
      0,
      linear([
        [0, '#3b2c6b'],
        [0.7, '#66529e'],
      ]),
    ) + STONES.map(stone).join('')
  // The edges lie at 288 and the curve's control point at 312, so the middle comes out at exactly
  // 300, the foot of the opening.
  const ground = shape(
    `M0 ${FLOOR - 12}Q${MIDDLE} ${FLOOR + 12} ${WIDTH} ${FLOOR - 12}V${HEIGHT}H0z`,
    down('#b97c4a', '#e0ad6e'),
    edge(INK, 4),
  )
  const shadows = [-1, 1].map(side => oval(MIDDLE + side * 118, 358, 52, 15, INK, 'opacity=".25"')).join('')
  const heaps =
    icon('ore', 62, 322, 124) + icon('coal', 518, 326, 116) + icon('pickaxe', 548, 388, 56, { tilt: 20 })
  const inside = wall + VEINS.map(one => vein(...one)).join('') + ground + tunnel() + shadows + heaps
  // The clip is 3 smaller all round than the ink below, which leaves an even dark border.
  return rect(0, 0, WIDTH, HEIGHT, 28, INK) + clipped(rect(3, 3, WIDTH - 6, HEIGHT - 6, 25, ''), inside)
}

const Z = 'M-8 -8h16l-16 16h16'
/**
 * Each letter is stroked twice, so 2.5 of ink remain around the white.
 */
const dream = () =>
  [
    place(-12, 12, stroke(Z, INK, 10) + stroke(Z, '#fff', 5), { k: 0.7 }),
    place(10, -8, stroke(Z, INK, 10) + stroke(Z, '#fff', 5)),
  ].join('')

export const mining: Family = {
  name: 'mining',
  scale: 1.5,
  // The poses share one group. The folder's name doesn't contain "miner", so the cave and the
  // dream get none.
  group: path => (path.includes('miner') ? 'mining-miner' : undefined),
  ground: '#66529e',
  // All three poses use the same box, so changing from one to another doesn't shift the worker.
  pictures: () => ({
    'mining/cave': { ...fromCorner(WIDTH, HEIGHT, cave), scale: 1.25 },
    'mining/dream': centred(56, 52, dream),
    ...each(
      ['stand', 'hit_1', 'hit_2'],
      pose => `mining/miner_${pose}`,
      pose => ({
        left: -120,
        top: -194,
        width: 240,
        height: 220,
        draw: () => worker(pose, { rot: Math.PI * 0.5, scale: 2.7, outline: 'thick' }).body,
      }),
    ),
  }),
}
