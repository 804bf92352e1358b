// Floor tiles. They fill the whole diamond so that neighbours join; half a joint lies on each edge.
import { blend, box, coords, draw, face, flat, MAT, type Placement, type Surface, toy } from '../core'
import { PAINT } from '../core/parts'

/**
 * The whole width of a joint. Each slab gives up half of it, 0.0175, on every side, so two
 * neighbours make a full one, also across the edge of a tile.
 */
const JOINT = 0.035
const HALF = [-0.25, 0.25]
const THIRDS = [-1 / 3, 0, 1 / 3]
const SIZE = 1.004 // a little more than a tile, so that no seam shows
type Slab = (x: number, y: number, w: number, d: number, paint: string, corner?: number) => void
/** lay() puts the slabs on a bed of the joints' colour. */
const floor = (joint: string, lay: (slab: Slab, top: Surface) => void) => (placement?: Placement) =>
  toy(
    () => {
      // The bed reaches from -0.03 to 0, so the tile's surface lies at z = 0 and things built on
      // it need no offset.
      const bed = box(0, 0, -0.03, SIZE, SIZE, 0.03, joint, {
        r: 0.002,
        b: 0,
        aoB: 0,
        capGloss: false,
        mat: MAT.soft,
      })
      const top = face(bed, 'z', [0, 0, 0])
      // An unlit coat in the joints' colour covers the bed first; whatever the slabs leave free
      // shows as joint.
      draw(top, flat.rect(SIZE, SIZE, 0.001), joint, { lit: false })
      // Binds the surface, so the patterns call lay() with tile coordinates alone. They also get
      // the surface itself for marks that are no slabs.
      lay((...slab) => laySlab(top, ...slab), top)
    },
    { outline: false, shadow: false, ...placement },
  )
/** A slab with a lit left and a dark right edge. w and d include its joints. */
function laySlab(top: Surface, x: number, y: number, w: number, d: number, paint: string, r = 0.07) {
  // The surface's second axis runs against the tile's y, hence -y. Marks drawn directly on a slab
  // must flip it too.
  const cut = (less: number, dx: number) => flat.rect(w - JOINT - less, d - JOINT - less, r, x + dx, -y)
  // Three coats, each smaller than the one before, and their order makes the relief. The dark one
  // is pushed right and the light one left, so after the paint about 0.016 of dark remains on the
  // right and 0.013 of light on the left.
  draw(top, cut(0, 0.008), blend(paint, '#6a3a6a', 0.35), { lit: false })
  draw(top, cut(0.01, -0.006), blend(paint, '#fffbe8', 0.7), { lit: false })
  draw(top, cut(0.02, 0.002), paint, { lit: false })
}

export const paving = floor('#dcbd8e', lay => {
  // The product is positive for two slabs that face each other diagonally, which gives a
  // two-coloured check.
  for (const x of HALF) for (const y of HALF) lay(x, y, 0.5, 0.5, x * y > 0 ? '#f1d7aa' : '#f8e3bb')
})
export const bricks = floor('#c9705a', lay => {
  // Odd rows hold two half bricks, even rows a quarter, a half and a quarter. Both add up to 1,
  // and the inner joints fall at 0 in one row and at -0.25 and 0.25 in the next.
  for (const row of [0, 1, 2, 3])
    for (const i of row % 2 ? [0, 1] : [0, 1, 2]) {
      const y = (row - 1.5) / 4
      const w = row % 2 || i === 1 ? 0.5 : 0.25
      const x = row % 2 ? i * 0.5 - 0.25 : [-0.375, 0, 0.375][i]
      lay(x, y, w, 0.25, (row + i) % 2 ? '#f08a62' : '#f59d74', 0.04)
    }
})
export const planks = floor('#8a5230', (lay, top) => {
  ;[-0.375, -0.125, 0.125, 0.375].forEach((y, i) => {
    // laySlab() takes one joint off the length, so adding it here leaves a plank of exactly 1 that
    // meets the next tile without a gap.
    lay(0, y, 1 + JOINT, 0.25, i % 2 ? '#d2a066' : '#dcae76', 0.01)
    for (const x of [-0.44, 0.44]) draw(top, flat.circle(0.016, x, -y), '#8a5230', { lit: false })
  })
})
export const steelDeck = floor('#7e8fb5', (lay, top) => {
  for (const x of HALF)
    for (const y of HALF) {
      lay(x, y, 0.5, 0.5, '#b7c6da', 0.05)
      // Rivets come after their slab, or its paint would cover them.
      for (const a of [-0.16, 0.16])
        for (const b of [-0.16, 0.16]) draw(top, flat.circle(0.02, x + a, -y + b), '#7e8fb5', { lit: false })
    }
})
export const mosaic = floor('#2f6fc0', (lay, top) => {
  for (const x of THIRDS)
    for (const y of THIRDS) lay(x, y, 1 / 3, 1 / 3, (x === 0) !== (y === 0) ? '#5aa2f0' : '#fff3d6', 0.04)
  draw(top, flat.star(0.11, 0, 0, 0.5), PAINT.gold, { lit: false })
})
/**
 * No slabs here, only a lighter patch that leaves a narrow rim of the ground colour. The flowers
 * use the surface's own axes, so their y is not flipped.
 */
export const lawn = floor('#99d044', (_lay, top) => {
  draw(top, flat.rect(0.94, 0.94, 0.12), '#a3d84c', { lit: false })
  const flowers: [x: number, y: number, paint: string][] = [
    [-0.26, -0.2, '#ffffff'],
    [0.22, -0.28, '#ffe14d'],
    [0.28, 0.2, '#ff9cc0'],
    [-0.2, 0.28, '#ffe14d'],
    [0.02, 0.02, '#ffffff'],
  ]
  for (const [x, y, paint] of flowers) blossom(top, x, y, paint)
})
function blossom(top: Surface, x: number, y: number, paint: string) {
  for (const [a, b] of coords('-.03 0, .03 0, 0 -.03, 0 .03'))
    draw(top, flat.circle(0.026, x + a, y + b), paint, { lit: false })
  // Drawn last, to close the middle where the four petals meet.
  draw(top, flat.circle(0.018, x, y), '#ff9a2e', { lit: false })
}
