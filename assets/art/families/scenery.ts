// texture/world_2/wm_units_… and wm_footer_…: what stands and lies on the world map's ground. Names that end in wc
// are for snow.
import { ball, blend, coords, cylinder, type Drawing, MAT, type Placement, rod, toy } from '../core'
import { PAINT } from '../core/parts'
import { disc, oval, shape, stroke } from '../core/svg'
import { palm, pine, rocks, ruins, tree } from '../nature/obstacles'
import { mountain, woods } from '../world/heights'
import { centred, type Family, type Recipe } from './family'

/**
 * Makes the pictures for the world map's ground: standing things modelled as toys, and flat ones
 * drawn as plain shapes. Lists of drawing functions are matched to lists of names by position, not
 * by the number in the name, so the order of both decides which picture a tile shows. Standing
 * things pass through `standing`, which puts shadow and body into one picture; flat ones are
 * scattered about the middle by a fixed rule, so they come out the same each time.
 */
const SOFT = { mat: MAT.soft }
const SANDSTONE = '#e0955f'
const WINTER = ['#7fb0b8', '#8fbcc4', '#a4cbd0']
/**
 * Takes the size first and returns a drawing function, so that `map` can turn sizes straight into
 * list entries.
 */
const cactus = (size: number) => (placement?: Placement) =>
  toy(() => {
    // The size is the number of stems: 1 keeps the full one in the middle, 3 adds those of 0.7 and
    // 0.62 beside it. `k` scales heights and thicknesses alike.
    for (const [x, y, k] of coords('0 0 1, .34 -.1 .7, -.2 .36 .62').slice(0, size)) {
      rod([x, y, 0], [x, y, 0.62 * k], 0.1 * k, '#4fa65a', { b: 0.9, ...SOFT })
      for (const s of [-1, 1]) {
        const [u, v] = [x + 0.15 * s * k, y - 0.15 * s * k]
        // An arm is two rods: one out from the stem, then one upwards. The second starts at 0.28,
        // a little below the end of the first at 0.3, so the elbow closes.
        rod([x, y, 0.28 * k], [u, v, 0.3 * k], 0.055 * k, '#4fa65a', { b: 0.9, ...SOFT })
        rod([u, v, 0.28 * k], [u, v, 0.48 * k], 0.055 * k, '#4fa65a', { b: 0.9, ...SOFT })
      }
      ball(x, y, 0.64 * k, 0.05 * k, PAINT.pink)
    }
  }, placement)
const snowman = (placement?: Placement) =>
  toy(() => {
    // Pairs of height and radius. The balls overlap: the lowest reaches up to 0.40, while the next
    // begins at 0.30.
    for (const [z, r] of coords('.18 .22, .46 .16, .68 .11')) ball(0, 0, z, r, '#ffffff', SOFT)
    rod([0.08, 0.08, 0.68], [0.2, 0.2, 0.66], 0.03, PAINT.orange, { r2: 0.01 })
    // The brim starts at 0.76, below the top of the head at 0.79, so the hat doesn't float.
    cylinder(0, 0, 0.76, 0.12, 0.03, PAINT.navy)
    cylinder(0, 0, 0.78, 0.08, 0.1, PAINT.navy, { b: 0.02 })
  }, placement)

type Draw = (placement: Placement) => Drawing
/**
 * The given turn replaces one that is already in the placement; it isn't added to it.
 */
const turned =
  (draw: Draw, rot: number): Draw =>
  placement =>
    draw({ ...placement, rot })
/**
 * Makes three entries, for sizes 1, 2 and 3. Extra paints are passed by wrapping the drawing
 * function, as the winter woods do.
 */
const sizes = (draw: (size: number, placement: Placement) => Drawing): Draw[] =>
  [1, 2, 3].map(size => placement => draw(size, placement))
/** In the order of their names; deserts get sandstone and cactuses. */
const STANDING: Draw[] = [
  ...sizes(woods),
  ...sizes(mountain),
  ...sizes((size, p) => mountain(size, p, SANDSTONE, '#ffd9a0')),
  ...sizes(tree),
  ...sizes(pine),
  ...sizes(palm),
  ...sizes(rocks),
  ...sizes(ruins),
  ...[1, 2, 3].map(cactus),
  ...sizes(woods).map(draw => turned(draw, 1.9)),
  ...sizes(mountain).map(draw => turned(draw, 2.4)),
  ...sizes((size, p) => woods(size, p, ['#2f9a5a', '#3fae5f', '#2a8a5c'])),
  p => mountain(2, { ...p, rot: 2.4 }, SANDSTONE, '#ffd9a0'),
  turned(p => rocks(3, p), 2),
]
/**
 * Their order gives the numbers `wc1` to `wc9`.
 */
const WINTRY: Draw[] = [
  ...sizes((size, p) => woods(size, p, WINTER)),
  ...sizes((size, p) => mountain(size, p, '#b9c8ec', '#ffffff')),
  p => rocks(2, p),
  p => pine(3, p),
  snowman,
]

// ---------------------------------------------------------------- flat things
const scatter = (n: number, seed: number, draw: (x: number, y: number, i: number) => string) =>
  Array.from({ length: n }, (_, i) => {
    // Steps of 2.4 radians are close to the golden angle, so neighbours in the count land far
    // apart and don't line up in spokes.
    const a = i * 2.4 + seed
    // The root spreads the things evenly over the area instead of crowding the middle. It stays
    // below 1: with four things it runs from 0.39 to 0.95, so the last is about 49 of the 52 px
    // out.
    const out = Math.sqrt((i + 0.6) / n)
    return draw(Math.cos(a) * out * 52, Math.sin(a) * out * 30, i)
  }).join('')
const tuft = (x: number, y: number, colour: string) =>
  stroke(`M${x - 5} ${y - 5}l2 6M${x} ${y - 9}v10M${x + 6} ${y - 5}l-3 6`, colour, 3.4)
/**
 * The two small tables hold the petals' offsets: right, left, below, above. The heart comes last
 * to cover where they meet.
 */
const flower = (x: number, y: number, colour: string) =>
  [0, 1, 2, 3].map(i => disc(x + [4, -4, 0, 0][i], y + [0, 0, 3, -3][i], 3.4, colour)).join('') +
  disc(x, y, 2.4, '#ffb71f')
const pebble = (x: number, y: number, r: number, colour: string) =>
  oval(x + 1, y + 2, r, r * 0.6, '#16235e', 'opacity=".25"') +
  oval(x, y, r, r * 0.66, colour) +
  oval(x - r * 0.25, y - r * 0.2, r * 0.4, r * 0.2, '#fff', 'opacity=".6"')
const puddle = (w: number, colour: string, rim: string) =>
  oval(0, 0, w + 5, (w + 5) * 0.6, rim) +
  oval(0, 0, w, w * 0.6, colour) +
  oval(-w * 0.3, -w * 0.2, w * 0.35, w * 0.1, '#fff', 'opacity=".5"')
const patch = (colour: string, opacity: number) =>
  shape(
    'M-66 4q4 -26 38 -28q14 -14 40 -6q46 0 50 24q6 20 -30 28q-24 14 -52 4q-42 0 -46 -22z',
    colour,
    `opacity="${opacity}"`,
  )

const BLOOMS = ['#ffffff', '#ffe14d', '#ff9cc0', '#c8a0fb', '#ff9a6a']
/** Grass, flowers, stones, water: the picture i of each kind. */
const LYING: ((i: number) => string)[] = [
  i => scatter(4 + i, i, (x, y) => tuft(x, y, '#8fbf4f')),
  i => scatter(4 + i, i, (x, y, k) => flower(x, y, BLOOMS[(k + i) % 5])),
  i => scatter(3 + i, i, (x, y, k) => pebble(x, y, 5 + ((k * 3) % 5), '#c9c2dc')),
  i => puddle(26 + 8 * i, '#5fd0e8', '#e6cf96'),
  i => patch('#a3d45a', 0.5) + scatter(3 + i, i, (x, y) => tuft(x, y, '#7fb544')),
  i => patch('#ffe0a0', 0.7) + scatter(2 + i, i, (x, y) => pebble(x, y, 6, '#e6b07a')),
  i => scatter(5 + i, i * 2, (x, y, k) => (k % 2 ? tuft(x, y, '#8fbf4f') : flower(x, y, BLOOMS[i % 5]))),
]
/**
 * Three kinds in three variants fill the nine snow pictures.
 */
const FROZEN: ((i: number) => string)[] = [
  i => patch('#ffffff', 0.75) + scatter(2 + i, i, (x, y) => pebble(x, y, 6, '#cfdcf6')),
  i => puddle(26 + 8 * i, '#bfe6fb', '#ffffff'),
  i => scatter(4 + i, i, (x, y) => tuft(x, y, '#b9d0e6')),
]

/**
 * Sorted as text, so 4 comes after 39. The 38 names match the 38 entries of `STANDING` one to one:
 * 10 is second and gets the woods of size 2. A name put in between shifts the pictures after it.
 */
const UNITS =
  '1 10 11 12 13 14 15 16 17 18 19 20 21 22 23 27 28 29 30 31 32 33 34 35 39 4 40 41 42 43 44 45 46 47 48 7 8 9'
const FOOTERS = '1 11 13 14 2 20 24 25 26 27 28 29 3 31 36 37 38 48 5 6 7'
const standing = (draw: Draw): Recipe => {
  const all = () => draw({ scale: 1.1 })
  // The map centres a picture on its tile, so the ground lies in its middle.
  return centred(340, 420, () => {
    // Shadow and body come from one call, so the thing is modelled once per picture; the shadow
    // goes first to lie beneath.
    const { shadow, body } = all()
    return shadow + body
  })
}
function pictures(): Record<string, Recipe> {
  const all: Record<string, Recipe> = {}
  const [unit, footer] = ['texture/world_2/wm_units_', 'texture/world_2/wm_footer_']
  for (const [i, name] of UNITS.split(' ').entries())
    all[unit + name] = standing(STANDING[i % STANDING.length])
  for (const [i, draw] of WINTRY.entries()) all[`${unit}wc${i + 1}`] = standing(draw)
  // The remainder picks the kind and the quotient its variant: 25 stands at index 7, so it gets
  // kind 0 in variant 1, five tufts of grass. The 7 has to equal the length of `LYING`.
  for (const [i, name] of FOOTERS.split(' ').entries())
    all[footer + name] = centred(160, 116, () => LYING[i % 7](Math.floor(i / 7)))
  for (let i = 0; i < 9; i++)
    all[`${footer}wc${i + 1}`] = centred(160, 116, () => FROZEN[i % 3](Math.floor(i / 3)))
  // A row of these marks the edge between two provinces, across the map or down it.
  all['texture/world_2/wm_floor_area_border'] = centred(160, 116, () =>
    [
      [-22, 0],
      [22, 0],
      [0, -15],
      [0, 15],
    ]
      .map(([x, y]) => pebble(x, y, 5, blend('#ffe0a0', '#ffffff', 0.2)))
      .join(''),
  )
  return all
}
export const scenery: Family = {
  name: 'scenery',
  group: 'world-terrain',
  scale: 1,
  ground: '#718c43',
  pictures,
}
