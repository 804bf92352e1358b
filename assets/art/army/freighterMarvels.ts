// Cargo ships from level 11 on. Every six levels they carry something else, and then more of it.
import { ball, box, coords, cylinder, dome, MAT, pillow, rod } from '../core'
import { bush, coinStack, flag, key, PAINT, vault } from '../core/parts'
import { containers, crate } from './freighter'
import { tailToNose } from './gear'
import { add, type Machine } from './marvels'
import { cabin, deckHouse, funnel, hull } from './sea'

const METAL = { mat: MAT.metal }
const SOFT = { mat: MAT.soft }

/** A long ship with its bridge astern. `load` fills the deck from x = −.24 to .48, by the step. */
const carrying =
  (load: (z: number, accent: string, step: number, paint: string) => void): Machine =>
  (paint, outfit) => {
    // `load` gets the deck height first, so cargo builders measure from z and needn't know the
    // hull.
    const { accent, step } = outfit
    const z = hull(1.46, 0.6, 0.27, paint, { bow: 0.3 })
    tailToNose(
      () => key(-0.72, 0, 0.2, { s: 1.5 }),
      () => {
        deckHouse(-0.46, z, 0.24, 0.44, 0.2)
        cabin(-0.45, z + 0.2, 0.18, 0.38, 0.14, accent)
        // The third storey stands at 0.34, the deck house of 0.2 plus the first cabin of 0.14.
        if (step > 3) cabin(-0.45, z + 0.34, 0.15, 0.28, 0.12, paint)
      },
      () => load(z, accent, step, paint),
    )
    // These extras are drawn after the load. The empty functions hold the first and third places,
    // so the funnel, flag and ball stay second, fourth and fifth in the list.
    add(
      outfit,
      () => {},
      () => funnel(-0.62, z, 0.42, paint, 0.06),
      () => {},
      () => flag(0.6, 0, z, 0.4, paint, { w: 0.2, drop: 0.13 }),
      () => ball(0.68, 0, z + 0.05, 0.055, PAINT.gold, METAL),
    )
  }

const fruit = carrying((z, accent, step) => {
  // The crates are 0.22 long and 0.24 apart. The index picks the colour, so each crate holds one
  // kind of fruit and the third takes the accent.
  for (const [i, x] of [-0.16, 0.08, 0.32].entries()) {
    box(x, 0, z, 0.22, 0.42, 0.12, '#d99a58', { r: 0.03, b: 0.02, ...SOFT })
    const paints = [PAINT.coral, '#ff9a2e', accent]
    for (const [dx, y] of coords('-.05 -.13, .05 -.13, -.05 0, .05 0, -.05 .13, .05 .13'))
      ball(x + dx, y, z + 0.14, 0.065, paints[i])
    // The second layer is a pair along the middle, with its centres 0.09 above the six below so
    // that it rests among them.
    if (step > 2) for (const y of [-0.07, 0.07]) ball(x, y, z + 0.23, 0.06, paints[i])
  }
})
const cars = carrying((z, accent, step, paint) => {
  const decks = step > 3 ? 2 : 1
  for (let deck = 0; deck < decks; deck++) {
    // The floor level for this round: the deck itself at first, then 0.26 higher. The cars are
    // placed from it, so both decks load alike.
    const low = z + 0.26 * deck
    // Deck 0 is the ship's own and needs no floor or posts. On the second round the floor comes
    // after the lower cars, whose roofs end at 0.145, well under the floor at 0.22.
    if (deck) {
      box(0.1, 0, low - 0.04, 0.76, 0.5, 0.03, PAINT.white, { r: 0.04, b: 0.01 })
      for (const [x, y] of coords('-.26 -.22, -.26 .22, .46 -.22, .46 .22'))
        rod([x, y, z], [x, y, low - 0.03], 0.02, PAINT.gold)
    }
    for (const [i, [x, y]] of coords('-.12 -.12, -.12 .12, .14 -.12, .14 .12, .38 0').entries()) {
      const body = [accent, PAINT.coral, PAINT.cream, paint, accent][i]
      box(x, y, low + 0.02, 0.2, 0.14, 0.07, body, { r: 0.04, b: 0.03 })
      // The glass starts 0.005 below the top of the body, so they join, and sits 0.02 towards the
      // tail to leave a longer bonnet.
      box(x - 0.02, y, low + 0.085, 0.1, 0.12, 0.06, '#8fe0f7', { r: 0.03, b: 0.03 })
    }
  }
})
/** Building blocks, piled up. */
const blocks = carrying((z, accent, step) => {
  const paints = [PAINT.coral, PAINT.gold, accent, PAINT.cream]
  // The number of blocks along the ship in each layer, from the deck up. A 0 makes the loop below
  // run no rounds, so that layer is left out.
  const layers = [4, step > 1 ? 3 : 0, step > 3 ? 2 : 0]
  layers.forEach((n, layer) => {
    // Each row is centred on x = 0.12. Four blocks start at −0.165 and three at −0.07, half a step
    // further on, so the upper blocks bridge the joints. The row at +y takes the next colour, so
    // pairs differ.
    for (let i = 0; i < n; i++)
      for (const y of [-0.1, 0.1])
        box(
          0.12 + (i - (n - 1) / 2) * 0.19,
          y,
          z + layer * 0.17,
          0.18,
          0.18,
          0.165,
          paints[(i + layer + (y > 0 ? 1 : 0)) % 4],
          {
            r: 0.03,
            b: 0.025,
          },
        )
  })
})
const garden = carrying((z, accent, step) => {
  box(0.12, 0, z, 0.74, 0.46, 0.06, PAINT.lime, { r: 0.1, b: 0.03 })
  // The list is in order of planting: step 1 shows the first three trees, and from step 4 on all
  // six stand, since slice stops at the end.
  const trees = coords('-.12 -.1, .1 .1, .34 -.08, -.1 .14, .3 .13, .1 -.14').slice(0, 2 + step)
  for (const [x, y] of trees) {
    rod([x, y, z + 0.05], [x, y, z + 0.2], 0.025, PAINT.bark, SOFT)
    // The crown reaches down to z + 0.17 and hides the top of the trunk at z + 0.2.
    ball(x, y, z + 0.28, 0.11, PAINT.leaf, SOFT)
    ball(x + 0.05, y + 0.05, z + 0.3, 0.035, accent)
  }
  bush(0.44, 0, 0.07)
})
const gasTanks = carrying((z, accent, step) => {
  for (const x of step > 2 ? [-0.14, 0.12, 0.38] : [-0.06, 0.28]) {
    cylinder(x, 0, z, 0.17, 0.06, PAINT.gold, { b: 0.02, ...METAL })
    // The dome starts 0.01 inside its ring, which closes the joint. Only its height changes above
    // step 4; the radius stays the same.
    dome(x, 0, z + 0.05, 0.16, step > 4 ? 0.28 : 0.22, accent, { mat: MAT.gloss })
  }
})
const treasure = carrying((z, accent, step) => {
  for (const x of step > 2 ? [-0.12, 0.14, 0.38] : [-0.04, 0.28]) {
    box(x, 0, z, 0.22, 0.38, 0.14, accent, { r: 0.03, b: 0.02 })
    vault(x, 0, z + 0.13, 0.22, 0.38, 0.11, PAINT.coral, { axis: 'y' })
  }
  // One more stack than the step, up to the three listed. The third argument of coinStack runs in
  // a cycle of three: step 1 gives 3, step 2 gives 4 and step 3 starts again at 2, just as the
  // third chest appears.
  for (const [x, y] of coords('.02 .22, .24 -.22, .44 .17').slice(0, 1 + step))
    coinStack(x, y, z, 2 + (step % 3), 0.06)
  if (step > 3) crate(0.5, 0, z, 0.12)
})
/** All that a town needs. */
const town = carrying((z, accent, step) => {
  // The range of 0.28 has room for one box lengthwise, 0.28 / 0.2295 = 1.22, so this is a single
  // wall of boxes, three across.
  containers(-0.26, 0.02, z, 3, step > 2 ? 3 : 2)
  // Two houses at step 1 and all three from step 2 on.
  for (const [x, y] of coords('.16 -.12, .16 .13, .4 0').slice(0, 2 + Math.floor(step / 2))) {
    box(x, y, z, 0.17, 0.17, 0.14, PAINT.cream, { r: 0.03, b: 0 })
    pillow(x, y, z + 0.13, 0.23, 0.23, 0.13, step % 2 ? accent : PAINT.coral)
  }
})

export const FREIGHTER_MARVELS = [fruit, cars, blocks, garden, gasTanks, treasure, town]
