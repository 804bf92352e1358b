// Houses from level 11 on. Every five levels bring another kind of house; the four levels after it add to it, each in
// another second paint. They grow in richness and not in height, since they stand by the hundred: none is higher than
// what a shield or a soldier behind it needs to be seen.
import { at, ball, box, coords, cylinder, dome, lathe, MAT, pillow, rod } from '../core'
import {
  bush,
  chimney,
  clock,
  door,
  drum,
  flag,
  gearWheel,
  key,
  PAINT,
  pinwheel,
  spire,
  vault,
  walls,
  windows,
} from '../core/parts'
import { bowl, jet } from './ornaments'

/**
 * Draws the houses from level 11 to 50. The level is split into a kind, which picks a builder from
 * KINDS, and a step from 1 to 5 within that kind. Both travel in a Look, together with the accent
 * paint, the twin number and a function that may swap x and y. A builder first draws what its kind
 * has at step 1 and then adds parts as the step grows, mostly through add. The helpers for roofs,
 * cottages and towers are shared, and the main roofs change shape with the twin.
 */
const METAL = { mat: MAT.metal }
const WALL = '#ffe3b0'
const MARBLE = '#f3efff'
const GLASS = { mat: MAT.glass }
/** The second paint of the five levels of a kind. */
const ACCENTS = ['#2cc2b0', '#4a90ee', '#9a6cf0', '#2fae78', PAINT.gold]
/**
 * There is one accent for each step, so this is also the number of levels in a kind. Another paint
 * would shift the levels of the kinds after the first.
 */
const KIND = ACCENTS.length
export const FIRST_MANSION = 11

interface Look {
  /** 1 to 5 within its kind. */
  step: number
  accent: string
  /** 0 to 3: which of the equal houses it is. */
  twin: number
  /** A place or a size in the plan, which may be mirrored. */
  on(x: number, y: number): [number, number]
}

/** Each level of a kind keeps what those before it have brought. */
const add = (look: Look, ...parts: ((look: Look) => void)[]) => {
  // Step 1 adds nothing and step 5 adds the first four parts, so the order of the arguments is the
  // order in which they appear. They run at once, after the body of the house is drawn.
  for (const part of parts.slice(0, look.step - 1)) part(look)
}

/** The largest roof: each twin has another form of it. */
function mainRoof({ twin, accent }: Look, [x, y]: number[], z: number, [w, d]: number[], rise: number) {
  // The roof hangs over the walls by 0.08 on each side.
  const [long, deep] = [w + 0.16, d + 0.16]
  if (twin === 1) {
    vault(x, y, z + 0.01, long, deep, rise + 0.02, PAINT.coral)
    return
  }
  if (twin === 2) {
    box(x, y, z, long, deep, 0.07, PAINT.coral, { r: 0.08, b: 0.03 })
    // The radius is half the shorter side, so the dome fits on an oblong house too; the slab below
    // covers the rest.
    dome(x, y, z + 0.06, Math.min(w, d) / 2, rise, PAINT.coral, { lip: 0.02 })
    ball(x, y, z + rise + 0.08, 0.04, PAINT.gold)
    return
  }
  // A flat roof would have its glint below the eaves.
  pillow(x, y, z, long, deep, twin === 3 ? rise - 0.06 : rise, PAINT.coral, {
    mat: { ...MAT.roof, glint: rise >= 0.2 },
  })
  if (twin !== 3) return
  // Twin 3 has its soft roof lowered by 0.06 to make room for this lantern. The drum starts 0.06
  // below the roof's top, and its cap begins 0.01 inside the drum.
  cylinder(x, y, z + rise - 0.12, 0.1, 0.1, PAINT.cream, { b: 0.01 })
  dome(x, y, z + rise - 0.03, 0.13, 0.12, accent, { lip: 0.02 })
}
/** The same for a round house: two twins wear a cone. */
function mainDome({ twin }: Look, [x, y]: number[], z: number, r: number, h: number, lip = 0) {
  // Twins 1 and 3 get the cone, a little wider than the dome it replaces. The lip matters for the
  // dome alone.
  if (twin % 2) return spire(x, y, z, r + 0.02, h, PAINT.coral)
  dome(x, y, z, r, h, PAINT.coral, { lip })
}
/** Walls with windows under a soft roof, or one that is put on later. */
function cottage(
  [x, y]: number[],
  [w, d]: number[],
  h: number,
  roof: string | undefined,
  { hasDoor = false, rise = 0.26, wall = PAINT.cream as string } = {},
) {
  // The walls may be left without a roof, as glassHouse does: it passes undefined and then puts
  // mainRoof on, at 0.02 below their top.
  const sides = walls(x, y, 0, w, d, h, wall, { eaves: 0.12, r: 0.08 })
  // The number and spacing of the windows follow the length of the wall: 0.6 gives two at 0.17
  // from the middle, 0.54 two at 0.1, and 0.36 a single one.
  const row = (wide: number) => (wide > 0.55 ? [-0.17, 0.17] : wide > 0.4 ? [-0.1, 0.1] : [0])
  if (hasDoor) {
    door(sides.left, 0, 0.15, Math.min(0.26, h - 0.1))
    if (w > 0.5) windows(sides.left, [-w * 0.33, w * 0.33], [h * 0.56], 0.12, 0.15)
  } else windows(sides.left, row(w), [h * 0.54], 0.13, 0.16)
  windows(sides.right, row(d), [h * 0.54], 0.13, 0.16)
  if (roof) pillow(x, y, h - 0.02, w + 0.15, d + 0.15, rise, roof)
}
function tower([x, y]: number[], r: number, h: number, roof: string, cap: 'dome' | 'spire' = 'spire') {
  const wall = drum(x, y, 0, r, h, WALL, { eaves: 0.1 })
  windows(wall(Math.PI / 4), [0], h > 0.6 ? [0.22, 0.5] : [h * 0.5], 0.1, 0.15)
  // A spire needs no collar or ball, so the rest is for domes.
  if (cap === 'spire') return spire(x, y, h - 0.02, r + 0.06, 0.28, roof)
  cylinder(x, y, h - 0.02, r + 0.05, 0.06, PAINT.cream, { b: 0.03 })
  dome(x, y, h + 0.03, r + 0.01, r * 1.15, roof)
  // The ball sits 0.03 above the tip of the dome. Its height follows r, since the dome rises 1.15
  // times its radius.
  ball(x, y, h + 0.06 + r * 1.15, 0.035, PAINT.gold)
}
/**
 * Places are taken as they are, so callers pass them through on when a bush has to follow a
 * mirrored plan.
 */
const hedge = (...places: number[][]) => {
  for (const [x, y, r = 0.06] of places) bush(x, y, r)
}

/** Two long halls that cross, under barrel roofs. */
function manor(look: Look) {
  const { accent, on } = look
  // Probes the plan: a plain one returns 1, 0 and a swapped one 0, 1, so a leading 0 means
  // mirrored.
  const isTurned = on(1, 0)[0] === 0
  const [along, across] = isTurned ? (['y', 'x'] as const) : (['x', 'y'] as const)
  const h = 0.56
  const rows = [0.18, 0.42]
  const [x, y] = on(0, -0.16)
  // Sizes go through on here because walls takes x and y extents. The vault below keeps its sizes
  // and is turned by its axis instead, so swapping those as well would turn it twice.
  const main = walls(x, y, 0, ...on(0.78, 0.38), h, PAINT.cream, { r: 0.05 })
  windows(main.left, isTurned ? [0] : [-0.28, 0.28], rows, 0.12, 0.14)
  windows(main.right, isTurned ? [-0.28, 0.28] : [0], rows, 0.12, 0.14)
  vault(x, y, h - 0.01, 0.88, 0.48, 0.26, PAINT.coral, { axis: along })
  const [u, v] = on(-0.04, 0.12)
  // The wing starts inside the main hall: unmirrored, the hall ends at y 0.03 and the wing begins
  // at -0.11. Its roof rises 0.01 less than the main one.
  const wing = walls(u, v, 0, ...on(0.36, 0.46), h, WALL, { r: 0.05 })
  // In a mirrored plan the wing points to +x, so its front is the right wall and the door has to
  // move there.
  const [front, side] = isTurned ? [wing.right, wing.left] : [wing.left, wing.right]
  door(front, 0, 0.15, 0.24)
  windows(front, [0], [0.43], 0.13, 0.13)
  windows(side, [0.06], rows, 0.11, 0.14)
  vault(u, v, h - 0.01, 0.54, 0.46, 0.25, accent, { axis: across })
  hedge([...on(-0.34, 0.3), 0.07])
  add(
    look,
    () => {
      chimney(...on(-0.28, -0.16), 0.74, 0.18)
      chimney(...on(0.28, -0.16), 0.74, 0.18)
    },
    () => tower(on(0.3, 0.2), 0.13, 0.56, PAINT.coral),
    () => flag(...on(-0.02, -0.16), 0.78, 0.24, PAINT.blue, { w: 0.2, drop: 0.13 }),
    () => tower(on(-0.34, 0.22), 0.1, 0.4, PAINT.coral),
  )
}

/** A round hall under a wide dome, with smaller ones around it. */
function roundHouse(look: Look) {
  const { accent, on } = look
  const [x, y] = on(-0.06, -0.06)
  const wall = drum(x, y, 0, 0.33, 0.5, PAINT.cream, { eaves: 0.12 })
  door(wall(Math.PI / 4), 0, 0.16, 0.26)
  // These angles are close to 0 and to a quarter turn, which leaves the door at 45 degrees between
  // them.
  for (const angle of [0.05, 1.52]) windows(wall(angle), [0], [0.26], 0.13, 0.2)
  cylinder(x, y, 0.48, 0.39, 0.07, accent, { b: 0.03 })
  mainDome(look, [x, y], 0.54, 0.35, 0.32)
  // The dome ends at 0.86, so the ball rests on its tip. From step 4 on, the lantern at the same
  // centre encloses it.
  ball(x, y, 0.88, 0.05, PAINT.gold)
  add(
    look,
    () => tower(on(0.3, -0.14), 0.14, 0.36, accent, 'dome'),
    () => tower(on(-0.14, 0.3), 0.14, 0.36, accent, 'dome'),
    () => {
      cylinder(x, y, 0.8, 0.17, 0.07, PAINT.white, { b: 0.02 })
      dome(x, y, 0.86, 0.15, 0.13, accent, METAL)
    },
    () => {
      // The two places are each other's mirror image, so they need no on.
      for (const [u, v] of coords('-.38 .02, .02 -.38'))
        flag(u, v, 0, 0.9, PAINT.blue, { w: 0.18, drop: 0.12 })
    },
  )
  hedge([0.32, 0.32, 0.07])
}

/** A mill: its sails turn in the second paint. */
function millHouse(look: Look) {
  const { accent, on, step } = look
  const [x, y] = on(-0.12, -0.12)
  // Rows of radius and height: the body narrows from 0.31 at the ground to 0.22 at the top. The
  // roof starts at 0.64, just below the end at 0.66.
  const body = [
    [0.31, 0, 0.65],
    [0.3, 0.1],
    [0.22, 0.62],
    [0.22, 0.66, 0.7],
  ]
  lathe([x, y, 0], body, PAINT.cream)
  mainDome(look, [x, y], 0.64, 0.27, 0.27, 0.04)
  // The sails stand towards the front corner, about 0.3 from the axis of the mill and so outside
  // its body. At step 5 the accent is gold itself and their other paint turns gold too.
  pinwheel(x + 0.21, y + 0.21, 0.74, 0.44, accent, step > 4 ? PAINT.gold : PAINT.white)
  // The size is swapped along with the place; otherwise the annex would keep its old direction in
  // a mirrored plan.
  cottage(on(0.24, 0.06), on(0.3, 0.4), 0.22, PAINT.coral, { rise: 0.16 })
  add(
    look,
    () => cottage(on(-0.1, 0.28), on(0.4, 0.26), 0.2, accent, { rise: 0.15, wall: WALL }),
    () => tower(on(0.3, -0.3), 0.1, 0.46, accent),
    () => hedge([0.34, 0.36, 0.07], [0.2, 0.38, 0.05]),
    () => tower(on(-0.34, 0.02), 0.1, 0.46, accent),
  )
}

/** A hall of glass full of green, beside the house. */
function glassHouse(look: Look) {
  const { accent, on } = look
  const isTurned = on(1, 0)[0] === 0
  const axis = isTurned ? 'y' : 'x'
  const [x, y] = on(0, 0.17)
  const long = 0.78
  box(x, y, 0, ...on(long, 0.44), 0.12, PAINT.white, { r: 0.04, b: 0.02 })
  const panes = 4
  for (let i = 0; i < panes; i++) {
    // Centre of a pane. Each has a share of 0.195 of the length, so the first is at -0.39 + 0.0975
    // = -0.2925. Panes are 0.07 shorter than their share, which leaves room for the ribs.
    const u = -long / 2 + (long / panes) * (i + 0.5)
    vault(
      x + on(u, 0)[0],
      y + on(u, 0)[1],
      0.11,
      long / panes - 0.07,
      0.42,
      0.24,
      i % 2 ? '#b9f0e4' : '#a5e6f7',
      {
        axis,
        wall: 0.12,
        ...GLASS,
      },
    )
  }
  // One rib more than panes, since both ends have one. A rib is 0.05 long in a gap of 0.07 and
  // slightly wider and higher than the glass, so it stands out as a frame.
  for (let i = 0; i <= panes; i++) {
    const u = -long / 2 + (long / panes) * i
    vault(x + on(u, 0)[0], y + on(u, 0)[1], 0.11, 0.05, 0.44, 0.25, accent, { axis, wall: 0.12 })
  }
  cottage(on(-0.1, -0.22), on(0.54, 0.36), 0.56, undefined)
  mainRoof(look, on(-0.1, -0.22), 0.54, on(0.54, 0.36), 0.28)
  add(
    look,
    () => tower(on(0.3, -0.24), 0.13, 0.56, accent, 'dome'),
    () => hedge([...on(-0.36, 0.4), 0.06], [...on(0.36, 0.4), 0.06]),
    () => chimney(...on(-0.24, -0.24), 0.74, 0.2),
    () => flag(...on(-0.06, -0.22), 0.84, 0.26, PAINT.blue, { w: 0.2, drop: 0.13 }),
  )
}

/** A roundabout under a striped tent: the whole house is one. */
function carousel(look: Look) {
  // The plan is centred on 0, 0 and reads neither on nor twin.
  const { accent, step } = look
  cylinder(0, 0, 0, 0.4, 0.1, accent, { b: 0.03 })
  cylinder(0, 0, 0.09, 0.36, 0.03, PAINT.white, { b: 0.01 })
  const wall = drum(0, 0, 0.1, 0.17, 0.44, PAINT.cream)
  for (const angle of [0, 0.8, 1.6]) windows(wall(angle), [0], [0.22], 0.09, 0.2)
  const riders = 8
  for (let i = 0; i < riders; i++) {
    // The extra 0.39 is about half of the 45 degrees between poles, so no pole stands right on an
    // axis.
    const a = (i / riders) * 2 * Math.PI + 0.39
    const [x, y] = [Math.cos(a) * 0.31, Math.sin(a) * 0.31]
    rod([x, y, 0.1], [x, y, 0.58], 0.018, PAINT.gold, METAL)
    // Step 1 has a pole at all eight places but riders on the odd ones alone; from step 2 on every
    // pole has one.
    if (i % 2 || step > 1) {
      // Paints change by pairs. Riders 1, 3, 5 and 7 thus still alternate at step 1, where i % 2
      // would give them all the same paint.
      const paint = [PAINT.coral, accent][Math.floor(i / 2) % 2]
      ball(x, y, 0.24 + 0.08 * (i % 2), 0.08, paint, { sz: 0.8 })
    }
  }
  const top = 0.56
  const stripes = 6
  // Seven rows from the rim to the tip. The power above 1 makes the tent flat at the rim and
  // steeper inwards: halfway it is about 0.19 high, where a straight cone would be at 0.22.
  const rows = Array.from({ length: stripes + 1 }, (_, i) => [
    0.41 * (1 - i / stripes) + 0.02,
    0.04 + 0.36 * (i / stripes) ** 1.25,
  ])
  // Every row enters twice, 0.001 apart, once with the paint of the stripe that ends and once with
  // that of the next. So both edges of a stripe have one paint: rows 0 and 1 enclose a coral one.
  lathe(
    [0, 0, top],
    [
      [0.42, 0, 0.7, PAINT.white],
      ...rows.flatMap(([r, h], i) => [
        [r, h - 0.001, 1, i % 2 ? PAINT.coral : PAINT.white],
        [r, h, 1, i % 2 ? PAINT.white : PAINT.coral],
      ]),
    ] as [number, number, number, string][],
    PAINT.coral,
    { mat: MAT.roof },
  )
  // An even number keeps gold and accent alternating where the circle closes.
  const beads = 14
  if (step > 2)
    for (let i = 0; i < beads; i++) {
      const a = (i / beads) * 2 * Math.PI
      ball(Math.cos(a) * 0.42, Math.sin(a) * 0.42, top + 0.01, 0.035, i % 2 ? PAINT.gold : accent)
    }
  // The tip carries one thing at a time: a ball up to step 3, a flag at step 4 and the key at step
  // 5.
  if (step > 4) key(0, 0, top + 0.34, { axis: 'z', dir: 1, s: 1.2 })
  else if (step > 3) flag(0, 0, top + 0.36, 0.24, accent, { w: 0.2, drop: 0.12 })
  else ball(0, 0, top + 0.42, 0.05, accent)
}

const spireOn = ([x, y]: number[], z: number, w: number, paint: string) => {
  pillow(x, y, z, w + 0.12, w + 0.12, 0.24, paint, { r: 0.06 })
  ball(x, y, z + 0.25, 0.035, PAINT.gold)
}

/** A hall with a clock tower. */
function clockHouse(look: Look) {
  const { accent, on } = look
  const hall = 0.36
  const sides = walls(-0.04, -0.04, 0, 0.7, 0.7, hall, PAINT.cream, { eaves: 0.1 })
  // The middle of both walls stays free: the left one gets the door there and the right one a
  // third window.
  for (const side of [sides.left, sides.right]) windows(side, [-0.22, 0.22], [0.2], 0.13, 0.17)
  door(sides.left, 0, 0.16, 0.25)
  windows(sides.right, [0], [0.2], 0.13, 0.17)
  // A rise of 0.16 is below the 0.2 that mainRoof asks for, so the soft roofs get no glint here.
  mainRoof(look, [-0.04, -0.04], hall - 0.02, [0.68, 0.68], 0.16)
  // The tower starts at the top of the walls and passes through the roof. It ends at hall + 0.48,
  // and its own cap starts 0.02 below that.
  box(0.02, 0.02, hall, 0.32, 0.32, 0.48, WALL, { r: 0.06, b: 0.02 })
  spireOn([0.02, 0.02], hall + 0.46, 0.32, accent)
  // The front corner of the tower is at 0.18, 0.18, so the clock is set on that corner and not on
  // one wall.
  clock(0.17, 0.17, hall + 0.29, 0.15, accent)
  add(
    look,
    () => tower(on(-0.29, 0.33), 0.11, 0.34, accent),
    () => gearWheel(...on(0.35, -0.24), 0.46, 0.14, PAINT.gold),
    () => tower([0.34, 0.34], 0.1, 0.2, accent),
    () => flag(0.02, 0.02, 1.02, 0.2, PAINT.blue, { w: 0.18, drop: 0.12 }),
  )
}

/** A keep behind a wall with towers. */
function castle(look: Look) {
  const { accent, on, step } = look
  const wall = 0.3
  const sides = walls(0, 0, 0, 0.66, 0.66, wall, WALL, { r: 0.04, eaves: 0.04 })
  door(sides.left, 0, 0.18, 0.24)
  windows(sides.right, [-0.1, 0.1], [0.16], 0.1, 0.13)
  // Battlements stand on the two front walls alone, at half the width of 0.66, and leave the
  // corners to the towers.
  for (const [x, y] of coords('-.2 .33, 0 .33, .2 .33, .33 -.2, .33 0, .33 .2'))
    box(x, y, wall - 0.01, 0.1, 0.1, 0.07, PAINT.cream, { r: 0.02, b: 0.02 })
  storeyOn(look, on(-0.1, -0.1), 0.44, wall, 0.24)
  // The second tower grows from 0.3 to 0.46 at step 2. That is the whole gain of that step.
  const towers = [
    [...on(-0.29, 0.29), 0.46],
    [...on(0.29, -0.29), step > 1 ? 0.46 : 0.3],
    [0.31, 0.31, 0.3],
  ]
  for (const [x, y, h] of towers) tower([x, y], 0.11, h, accent)
  // The empty first part keeps the place of step 2, which is handled above. Without it the hedges
  // and flags would come one step early.
  add(
    look,
    () => {},
    () => hedge([...on(-0.16, 0.41), 0.05], [...on(0.41, -0.16), 0.05], [...on(0.16, 0.41), 0.05]),
    () => flag(...on(-0.29, 0.29), 0.76, 0.18, PAINT.blue, { w: 0.16, drop: 0.1 }),
    () => flag(...on(0.29, -0.29), 0.76, 0.18, PAINT.blue, { w: 0.16, drop: 0.1 }),
  )
}
/** A storey that rises out of a roof. */
function storeyOn(look: Look, [x, y]: number[], w: number, z: number, h: number) {
  // The walls start 0.02 inside what is below them, and the roof likewise starts 0.02 below their
  // top. In the castle they run from 0.28 to 0.52 with the roof at 0.5.
  const sides = walls(x, y, z - 0.02, w, w, h, PAINT.cream, { eaves: 0.08 })
  for (const side of [sides.left, sides.right]) windows(side, [-0.08, 0.08], [h * 0.55], 0.09, 0.12)
  mainRoof(look, [x, y], z + h - 0.04, [w, w], 0.26)
}

/** A palace around a golden dome, with a fountain before it. */
function palace(look: Look) {
  const { accent, on, step } = look
  const [x, y] = on(-0.1, -0.1)
  const sides = walls(x, y, 0, 0.66, 0.66, 0.34, PAINT.white, { eaves: 0.08 })
  for (const side of [sides.left, sides.right]) windows(side, [-0.2, 0, 0.2], [0.19], 0.1, 0.18)
  box(x, y, 0.33, 0.74, 0.74, 0.06, PAINT.coral, { r: 0.08, b: 0.03 })
  const wall = drum(x, y, 0.38, 0.22, 0.16, PAINT.cream)
  for (const angle of [0, 0.8, 1.6]) windows(wall(angle), [0], [0.08], 0.07, 0.08)
  // At step 5 the gold dome replaces the roof of each twin, cones included.
  if (step > 4) dome(x, y, 0.53, 0.26, 0.3, PAINT.gold, { lip: 0.04, ...METAL })
  else mainDome(look, [x, y], 0.53, 0.26, 0.3, 0.04)
  spire(x, y, 0.82, 0.05, 0.1, PAINT.gold)
  // Two corner domes at step 1, three at step 2 and four from step 3 on, where the slice runs out.
  // The first two mirror each other and the others lie on the diagonal, so on is not needed.
  const corners = coords('-.27 .27, .27 -.27, .27 .27, -.27 -.27').slice(0, 1 + step)
  for (const [dx, dy] of corners) {
    cylinder(x + dx, y + dy, 0.38, 0.08, 0.1, PAINT.cream, { b: 0.01 })
    dome(x + dx, y + dy, 0.47, 0.1, 0.13, accent, { lip: 0.02 })
    ball(x + dx, y + dy, 0.62, 0.028, PAINT.gold)
  }
  // The fountain is drawn around its own 0, 0 and then placed as a whole. It starts as a bowl,
  // gets a column at step 2 and six jets, 60 degrees apart, at step 3.
  at(0.31, 0.31, 0, 0, 0.44, () => {
    bowl(0, 0.3, 0.14)
    if (step > 1) rod([0, 0, 0.1], [0, 0, 0.4], 0.06, MARBLE)
    if (step > 2) for (let i = 0; i < 6; i++) jet((i / 6) * 2 * Math.PI + 0.26)
  })
  if (step > 3) hedge([...on(-0.34, 0.36), 0.06], [...on(0.36, -0.34), 0.06])
}

/**
 * The order sets the levels: manor has 11 to 15 and palace 46 to 50. Moving an entry changes the
 * look of existing levels.
 */
const KINDS = [manor, roundHouse, millHouse, glassHouse, carousel, clockHouse, castle, palace]
export const MANSIONS = KINDS.length * KIND

/**
 * Level 11 gives 1, level 15 gives 5 and level 16 starts again at 1.
 */
const stepOf = (level: number) => ((level - FIRST_MANSION) % KIND) + 1
/**
 * Needs a level of 11 or more: level 10 would give step 0 and no paint. That is why house.ts tests
 * the level first.
 */
export const accentOf = (level: number) => ACCENTS[stepOf(level) - 1]

/**
 * Takes levels 11 to 50, as there is no builder beyond. Level 23 is 12 past the first: 12 / 5
 * rounds down to 2, the millHouse, and the rest of 2 makes step 3. Odd twins get the swapped plan.
 */
export function mansion(level: number, twin = 0): void {
  KINDS[Math.floor((level - FIRST_MANSION) / KIND)]({
    step: stepOf(level),
    accent: accentOf(level),
    twin,
    on: twin % 2 ? (x, y) => [y, x] : (x, y) => [x, y],
  })
}
