import { BuildingGroup } from '@/core/const/buildings'
import { int, key, text, words } from '../columns'
import { UNIT_LEVELS } from '../curves'
import { type RowSource, table } from '../Table'

const columns = {
  id: int,
  /** What the finger points at, see POINT. */
  type: int,
  /** The guide group that starts here: only a chain's first row has one. */
  group: int,
  /** "MainUI", "WorldMainUI" or the prefab of an open panel. */
  ui_name: text,
  /** Node names from there to the button or list. */
  button_name: text,
  item_button: text,
  next_id: key('guide_free'),
  /** On a first step: what the chain looks for when its caller names nothing. */
  para: int,
  /** A first step is skipped when the player is already in this scene. */
  current_scene: text,
  /** 1 blocks everything but the target. */
  force: int,
  /** 1 waits until all units stand on the map. */
  home_complete: int,
  offset_y: int,
  /** What the player does himself before the finger can point: he reads it once no popup is open. */
  hint: words,
} as const

type Step = RowSource<typeof columns>

const POINT = {
  button: 1,
  cell: 2,
  placing: 3,
  area: 6,
  function: 7,
  collector: 8,
  mergeBuildings: 9,
  mergeUnits: 10,
  barracks: 11,
  research: 13,
  coinTree: 14,
  monsters: 16,
  placeAtOnce: 17,
  hospital: 18,
  mine: 20,
}

const step = (id: number, type: number, next_id = 0, more: Step = {}): Step => ({
  id,
  type,
  next_id,
  // On the way back from the world map a step must not take the half-built island for the whole.
  home_complete: Number(![POINT.button, POINT.cell, POINT.monsters].includes(type)),
  ...more,
})
const button = (id: number, ui_name: string, button_name: string, next_id = 0, more: Step = {}) =>
  step(id, POINT.button, next_id, { ui_name, button_name, ...more })

/** First steps that change the scene. */
const home = (id: number, group: number, next: number, para = 0) =>
  button(id, 'WorldMainUI', 'btn_Home', next, { group, para, current_scene: 'Home' })
const world = (id: number, group: number, next: number) =>
  button(id, 'MainUI', 'Bottom/BtnWorld', next, { group, current_scene: 'WorldMap' })

/**
 * Upper limits: the finger looks for the lowest pair of houses, and for the highest of units, below these rows. Without a
 * pair it looks for the card of the same number in the build bar, so for buildings it has to be a family's.
 */
const [HOUSES, BEST_UNIT] = [BuildingGroup.HOUSE, 10000 + UNIT_LEVELS]
const LAND_ARMY = 101
/** The finger points at the building's picture, since the hand covers what lies below its tip: there stand name and price. */
const BUILDING_CARDS = { ui_name: 'BuildingListPanel', button_name: 'content', offset_y: 80 }
const SCIENCE_CARDS = { ui_name: 'SciencePanel', button_name: 'content' }

/** The buttons of the alliance panel that its star tasks point at. */
export const ALLIANCE_STEPS = { science: 3602, help: 3603, territory: 3604, applicants: 3605 }
const allianceButton = (feature: keyof typeof ALLIANCE_STEPS, name: string) =>
  button(ALLIANCE_STEPS[feature], 'AllianceMainPanel', `functions/${name}`)

/** The steps of the finger that shows a player the way, chained by `next_id`. */
export default table('guide_free', columns, [
  // Build: the build button, the card of the family wanted, the confirm button.
  step(801, POINT.button, 804, { ui_name: 'WorldMainUI', button_name: 'btn_Home', current_scene: 'Home' }),
  button(804, 'MainUI', 'Bottom/BtnBuild', 802),
  step(802, POINT.cell, 803, BUILDING_CARDS),
  step(803, POINT.placing, 0, { button_name: 'BtnSure' }),
  home(1101, 11, 804),
  home(1102, 12, 804),

  // Merge
  home(1601, 16, 1602, HOUSES),
  step(1602, POINT.mergeBuildings),
  home(1801, 18, 1802, BEST_UNIT),
  step(1802, POINT.mergeUnits),

  // Train
  step(901, POINT.barracks, 902),
  step(902, POINT.function),
  home(1901, 19, 901, LAND_ARMY),
  home(1001, 10, 1002, LAND_ARMY),
  step(1002, POINT.barracks),

  // Research
  home(1201, 13, 1205),
  step(1205, POINT.research, 1202),
  step(1202, POINT.function, 1203),
  step(1203, POINT.cell, 1204, SCIENCE_CARDS),
  button(1204, 'ScienceLearnPanel', 'BtnLearn'),
  // The same, for a research that another one needs first.
  home(2299, 0, 2300),
  step(2300, POINT.research, 2301),
  step(2301, POINT.function, 2302),
  step(2302, POINT.cell, 2303, SCIENCE_CARDS),
  button(2303, 'ScienceLearnPanel', 'BtnLearn'),

  // Fight and gather on the world map
  world(1401, 14, 1402),
  world(1501, 15, 1402),
  step(1402, POINT.monsters),
  step(3701, POINT.monsters),
  world(2501, 24, 2502),
  // The search presets itself from the guided quest, so the guide must still run when it opens.
  button(2502, 'WorldMainUI', 'btn_Fight', 2503),
  button(2503, 'prefabMonsterSearch', 'find', 2504),
  // The search only marks the mine.
  button(2504, 'WorldResourcePopup', 'gather', 0, { hint: 'guide_mine' }),

  // Areas and buildings that open a feature
  home(2001, 20, 2002),
  step(2002, POINT.area),
  home(2101, 21, 501),
  step(501, POINT.collector),
  home(2201, 22, 2202),
  step(2202, POINT.coinTree, 2203),
  step(2203, POINT.function),
  home(2401, 23, 2402),
  step(2402, POINT.hospital, 2403),
  step(2403, POINT.function),
  home(2601, 25, 2602),
  step(2602, POINT.mine, 2603),
  step(2603, POINT.function),
  home(2801, 27, 2802),
  step(2802, POINT.research),

  // Recruit a hero: the free draw of the first card.
  button(2902, 'MainUI', 'HeroBtn', 2903, { group: 28 }),
  button(2903, 'HeroListPopup', 'recruit', 2904),
  button(2904, 'HeroRecruitPopup', 'normal/one'),

  // Daily quests, the alliances, the own alliance's sciences, the equipment page
  button(3001, 'MainUI', 'dailyQuests', 0, { group: 29 }),
  button(3101, 'MainUI', 'allianceBtn', 0, { group: 30 }),
  button(3601, 'MainUI', 'allianceBtn', ALLIANCE_STEPS.science, { group: 35 }),
  allianceButton('science', '2/itemLeft'),
  allianceButton('help', '3/itemLeft'),
  allianceButton('territory', '3/itemRight'),
  allianceButton('applicants', '4/itemRight'),
  home(3201, 31, 3202),
  step(3202, POINT.research, 3203),
  step(3203, POINT.function, 3204),
  button(3204, 'SciencePanel', 'toggle2', 3205),
  // The slot that opens first
  button(3205, 'SciencePanel', 'slot101_2'),

  // The first house after the tutorial. A player short of coins must be able to leave 3802.
  button(3801, 'MainUI', 'Bottom/BtnBuild', 3802, { force: 1 }),
  step(3802, POINT.cell, 3803, BUILDING_CARDS),
  step(3803, POINT.placeAtOnce, 3804, { button_name: 'BtnSure' }),
  button(3804, 'MainUI', 'taskGuideNode', 0, { force: 1 }),
])
