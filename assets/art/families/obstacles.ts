// image/building/obstacle_NAME: what has to be cleared away on the home island, and what lies around it.
import { FREIGHTERS } from '../army/freighter'
import { mediumTank } from '../army/land'
import { at, ball, box, cylinder, type Drawing, MAT, type Placement, rod, toy } from '../core'
import { PAINT } from '../core/parts'
import { place } from '../core/svg'
import { cloth } from '../icons/cloth'
import { flyingGull } from '../nature/gull'
import * as land from '../nature/obstacles'
import { centred, type Family, groupsOf, type Recipe } from './family'
import { large, things } from './stage'

/**
 * Models the things to be cleared from toy solids and shared nature drawings, and hands them out
 * as picture recipes under their paths. The names in the two tables become path endings, and
 * `pictures` passes their drawing functions to `things`, which makes a body and a separate shadow
 * picture for one cell or for 2 × 2. The ship and the gulls go through `centred` instead and take
 * just the body of their drawing, so they have no shadow picture.
 */
const SOFT = { mat: MAT.soft }
const fence = (placement?: Placement) =>
  toy(() => {
    // The posts are 0.34 high and the rails sit at 0.13 and 0.25, so the post tops stand clear
    // above the upper rail.
    for (const y of [-0.36, 0, 0.36]) rod([0, y, 0], [0, y, 0.34], 0.05, PAINT.cream, { b: 0.6, ...SOFT })
    for (const z of [0.13, 0.25])
      box(0.02, 0, z, 0.04, 0.96, 0.07, PAINT.cream, { r: 0.015, b: 0.015, ...SOFT })
  }, placement)
/** A crate that has just landed. */
const airdrop = (placement?: Placement) =>
  toy(() => {
    box(0, 0, 0, 0.46, 0.46, 0.38, '#d99a58', { r: 0.04, b: 0.03, ...SOFT })
    // The red band is 0.475 wide against the crate's 0.46. Without that margin its sides would lie
    // in the same planes as the wood.
    box(0, 0, 0.15, 0.475, 0.475, 0.08, PAINT.red, { r: 0.04, b: 0.01, aoB: 0 })
    at(0, 0, 0.74, 0, 0.62, () => cloth(0, 0, 0.62, 0.44, [PAINT.red, PAINT.white]))
    for (const [x, y] of [
      [0.2, -0.2],
      [-0.2, 0.2],
    ])
      rod([x, y, 0.36], [x * 1.3, y * 1.3, 0.74], 0.01, PAINT.wood)
  }, placement)
/** A tank that the worker can mend: one track off, smoke over its engine. */
const brokenTank = (placement?: Placement) =>
  toy(() => {
    at(0, 0, 0, 0.5, 0.9, () => mediumTank('#b98f78'))
    // The puffs grow from 0.08 to 0.12 as they rise, which makes three balls read as one trail of
    // smoke.
    for (const [x, z, r] of [
      [-0.24, 0.5, 0.08],
      [-0.3, 0.64, 0.1],
      [-0.24, 0.8, 0.12],
    ])
      ball(x, -0.2, z, r, '#8d8aa8', { spec: 0, ...SOFT })
    cylinder(0.3, 0.3, 0, 0.11, 0.06, PAINT.tyre, SOFT)
  }, placement)
/** A freighter that has run aground with the welcome reward on board, on fire at its stern. */
const strandedShip = (placement?: Placement) =>
  toy(() => {
    cylinder(0, 0, 0, 0.62, 0.03, '#f3dfa6', { b: 0.02, ...SOFT })
    // Lifted to 0.02 while the sand is 0.03 thick, so the hull sits slightly sunk in it.
    at(0, 0, 0.02, 0, 1, () => FREIGHTERS[6](PAINT.red))
    for (const [x, z, r, paint] of [
      [-0.34, 0.42, 0.07, '#ff7a2e'],
      [-0.38, 0.5, 0.05, '#ffc93c'],
      [-0.36, 0.62, 0.07, '#8d8aa8'],
      [-0.42, 0.75, 0.09, '#a5a2bd'],
    ] as const)
      ball(x, 0, z, r, paint, { spec: 0, ...SOFT })
  }, placement)

type Draw = (placement?: Placement) => Drawing
const SMALL: Record<string, Draw> = {
  tree: p => land.tree(2, p),
  pine: p => land.pine(2, p),
  palm: p => land.palm(2, p),
  rocks: p => land.rocks(2, p),
  crates: p => land.crates(2, p),
  tree_small: p => land.tree(1, p),
  pine_small: p => land.pine(1, p),
  fence,
  airdrop,
  tank: brokenTank,
}
/**
 * These get two cells a side in `pictures`; an entry moved here from `SMALL` also changes its
 * picture size and its outline.
 */
const LARGE: Record<string, Draw> = {
  wreck: p => land.wreck(3, p),
  ruins: p => land.ruins(3, p),
}

function pictures(): Record<string, Recipe> {
  const all: Record<string, Recipe> = {}
  // The room grows with the cells: one cell gives 80 px to either side and 110 up, two cells give
  // 150 and 220. A drawing that reaches further doesn't fit its picture.
  const put = (path: string, cells: number, draw: Draw, placement: Placement) =>
    Object.assign(
      all,
      things(path, { cells, side: 70 * cells + 10, up: 110 * cells }, () => draw(placement)),
    )
  for (const [name, draw] of Object.entries(SMALL)) put(`image/building/obstacle_${name}`, 1, draw, {})
  // The scale must come after the spread, as it replaces the 1.42 of `large` while the thick
  // outline stays.
  for (const [name, draw] of Object.entries(LARGE))
    put(`image/building/obstacle_${name}`, 2, draw, { ...large, scale: 1.5 })
  all['home/welcome_ship'] = centred(380, 300, () => place(0, 50, strandedShip({ scale: 2.2 }).body))
  // Wings up, level and down, from the front and from behind.
  for (const [i, lift] of [0.22, 0.04, -0.12].entries())
    for (const [side, rot] of [
      ['front', 0],
      ['back', -Math.PI / 2],
    ] as const)
      all[`home/gull_${side}_${i + 1}`] = centred(120, 90, () => flyingGull(lift, { rot }).body)
  return all
}
export const obstacles: Family = {
  name: 'obstacles',
  group: groupsOf('(home|image/building)/', {
    'home-obstacles': ['obstacle_((tree|pine)(_small)?|palm|rocks|crates|tank)'],
    'home-ground': ['gull_.+'],
  }),
  scale: 1.5,
  ground: '#a3d84c',
  pictures,
}
