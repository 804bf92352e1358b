// image/world_unit/…, image/world_unit2/…, image/world_common/…, image/throne/…: what stands on the world map and the
// signs that tell about it; world/NAME for what only its prefabs show.
import { transport } from '../army'
import { tower } from '../buildings'
import type { Drawing, Placement } from '../core'
import { PAINT } from '../core/parts'
import { disc, edge, polygon, rect, shape, stroke } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { down, INK, vertical } from '../ui/enamel'
import { star } from '../ui/marks'
import { camp } from '../world/camp'
import { CASTLES } from '../world/castles'
import { city, throne } from '../world/city'
import { MONSTERS, monster, refugees } from '../world/monsters'
import * as points from '../world/resource'
import { fitted } from './armies'
import { centred, type Family, type Recipe } from './family'
import { badge } from './heroes'
import { iconRecipe, tagged } from './items'

/**
 * Builds one record that maps picture paths to recipes for the world map and its panels. What
 * stands on the map goes through `standing`, which keeps the shadow and puts the origin on the
 * ground; most panel versions go through `fitted` with `flatly`, so the same drawing function
 * serves both. The tables of colours, nameplates, effects and titles feed loops in `pictures`, and
 * their keys or positions become part of the paths. Renaming a key or reordering a list therefore
 * changes which picture a path gives.
 */
const UNIT = 'image/world_unit/'
const UNIT2 = 'image/world_unit2/'
const COMMON = 'image/world_common/'
const THRONE = 'image/throne/'

type Draw = (placement: Placement) => Drawing
/** With its shadow, around the middle of its ground. */
const standing = (width: number, up: number, draw: Draw, scale = 1.17): Recipe => ({
  ...centred(width, up + width * 0.5, () => {
    // The shadow comes first because SVG paints in order, so the body covers it. The origin lies
    // `up` below the top edge and half the width above the bottom: 190 wide and 130 up gives a
    // height of 225, from -130 to 95.
    const { shadow, body } = draw({ scale })
    return shadow + body
  }),
  top: -up,
})
/**
 * Passed instead of a placement with a scale where a drawing is shown by itself, off the map's
 * ground.
 */
const flatly = { outline: false, shadow: false }

// ---------------------------------------------------------------- gathered things grow over five levels
const RESOURCES: Record<string, Draw> = {
  coin: points.goldMine,
  oil: points.oilWell,
  metal: points.ironQuarry,
  soil: points.soilPit,
  coal: points.coalPit,
}
/**
 * Each pair is the main and the second colour of one drop. The main colour also fills that drop's
 * dot on the small map, where dot 0 is an extra grey one and dots 1 to 3 follow this order.
 */
const CRATES: [string, string][] = [
  ['#57c43c', '#fff6e0'],
  ['#2f8ff0', '#fff6e0'],
  ['#ffb71f', '#f4573d'],
]
/**
 * Here `i` counts from 0 as an index into `CRATES`, while the paths count from 1, so callers pass
 * `i - 1`. The icon is drawn 6 smaller than its picture, for example 114 in 120.
 */
const parachute = (i: number, size: number) =>
  centred(size, size, () =>
    icon('airdrop', 0, 0, size - 6, {
      paints: { '#f4573d': CRATES[i][0], '#e8412f': CRATES[i][0], '#fffaf0': CRATES[i][1] },
    }),
  )

// ---------------------------------------------------------------- plates behind a city's name
const plate = (top: string, foot: string, rim: string) =>
  rect(-103, -21, 206, 42, 16, INK) +
  rect(-100, -18, 200, 36, 14, rim) +
  rect(-96, -14, 192, 28, 11, down(top, foot))
/**
 * Each key is the end of a path after `UNIT2`. All are drawn around the origin into 230 × 68, so
 * ornaments may reach 115 to the sides and 34 up or down; the plate itself takes only 206 × 42.
 */
const NAMEPLATES: Record<string, () => string> = {
  castle_name_1: () =>
    rect(-103, -19, 206, 38, 14, INK) + rect(-100, -16, 200, 32, 12, down('#5b74c4', '#34478f')),
  nameplate_rope: () =>
    plate('#e9c08a', '#c98a4f', '#8a4f2c') +
    [-92, 92].map(x => stroke(`M${x} -16v32`, '#fff0d2', 7, 'stroke-dasharray="2 9"')).join(''),
  // The rim may be a gradient, since it is used as a plain fill. The stars are centred at 98, on
  // the rim beyond the face's edge at 96, and reach 109 of the 115 available.
  nameplate_brass: () =>
    plate('#4a8cec', '#2456b4', vertical(['#fff0a8', '#ffc93f', '#c9741a'])) +
    star(-98, 0, 11) +
    star(98, 0, 11),
  nameplate_bunting: () =>
    plate('#fff6e0', '#ffe1a8', '#ff7fb0') +
    Array.from({ length: 9 }, (_, i) => {
      // Nine pennants run from -80 to 80, each 16 wide with a gap of 4, and the three colours
      // repeat. They start at 17, on the plate's lower rim, and their tips at 31 stay inside the
      // picture's 34.
      const x = -80 + i * 20
      return shape(`M${x - 8} 17h16l-8 14z`, ['#f4573d', '#ffc02a', '#19b7a8'][i % 3], edge(INK, 2))
    }).join(''),
}

/** What the king's effects and titles are about. */
const EFFECTS: Record<number, IconName> = {
  103001: 'bolt',
  108001: 'plaster',
  109001: 'home',
  111101: 'tank',
  111201: 'ship',
  111301: 'plane',
  135001: 'hammer',
  143001: 'coins',
  143005: 'barrel',
  143007: 'ore',
  159001: 'bag',
}
/**
 * The position gives the number in the path, so 'crown' is `title_1` and 'wheel' is `title_10`. An
 * entry put in the middle renumbers all that follow and may move one across the limit of six used
 * below.
 */
const TITLES: IconName[] = [
  'crown',
  'medal',
  'helmet',
  'coins',
  'hammer',
  'home',
  'bin',
  'plaster',
  'lock',
  'wheel',
]

function pictures(): Record<string, Recipe> {
  const all: Record<string, Recipe> = {}
  // cities
  for (const [i, paint] of [PAINT.blue, PAINT.coral].entries()) {
    // The map shows a city of size 3 with its shadow; the big picture shows size 5 without one.
    // Blue is number 1 and coral number 2.
    all[`${UNIT}castle_face_${i + 1}`] = standing(190, 130, p => city(3, p, paint), 1.4)
    all[`${UNIT2}castle_face_${i + 1}_big`] = fitted(280, () => city(5, flatly, paint))
  }
  // An entry added to `CASTLES` gets its picture here without another change, as long as it can be
  // called with a placement.
  for (const [name, castle] of Object.entries(CASTLES)) {
    all[`${UNIT2}castle_${name}`] = standing(370, 230, castle, 1.75)
  }
  // Five sizes times four relations make twenty pictures, and only the paint tells the relations
  // apart.
  for (const size of [1, 2, 3, 4, 5])
    for (const [relation, paint] of Object.entries({
      own: '#2f7fe6',
      friend: '#34b36a',
      enemy: '#e8412f',
      neutral: '#c9974a',
    }))
      all[`world/city_${size}_${relation}`] = standing(200, 140, p => city(size, p, paint))
  for (const [name, draw] of Object.entries(NAMEPLATES)) all[UNIT2 + name] = centred(230, 68, draw)
  // sites, fortresses, the throne and its towers
  for (const i of [1, 2, 3]) {
    // Sites 1 to 3 borrow the cities of sizes 3 to 5, in a paint that none of the four relations
    // uses.
    all[`${UNIT2}site_${i}`] = standing(210, 150, p => city(i + 2, p, '#7e8fd6'), 1.3)
    all[`${UNIT}fortress_${i}`] = standing(300, 230, p => tower([3, 7, 10][i - 1], p), 1.5)
    all[`${UNIT}airdrop_${i}`] = parachute(i - 1, 120)
    all[`${COMMON}worldmarch_airdrop_icon_${i}`] = parachute(i - 1, 48)
  }
  // On the small map a drop is a dot, or many would hide the rest.
  for (const [i, colour] of ['#9fadc4', ...CRATES.map(([paint]) => paint)].entries())
    all[`${COMMON}minimap_airdrop${i}`] = centred(20, 20, () => disc(0, 0, 9, INK) + disc(0, 0, 6.5, colour))
  all['world/throne'] = standing(460, 260, throne, 1.5)
  all['world/tower'] = standing(300, 250, p => tower(9, p), 1.6)
  all[`${THRONE}throne`] = fitted(120, () => throne(flatly))
  all[`${THRONE}tower`] = fitted(120, () => tower(9, flatly))
  // what marches gather and fight
  for (const [name, draw] of Object.entries(RESOURCES))
    for (let level = 1; level <= 5; level++)
      all[`${UNIT}resource_${name}_${level}`] = standing(170, 110, draw, 1 + 0.12 * level)
  // Each monster gets three pictures: a small and a big one without shadow, and one that stands on
  // the map.
  for (const name of Object.keys(MONSTERS)) {
    all[`${UNIT}monster_${name}`] = fitted(96, () => monster(name, flatly))
    all[`${UNIT}monster_${name}_big`] = fitted(200, () => monster(name, flatly))
    all[`world/monster_${name}`] = standing(240, 190, p => monster(name, p), 1.5)
  }
  all[`${UNIT}monster_camp`] = fitted(96, () => refugees(flatly))
  all[`${UNIT}monster_camp_big`] = fitted(200, () => refugees(flatly))
  all['world/monster_camp'] = standing(190, 110, refugees, 1.4)
  all[`${UNIT}boss_1`] = fitted(200, () => camp(5, flatly))
  all['world/boss_1'] = standing(280, 230, p => camp(5, p), 1.6)
  // The air drop's plane. A toy without a turn faces down and to the right.
  for (const [heading, eighths] of Object.entries({ down: 1, left: 3, up: 5 }))
    all[`world/plane_${heading}`] = {
      ...centred(300, 260, () => transport(8, { rot: (eighths * Math.PI) / 4, scale: 1.5 }, PAINT.teal).body),
      top: -210,
    }
  // signs
  all[`${COMMON}star_big`] = centred(44, 44, () => star(0, 1, 15))
  all[`${COMMON}star_small`] = centred(30, 30, () => star(0, 1, 10))
  // The corners touch the middles of the picture's edges, so the diamond has the same 160 × 116 as
  // a tile of the world's ground.
  all[`${COMMON}world_tile_white`] = centred(160, 116, () =>
    shape(
      polygon([
        [0, -58],
        [80, 0],
        [0, 58],
        [-80, 0],
      ]),
      '#fff',
    ),
  )
  all[`${UNIT}worldSiteState_fighting`] = iconRecipe('missile')
  all[`${UNIT}worldSiteState_protect`] = iconRecipe('truce')
  all[`${UNIT}worldSiterState_close`] = iconRecipe('lock')
  for (const [id, sign] of Object.entries(EFFECTS)) all[`${THRONE}buff_${id}`] = badge(sign, 'violet', 96)
  // The first six titles are drawn as tagged honours, the other four as grey badges: `i` = 5 is
  // still `title_6` with a tag, `i` = 6 is `title_7` with a badge.
  for (const [i, sign] of TITLES.entries())
    all[`${THRONE}title_${i + 1}`] =
      i < 6 ? tagged('honour', () => icon(sign, 22, 22, 46)) : badge(sign, 'grey', 96)
  return all
}
export const world: Family = { name: 'world', scale: 1.5, ground: '#a3d84c', pictures }
