import { BuildingGroup, BuildingType } from '@/core/const/buildings'
import { LINES, unitId } from '../army/lines'
import { float, int, key, keys, picture, text, words } from '../columns'
import {
  HOUSE_LEVELS,
  houseIncome,
  housePower,
  housePrice,
  income,
  PLAYER_LEVELS,
  shareOf,
  TRAINED,
  trainedFrom,
  unitPrice,
} from '../curves'
import { type RowSource, range, table } from '../Table'
import { workerStands } from './worker'

const columns = {
  id: int,
  /** The family; its first level is group + 1. */
  group: int,
  level: int,
  max_level: int,
  /** See `BuildingType`. */
  type: int,
  name: words,
  desc: words,
  quality: int,
  prefab: picture('image/building/'),
  atlas_path: text,
  scale_para: float,
  x_para: float,
  y_para: float,
  repair_art: text,
  width: int,
  height: int,
  point_type: int,
  worker_offset: text,
  is_border: text,
  /** The area on which the building stands from the start. */
  area: key('area'),
  tap_count: int,
  tap1_energy: int,
  tap2_energy: int,
  tap3_energy: int,
  repair_level: int,
  repair_cost_coin: int,
  repair_cost_wood: int,
  click_sound: text,
  /** 1 coins, 101 units. */
  produce_type: int,
  /** Seconds. */
  produce_time: int,
  /** Coins a cycle, or the unit trained. */
  para: int,
  produce_coin: int,
  produce_oil: int,
  build_coin: int,
  build_oli: int,
  power: int,
  /** How many may stand; 0 is no limit. */
  build_count: int,
  is_open: int,
  is_buy: int,
  is_destroy: int,
  player_level: int,
  order: int,
  buff_id: keys('effect_buff', ',', '|'),
  buff_max_num: int,
} as const

type Building = RowSource<typeof columns>

/** What all buildings on 2 × 2 cells of land have in common. */
const standing = (group: number, level: number, prefab: string): Building => ({
  id: group + level,
  group,
  level,
  max_level: 1,
  name: `building_name${group + 1}`,
  desc: `building_desc${group + 1}`,
  quality: Math.min(5, Math.ceil(level / 2)),
  prefab,
  scale_para: 1,
  width: 2,
  height: 2,
  point_type: 1,
  worker_offset: workerStands(2),
  click_sound: 'sound/common_button_click',
  is_open: 1,
  is_buy: 1,
})

/** From level 11 on, every five levels are another kind of house, named by its first. */
const houseName = (level: number) =>
  `building_name${level <= 10 ? 1701 : 1701 + 5 * Math.floor((level - 1) / 5)}`

const house = (level: number): Building => ({
  ...standing(BuildingGroup.HOUSE, level, `building_house_${level}`),
  name: houseName(level),
  max_level: HOUSE_LEVELS,
  type: BuildingType.House,
  produce_type: 1,
  // The coin tree compares houses by `para` alone, so their cycles are equally long.
  produce_time: 60,
  para: houseIncome(level),
  build_coin: housePrice(level),
  power: housePower(level),
  is_destroy: 1,
  // From level 2 on the build bar offers what research has opened, at these player levels. The second level is the
  // laboratory's first research.
  player_level: [1, 3][level - 1] ?? level + 5,
  order: 10,
})

const houses: Building[] = [
  // Players never see this one. Gifts and the coin tree read its income, as the house of "player level − 1". It also
  // stands for the family: the finger looks for two equal houses of a level below it, and without any for the card of
  // this number.
  {
    ...house(1),
    id: BuildingGroup.HOUSE,
    level: HOUSE_LEVELS + 1,
    player_level: PLAYER_LEVELS + 1,
    produce_type: 0,
    is_open: 0,
    is_buy: 0,
  },
  // The tutorial starts with this one broken.
  { ...house(1), repair_art: 'building_house_broken', repair_level: 1, repair_cost_coin: 20 },
  ...range(2, HOUSE_LEVELS, house),
]

const barracks = LINES.flatMap(line =>
  TRAINED.map((unit, i): Building => {
    const level = i + 1
    const { group, look } = line.building
    const player_level = level === 1 ? line.opens : Math.max(line.opens, trainedFrom(unit, line.number))
    return {
      ...standing(group, level, `building_${look}_${level}`),
      max_level: TRAINED.length,
      type: BuildingType.Barracks,
      area: group === BuildingGroup.LAND_BARRACKS && level === 1 ? 806 : 0,
      produce_type: 101,
      // Beginners wait for the first ones with nothing else to do; the last ones take half an hour.
      produce_time: Math.round(8 * 1.33 ** (unit - 1)),
      para: unitId(line, unit),
      produce_coin: unitPrice(unit),
      build_coin: Math.max(Math.round(100 * 2.1 ** (unit - 1)), level < 5 ? 0 : shareOf(player_level, 0.05)),
      power: Math.round(10 * 2.1 ** (unit - 1)),
      build_count: 2,
      is_destroy: 1,
      player_level,
      order: 20 + line.number,
    }
  }),
)

/** Buildings that open a feature: one level, one of each. */
const feature = (group: BuildingGroup, type: BuildingType, prefab: string, more: Building): Building => ({
  ...standing(group, 1, prefab),
  type,
  quality: 3,
  build_count: 1,
  power: 50,
  order: 40 + (group - BuildingGroup.HOUSE) / 100,
  ...more,
})

/** Stands broken in its area from the start. */
const broken = (area: number, level: number, coins: number, art: string): Building => ({
  area,
  repair_art: `${art}_broken`,
  repair_level: level,
  repair_cost_coin: coins,
  player_level: level,
  // The bar never offers it: there is one on every island.
  is_buy: 0,
})

/** Bought from a player level on, then built by the worker in three taps. */
const bought = (level: number): Building => ({
  player_level: level,
  build_coin: 2 * income(level),
  tap_count: 3,
  tap1_energy: 1,
  tap2_energy: 2,
  tap3_energy: 3,
})

const features: Building[] = [
  feature(BuildingGroup.AUTO_COLLECT, BuildingType.Collector, 'building_shougeji', {
    ...broken(705, 2, 100, 'building_shougeji'),
    atlas_path: 'texture/building_new',
  }),
  feature(
    BuildingGroup.SCIENCE,
    BuildingType.Feature,
    'building_keyanzhongxin',
    broken(807, 3, 250, 'building_keyanzhongxin'),
  ),
  feature(
    BuildingGroup.FINANCIAL,
    BuildingType.Feature,
    'building_zhengfudalou',
    broken(707, 4, 400, 'building_zhengfudalou'),
  ),
  feature(
    BuildingGroup.TAXCENTER,
    BuildingType.CoinTree,
    'building_yaoqianshu',
    broken(606, 5, 700, 'building_yaoqianshu'),
  ),
  feature(
    BuildingGroup.HOSPITAL,
    BuildingType.Hospital,
    'building_xiuligongchang',
    broken(605, 6, 1000, 'building_xiuligongchang'),
  ),
  // With the heroes themselves, whom it recruits.
  feature(BuildingGroup.ACADEMY, BuildingType.Academy, 'building_academy', bought(4)),
  feature(BuildingGroup.MALL, BuildingType.Feature, 'building_market', bought(7)),
  feature(BuildingGroup.LAND_STORE, BuildingType.LandStore, 'building_store_land', bought(7)),
  feature(BuildingGroup.EQUIPMENT, BuildingType.Equipment, 'building_workshop', bought(8)),
  feature(BuildingGroup.RALLY_HALL, BuildingType.RallyHall, 'building_tower', bought(9)),
  feature(BuildingGroup.SEA_STORE, BuildingType.SeaStore, 'building_store_sea', bought(10)),
  feature(BuildingGroup.MINE, BuildingType.Mine, 'building_mine', bought(12)),
  feature(BuildingGroup.AIR_STORE, BuildingType.AirStore, 'building_store_air', bought(15)),
]

/** Each level of a decoration adds two per cent. Only the best of a family counts, so merging two always pays off. */
const decoration = (group: number, name: string, buff: number, player_level: number): Building[] =>
  range(1, 10, level => ({
    ...standing(group, level, `building_${name}_${level}`),
    max_level: 10,
    type: BuildingType.Ornament,
    buff_id: `${buff}|${200 * level}`,
    buff_max_num: 1,
    build_coin: Math.round(400 * 2.1 ** (level - 1)),
    power: 5 * level,
    is_destroy: 1,
    player_level: level === 1 ? player_level : player_level + level,
    order: 80,
  }))

const floor = (group: number, name: string, player_level: number): Building => ({
  ...standing(group, 1, `building_floor_${name}`),
  type: BuildingType.OrnamentFloor,
  quality: 1,
  width: 1,
  height: 1,
  worker_offset: workerStands(1),
  build_coin: 10,
  is_destroy: 1,
  player_level,
  order: 90,
})

export default table('building', columns, [
  ...houses,
  ...barracks,
  ...features,
  // An intact piglet gives land units a battle look of their own.
  ...decoration(4120, 'piglet', 111101, 6),
  ...decoration(4140, 'fountain', 109001, 4),
  ...decoration(4160, 'flowers', 109001, 7),
  ...decoration(4180, 'statue', 111201, 11),
  ...decoration(4200, 'lighthouse', 111301, 16),
  floor(4000, 'paving', 3),
  floor(4010, 'bricks', 5),
  floor(4020, 'planks', 9),
])
