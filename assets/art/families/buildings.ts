// image/building/NAME: what stands on the home island, by the names of the table `building`, its broken and unfinished
// forms, and floors. The prefab of the same name shows the same picture.
import * as lines from '../buildings'
import { HOUSE_LOOKS, HOUSE_TWINS } from '../buildings/house'
import type { Drawing, Placement } from '../core'
import type { Line } from '../core/parts'
import { type Family, fromCorner, groupsOf, type Recipe } from './family'
import { large, things } from './stage'

/** Lines of ten levels, and how high their first and last level would reach at scale 2. */
const LEVELS: Record<string, [line: Line, first: number, last: number]> = {
  factory: [lines.factory, 200, 300],
  naval: [lines.naval, 150, 240],
  airfield: [lines.airfield, 145, 230],
  foundry: [lines.foundry, 170, 330],
  harbour: [lines.harbour, 130, 300],
  hangar: [lines.hangar, 150, 320],
  piglet: [lines.piglet, 140, 230],
  fountain: [lines.fountain, 130, 220],
  flowers: [lines.flowers, 100, 190],
  statue: [lines.monument, 160, 270],
  lighthouse: [lines.lighthouse, 160, 310],
}
/** From this level on an island has many equal houses, and shows them in several looks. */
const TWINS_FROM = 6
type Place = (placement?: Placement) => Drawing
const at =
  (line: Line, level: number): Place =>
  placement =>
    line(level, placement)
/** Buildings of one kind, by the names that the game's code knows. */
const SINGLE: Record<string, Place> = {
  shougeji: lines.collector,
  yaoqianshu: lines.coinTree,
  keyanzhongxin: at(lines.lab, 7),
  zhengfudalou: at(lines.mint, 7),
  xiuligongchang: at(lines.hospital, 5),
  academy: lines.academy,
  market: at(lines.market, 7),
  workshop: lines.workshop,
  tower: at(lines.tower, 6),
  mine: lines.mine,
  store_land: lines.landStore,
  store_sea: lines.seaStore,
  store_air: lines.airStore,
}
/** Raided buildings, by the paint of their roof. */
const BROKEN: Record<string, string> = {
  house: '#f4573d',
  shougeji: '#e8412f',
  keyanzhongxin: '#8b5cf0',
  zhengfudalou: '#19b7a8',
  xiuligongchang: '#ff7f9c',
  yaoqianshu: '#55b23a',
}
const FLOORS = {
  paving: lines.paving,
  bricks: lines.bricks,
  planks: lines.planks,
  steel: lines.steelDeck,
  mosaic: lines.mosaic,
  lawn: lines.lawn,
}

const building = (name: string, up: number, draw: Place) =>
  things(
    `image/building/building_${name}`,
    { cells: 2, side: 116, up: Math.round((up * large.scale) / 2) },
    () => draw(large),
  )

function pictures(): Record<string, Recipe> {
  const all: Record<string, Recipe> = {}
  for (const [name, [line, first, last]] of Object.entries(LEVELS))
    for (let level = 1; level <= 10; level++)
      Object.assign(
        all,
        building(
          `${name}_${level}`,
          Math.round(first + ((last - first) * (level - 1)) / 9) + 30,
          at(line, level),
        ),
      )
  const houseHeight = (level: number) => (level > 10 ? 290 : 200 + 14 * level)
  for (let level = 1; level <= HOUSE_LOOKS; level++)
    Object.assign(all, building(`house_${level}`, houseHeight(level), at(lines.house, level)))
  // image/building_small/NAME: the levels once more, for lists that show many of them at a third of their size.
  for (const [path, recipe] of Object.entries(all))
    if (!path.endsWith('_shadow'))
      all[path.replace('/building/', '/building_small/')] = { ...recipe, scale: 0.7 }
  for (const [end, line] of Object.entries(HOUSE_TWINS))
    for (let level = TWINS_FROM; level <= HOUSE_LOOKS; level++)
      Object.assign(all, building(`house_${level}_${end}`, houseHeight(level), at(line, level)))
  for (const [name, draw] of Object.entries(SINGLE)) Object.assign(all, building(name, 290, draw))
  for (const [name, roof] of Object.entries(BROKEN))
    Object.assign(
      all,
      building(`${name}_broken`, 230, placement => lines.broken(roof, placement)),
    )
  for (const stage of [1, 2, 3])
    Object.assign(
      all,
      building(`site_${stage}`, 200, placement => lines.construction(stage, placement)),
    )
  // It lies on a building that has a shadow.
  const path = 'image/building/building_scaffold'
  all[path] = building('scaffold', 200, lines.scaffold)[path]!
  for (const [name, floor] of Object.entries(FLOORS))
    all[`image/building/building_floor_${name}`] = {
      left: -68,
      top: -49,
      width: 136,
      height: 98,
      scale: 2,
      draw: () => floor().body,
    }
  // The collector's picture lies in an atlas, with the green ground under what can be placed.
  all['texture/building_new/building_shougeji'] = all['image/building/building_shougeji']
  for (const [i, cells] of [2, 1, 3].entries()) all[`texture/building_new/item_g_${i + 1}`] = placeable(cells)
  return all
}
/** The ground under an item of n × n cells that may stand there. */
const placeable = (cells: number): Recipe => {
  const [w, h] = [136 * cells, 98 * cells]
  const diamond = (inset: number) =>
    `M${w / 2} ${inset}L${w - inset * 1.39} ${h / 2}L${w / 2} ${h - inset}L${inset * 1.39} ${h / 2}Z`
  return fromCorner(
    w,
    h,
    () =>
      `<path d="${diamond(10)}" fill="#7be04a" opacity=".45"/>` +
      `<path d="${diamond(10)}" fill="none" stroke="#3fa536" stroke-width="10" stroke-linejoin="round"/>` +
      `<path d="${diamond(10)}" fill="none" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>`,
  )
}

/** Every island has these, each once. */
const TOWN = [
  'zhengfudalou',
  'keyanzhongxin',
  'xiuligongchang',
  'shougeji',
  'yaoqianshu',
  'academy',
  'market',
]

export const buildings: Family = {
  name: 'buildings',
  group: groupsOf('image/building/building_', {
    'home-town': [...TOWN, 'floor_paving'],
    // With the cells that show where it may stand.
    'home-cells': ['site_\\d'],
  }),
  scale: 2,
  ground: '#a3d84c',
  pictures,
}
