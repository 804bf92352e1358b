// What is opened: chests, crates, gifts
import {
  at,
  ball,
  blend,
  box,
  coords,
  cylinder,
  draw,
  ellipse,
  face,
  flat,
  lathe,
  MAT,
  type Part,
  rod,
  type Side,
  type Surface,
  type Vector,
} from '../core'
import { PAINT, vault } from '../core/parts'
import { arc, canvas, disc, paint, pen, slab } from '../core/slabs'
import { cloth } from './cloth'

/**
 * Builds the icons of things that are opened from solids, then draws trim on their faces. The
 * usual path is `box`, then `face` to get a surface, then `draw` or `paint` on it in the surface's
 * own u and v. The origin given to `face` repeats numbers of the box, so the two must be changed
 * together. Chests and crates share builders that take a colour or a size; the airdrop reuses the
 * crate below a cloth.
 */
const GLOSS = { mat: MAT.gloss }
const METAL = { mat: MAT.metal }

// ---------------------------------------------------------------- chests: wood, blue, violet
function chestOf(body: string) {
  const trim = PAINT.gold
  // The body reaches from -0.45 to 0.01, a little into the lid that starts at 0, so no gap shows
  // between them.
  const lower = box(0, 0, -0.45, 1, 0.7, 0.46, body, { r: 0.06, b: 0.01 })
  // The origin is the middle of the face's lower edge, so v runs from 0 at the foot to 0.46 at the
  // top. A band 0.46 high must be centred at 0.23 to cover it.
  const left = face(lower, '+y', [0, 0.35, -0.45])
  const right = face(lower, '+x', [0.5, 0, -0.45])
  const band = (on: Surface, w: number, h: number, u: number, v: number) =>
    draw(on, flat.rect(w, h, 0.02, u, v), trim, GLOSS)
  for (const u of [-0.42, 0.42]) band(left, 0.12, 0.46, u, 0.23)
  for (const u of [-0.28, 0.28]) band(right, 0.1, 0.46, u, 0.23)
  band(left, 1, 0.07, 0, 0.42)
  band(right, 0.7, 0.07, 0, 0.42)
  vault(0, 0, 0, 1.04, 0.76, 0.34, blend(body, '#ffb060', 0.25))
  // The straps are deeper and higher than the lid, 0.8 and 0.365 against 0.76 and 0.34, or they
  // would vanish inside it. Their x matches the upright bands below.
  for (const x of [-0.42, 0.42]) vault(x, 0, 0, 0.13, 0.8, 0.365, trim)
  // The lock's front lies at 0.37 + 0.04 = 0.41, which is the origin of its face. It spans -0.14
  // to 0.12 and so bridges the joint of lid and body at 0.
  const lock = face(box(0, 0.37, -0.14, 0.2, 0.08, 0.26, trim, { r: 0.03, b: 0.03 }), '+y', [0, 0.41, -0.14])
  disc(lock, 0.04, '#5a2f3a', 0, 0.15)
  paint(lock, flat.rect(0.035, 0.1, 0.01, 0, 0.1), '#5a2f3a')
}
/** The lid leans back; coins and light come out. */
function openChestOf(body: string, isFull = true) {
  const lid = blend(body, '#ffb060', 0.25)
  // The lid is not a turned copy of the closed one: it is a shallower, taller vault, 0.3 by 0.5
  // instead of 0.76 by 0.34, moved to the back.
  at(0, -0.3, 0.02, 0, 1, () => {
    vault(0, -0.06, 0.12, 1.04, 0.3, 0.5, lid)
    for (const x of [-0.42, 0.42]) vault(x, -0.06, 0.12, 0.13, 0.33, 0.525, PAINT.gold)
  })
  // Body and uprights repeat the numbers of the closed chest, so both states match; change them in
  // both functions.
  const lower = box(0, 0, -0.45, 1, 0.7, 0.46, body, { r: 0.06, b: 0.01 })
  const left = face(lower, '+y', [0, 0.35, -0.45])
  const right = face(lower, '+x', [0.5, 0, -0.45])
  for (const u of [-0.42, 0.42]) draw(left, flat.rect(0.12, 0.46, 0.02, u, 0.23), PAINT.gold, GLOSS)
  for (const u of [-0.28, 0.28]) draw(right, flat.rect(0.1, 0.46, 0.02, u, 0.23), PAINT.gold, GLOSS)
  box(0, 0, 0, 1.02, 0.72, 0.05, PAINT.gold, { r: 0.06, b: 0.02, aoB: 0, ...METAL })
  // The chest is not hollow. This dark plate ends at 0.055, just above the gold rim's 0.05, and
  // leaves 0.07 of the rim visible on every side.
  box(0, 0, 0.045, 0.88, 0.58, 0.01, '#5a2f3a', { r: 0.04, b: 0.004, aoB: 0 })
  if (!isFull) return
  // Five coins lie low around the middle and the sixth, at 0.16, tops the heap.
  for (const [x, y, z] of coords('-.26 -.12 .05, 0 -.14 .1, .26 -.1 .05, -.14 .1 .08, .14 .1 .09, 0 .02 .16'))
    cylinder(x, y, z, 0.15, 0.07, PAINT.gold, { b: 0.02, ...METAL })
}
export const chestOpen = () => openChestOf('#b9673a')
export const chest = () => chestOf('#b9673a')
export const chest2 = () => chestOf('#3f7be0')
export const chest3 = () => chestOf('#9a4fe0')

// ---------------------------------------------------------------- supplies: planks inside a frame with brass nails
function crateSide(on: Surface) {
  for (const v of [0.28, 0.52]) draw(on, flat.rect(0.7, 0.02, 0.005, 0, v), '#9a5c33')
  for (const v of [0.08, 0.72]) draw(on, flat.rect(0.88, 0.13, 0.02, 0, v), '#f3bf7c')
  for (const u of [-0.37, 0.37]) draw(on, flat.rect(0.13, 0.78, 0.02, u, 0.4), '#f3bf7c')
  for (const u of [-0.37, 0.37])
    for (const v of [0.08, 0.72]) draw(on, flat.circle(0.028, u, v), PAINT.gold, METAL)
}
/**
 * Here v is 0 in the middle of the lid, as its face starts at the centre of the top, whereas on
 * the sides v starts at the foot.
 */
function crateLid(on: Surface) {
  for (const v of [-0.36, 0.36]) draw(on, flat.rect(0.84, 0.11, 0.02, 0, v), '#ffd79c')
  for (const v of [-0.12, 0.12]) draw(on, flat.rect(0.84, 0.02, 0.01, 0, v), '#b9773f')
}
/**
 * The crate is measured at size 1 and `at` scales it. `z` is where its foot stands, so a size of
 * 0.42 at -0.62 puts the top at -0.62 + 0.8 × 0.42 = -0.284.
 */
const crateAt = (z: number, size: number) =>
  at(0, 0, z, 0, size, () => {
    const body = box(0, 0, 0, 0.9, 0.9, 0.8, '#e0a05c', { r: 0.05, b: 0.03 })
    crateSide(face(body, '+x', [0.45, 0, 0]))
    crateSide(face(body, '+y', [0, 0.45, 0]))
    crateLid(face(body, 'z', [0, 0, 0.8]))
  })
export const crate = () => crateAt(-0.42, 1)
export function airdrop() {
  cloth(0, 0.1, 0.6, 0.52, ['#f4573d', '#fff0d2'])
  const on = canvas(-0.1)
  for (const u of [-0.56, -0.2, 0.2, 0.56])
    pen(
      on,
      [
        [u, 0.12],
        [u * 0.35, -0.3],
      ],
      '#fff3d8',
      3.5,
    )
  crateAt(-0.62, 0.42)
}

// ---------------------------------------------------------------- presents
export function gift() {
  const lower = box(0, 0, -0.5, 0.84, 0.84, 0.56, PAINT.coral, { r: 0.08, b: 0.02 })
  const lid = box(0, 0, 0.04, 0.96, 0.96, 0.2, '#ff6a4a', { r: 0.1, b: 0.05 })
  // Centring the strip at `h / 2` makes it start at the face's origin, so `from` must lie on the
  // lower edge of that side.
  const ribbon = (part: Part, side: Side, from: Vector, h: number, colour: string) =>
    draw(face(part, side, from), flat.rect(0.2, h, 0.01, 0, h / 2), colour, GLOSS)
  ribbon(lower, '+x', [0.42, 0, -0.5], 0.56, PAINT.gold)
  ribbon(lower, '+y', [0, 0.42, -0.5], 0.56, PAINT.gold)
  // On the lid the ribbon stops at 0.15 of 0.2, which leaves out the bevelled edge of 0.05.
  ribbon(lid, '+x', [0.48, 0, 0.04], 0.15, '#ffd04a')
  ribbon(lid, '+y', [0, 0.48, 0.04], 0.15, '#ffd04a')
  const top = face(lid, 'z', [0, 0, 0.24])
  draw(top, flat.rect(0.2, 0.88, 0.01), '#ffd75a')
  draw(top, flat.rect(0.88, 0.2, 0.01), '#ffd75a')
  for (const s of [-1, 1])
    paint(
      slab(ellipse(0.21, 0.15), 0.14, PAINT.gold, { u: 0.2 * s, z: 0.4 }),
      ellipse(0.1, 0.06).at(0),
      '#c97d10',
    )
  ball(0, 0, 0.38, 0.1, '#ffd04a')
}
/** A toy capsule. */
export function capsule() {
  // The lower shell ends at 0 and the upper begins at 0.05. The violet ring, wider than both and
  // running from -0.05 to 0.06, hides that gap.
  lathe([0, 0, 0], arc(0.52, -88, 0, 0, 0, 14), '#ffb02e')
  lathe([0, 0, -0.05], coords('.54 0, .56 .03, .56 .08, .54 .11'), '#8b5cf0')
  lathe([0, 0, 0.05], arc(0.52, 0, 88, 0, 0, 40), '#8fe0f8')
  paint(canvas(0.55), flat.star(0.2, 0, 0.28, 0.56), '#ff6a4a', { stroke: '#b3242e', sw: 2 })
}
export function cake() {
  const layer = (z: number, r: number, h: number, colour: string, b: number) =>
    cylinder(0, 0, z, r, h, colour, { b })
  // Each icing is 0.02 wider than its layer and starts below the layer's top, so it hangs over the
  // edge: the lower layer ends at -0.08, its icing begins at -0.16.
  layer(-0.42, 0.5, 0.34, '#ffe3b0', 0.05)
  layer(-0.16, 0.52, 0.12, '#ff8fb0', 0.05)
  layer(-0.06, 0.32, 0.26, '#ffe3b0', 0.04)
  layer(0.14, 0.34, 0.1, '#ff8fb0', 0.04)
  rod([0, 0, 0.2], [0, 0, 0.5], 0.05, '#5ac8f0')
  ball(0, 0, 0.57, 0.07, '#ffd02e')
  for (let i = 0; i < 7; i++) {
    // The seven balls sit at 0.42 from the middle, on the ledge between the upper layer's 0.32 and
    // the lower icing's 0.52.
    const a = (i / 7 - 0.05) * 2 * Math.PI
    ball(Math.cos(a) * 0.42, Math.sin(a) * 0.42, -0.02, 0.055, '#f4573d')
  }
}
