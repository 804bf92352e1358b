// What panels name themselves: resources, quality frames, marks, ranks, boxes, chapters, looks. Most of it is the
// interface kit or an icon under the game's own name.
import { disc, edge, place, rect, shape } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { banner } from '../scenes/banners'
import { KIT } from '../ui'
import { ENAMEL, type Field, INK, QUALITY, vertical } from '../ui/enamel'
import { star } from '../ui/marks'
import { rosette } from '../ui/rows'
import { centred, each, type Family, fromCorner, numbered, type Recipe } from './family'
import { badge } from './heroes'
import { iconRecipe, RESEARCH, SCALE, SIZE, tagged } from './items'

/**
 * Gives icons, badges, frames and small drawn signs the paths under which the game's panels ask
 * for them. The tables at the top pair a path ending or a picture number with an icon or colours,
 * and `pictures` runs through them with `each` and `numbered` to fill one record of recipes. Loops
 * then add the pictures that come in pairs: two frame paths per quality, selected and resting
 * tabs, and the left and right halves of chapter banners. A path set twice would keep the later
 * recipe, so endings must stay distinct within a folder.
 */
const COMMON = 'UI/ko_common/'
const OLD = 'image/mainui_old/'

/**
 * The keys are path endings under `COMMON`, so renaming one moves its picture. Keys may share an
 * icon, as `img_jingyan` and `item_exp` do.
 */
const RESOURCES: Record<string, IconName> = {
  img_res_jinbi: 'coin',
  img_res_xunzhang: 'gold',
  img_res_mutou: 'planks',
  img_res_shiyou: 'barrel',
  img_res_jinshu: 'steel',
  img_res_xitu: 'ore',
  img_res_mei: 'coal',
  img_res_alliancehonor: 'honour',
  img_res_junxianbi: 'medal',
  img_tili: 'bolt',
  img_jingyan: 'experience',
  img_zhandouli: 'power',
  item_exp: 'experience',
  task_build: 'hammer',
  task_army: 'squad',
  task_area: 'map',
  task_fight: 'target',
  task_gather: 'pickaxe',
  task_science: 'flask',
  task_power: 'power',
  task_hero: 'cap',
  task_daily: 'tasks',
  task_alliance: 'shield',
  task_equipment: 'cogs',
}
/** Quality frames of items and of equipment, 1 to 5. */
const FRAMES = ['_white', '_green', '', '_purple', '_yellow']

// ---------------------------------------------------------------- ranks by power: more chevrons, then stars, then a crown
const CHEVRON = 'M-26 8l26 -13l26 13v11l-26 -13l-26 13z'
/**
 * Draws insignia `n`, counted from 1. Colour, chevrons and top sign are worked out from `n`
 * separately, so they change at different steps. The twelve power ranks use it directly, the
 * alliance ranks through `ALLIANCE_RANKS`.
 */
const rank = (n: number): Recipe =>
  centred(88, 100, () => {
    // Spreads twelve ranks over five qualities: 1 to 3 take the first, 4 and 5 the second, 6 to 8
    // the third, 9 and 10 the fourth, 11 and 12 the fifth. The cap matters from 13 on, where 12 /
    // 2.4 would give index 5, past the end.
    const [light, mid, dark] = QUALITY[Math.min(4, Math.floor((n - 1) / 2.4))]
    const body = 'M-36 -40h72v46q0 26 -36 40q-36 -14 -36 -40z'
    // One to three chevrons, starting over after every third rank: rank 3 has three, rank 4 has
    // one again.
    const bars = ((n - 1) % 3) + 1
    // The row is centred on y = 6 at steps of 20: one chevron sits at 6, two at -4 and 16, three
    // at -14, 6 and 26.
    const marks = Array.from({ length: bars }, (_, i) => {
      const y = (i - (bars - 1) / 2) * 20 + 6
      return place(0, y, shape(CHEVRON, INK, edge(INK, 5)) + shape(CHEVRON, '#fff6cf'), { k: 0.86 })
    })
    // The higher limit has to be tested first, since ranks above 9 are above 3 as well. Ranks 1 to
    // 3 get no sign on top.
    const top = n > 9 ? icon('crown', 0, -36, 40) : n > 3 ? star(0, -33, 9) : ''
    return shape(body, INK, edge(INK, 8)) + shape(body, vertical([light, mid, dark])) + marks.join('') + top
  })

// ---------------------------------------------------------------- lists of signs under their game's names
/** Which of the twelve insignia each alliance rank wears. */
const ALLIANCE_RANKS = [1, 2, 6, 9, 12]
/**
 * These endings go under `image/alliance/`, beside the swatch that `pictures` adds there by hand.
 */
const ALLIANCE: Record<string, IconName> = {
  mark_4_d: 'missile',
  mark_3_a: 'friends',
  new_function_1: 'flask',
  new_function_3: 'podium',
  new_function_5: 'tasks',
  new_function_6: 'honour',
  new_function_7: 'flag',
  new_function_8: 'gift',
}
/** The gift shop's tabs: the selected picture, then the resting one. */
const TABS: [number, IconName][] = [
  [5, 'calendar'],
  [17, 'gift'],
  [7, 'coins'],
  [9, 'gold'],
  [11, 'crate'],
  [37, 'token'],
  [23, 'cap'],
  [25, 'crystal'],
  [27, 'airdrop'],
  [29, 'crown'],
  [31, 'clock'],
  [33, 'bag'],
  [35, 'ticketHero'],
]
const OPENINGS: Record<string, IconName> = {
  chapter: 'map',
  chat: 'chat',
  hero: 'cap',
  world: 'globe',
  daily: 'tasks',
  alliance: 'shield',
  market: 'crate',
  equipment: 'cogs',
}
/**
 * The order sets the number in the path: `coins` is `convert_1`. Inserting a sign shifts those
 * after it, and the count of 5 in `pictures` has to follow the length.
 */
const CONVERTS: IconName[] = ['coins', 'clockTrain', 'ticket', 'chest2', 'ticketHero']
/**
 * The colour is for the banners alone; the chapter badges take the sign and stay blue.
 */
const CHAPTERS: [IconName, Field][] = [
  ['home', 'red'],
  ['tank', 'green'],
  ['map', 'blue'],
  ['shield', 'violet'],
  ['crown', 'yellow'],
]
/** Pennants of countries that a server serves: colours no real flags. */
const COUNTRIES: Record<string, string[]> = {
  cn: ['#f4573d', '#ffc02a'],
  tw: ['#2f7fe6', '#f4573d'],
  hk: ['#f4573d', '#fffaf0'],
  jp: ['#fffaf0', '#f4573d'],
  kr: ['#fffaf0', '#2f7fe6'],
  us: ['#2f7fe6', '#fffaf0'],
  gb: ['#3a4a86', '#f4573d'],
  de: ['#ffc02a', '#3a4a86'],
  fr: ['#2f7fe6', '#f4573d'],
  ru: ['#fffaf0', '#2f7fe6'],
}
const pennant = ([field, mark]: string[]) =>
  fromCorner(44, 30, () => {
    // The right edge runs in from x = 40 to 33 at half height, which cuts the swallowtail. The
    // same outline serves for the ink below and the cloth above.
    const cloth = 'M4 4H40L33 15L40 26H4Z'
    return shape(cloth, INK, edge(INK, 5)) + shape(cloth, field) + disc(16, 15, 6, mark)
  })
/** Servers: 1 smooth, 2 crowded, 3 full, 4 in maintenance. */
const SERVERS = ['green', 'yellow', 'red', 'grey'] as const
/**
 * The coloured disc is 3 px smaller in radius than the ink one, which leaves the rim. The small
 * white disc up and to the left is the glint.
 */
const lamp = (colour: keyof typeof ENAMEL) =>
  centred(
    30,
    30,
    () =>
      disc(0, 0, 12, INK) +
      disc(0, 0, 9, vertical(ENAMEL[colour])) +
      disc(-3, -3, 2.5, '#fff', 'opacity=".8"'),
  )

/**
 * An inset of 2.5 px on each side leaves the ink rim: 74 × 26 outside, 69 × 21 inside.
 */
const tagOf = (colour: 'violet' | 'green') =>
  fromCorner(76, 28, () => rect(1, 1, 74, 26, 10, INK) + rect(3.5, 3.5, 69, 21, 8, vertical(ENAMEL[colour])))

function pictures(): Record<string, Recipe> {
  // `numbered` hands out numbers from 1, hence the `n - 1` into the lists. `icon_allianceRank_3`,
  // for example, reads 6 from `ALLIANCE_RANKS` and so shows three chevrons under a star.
  const all: Record<string, Recipe> = {
    ...each(
      Object.keys(RESOURCES),
      name => COMMON + name,
      name => ({ ...iconRecipe(RESOURCES[name]), scale: SCALE }),
    ),
    ...each(
      Object.keys(RESEARCH),
      id => `${COMMON}science_group_${id}`,
      id => badge(RESEARCH[Number(id)], 'violet', SIZE),
    ),
    ...numbered(3, `${COMMON}icon_rank_`, n => centred(60, 76, () => place(0, -8, rosette(n)))),
    ...numbered(5, `${COMMON}icon_allianceRank_`, n => ({ ...rank(ALLIANCE_RANKS[n - 1]), scale: 1.5 })),
    [`${COMMON}icon_alliance_1`]: { ...iconRecipe('crestAnchor'), scale: 1.5 },
    [`${COMMON}icon_alliance_2`]: { ...iconRecipe('crestBolt'), scale: 1.5 },
    // Tinted with an alliance's colour.
    'image/alliance/swatch': centred(
      80,
      80,
      () => disc(0, 0, 38, INK) + disc(0, 0, 35, '#d4d0e0') + disc(0, -3, 31, '#ffffff'),
    ),
    [`${COMMON}icon_wxpay`]: iconRecipe('chat'),
    [`${COMMON}icon_alipay`]: iconRecipe('coins'),
    ...each(
      Object.keys(COUNTRIES),
      code => `${COMMON}country/${code}`,
      code => pennant(COUNTRIES[code]),
    ),
    ...numbered(12, 'image/mainui/rank_', rank),
    'image/mainui/img_res_jinbi': iconRecipe('coin'),
    'image/mainui/img_res_xunzhang': iconRecipe('gold'),
    'image/mainui_bg/label1_skillitem': tagOf('violet'),
    'image/mainui_bg/label2_skillitem': tagOf('green'),
    [`${OLD}bg_building_limited`]: tagged('gift', () => icon('clock', 24, 24, 46)),
    [`${OLD}bg_building_growth_3`]: tagged('coins', () => icon('up', 24, 22, 44)),
    ...each(
      Object.keys(ALLIANCE),
      name => `image/alliance/${name}`,
      name => iconRecipe(ALLIANCE[name]),
    ),
    ...each(
      Object.keys(OPENINGS),
      name => `UI/levelUpPopup/${name}`,
      name => centred(84, 80, () => icon(OPENINGS[name], 0, 0, 74)),
    ),
    ...numbered(4, 'image/server/', n => lamp(SERVERS[n - 1])),
    ...numbered(5, 'UI/ko_texture/convert_', n => badge(CONVERTS[n - 1], 'cream', 130)),
    ...numbered(5, 'image/chapter/chapter_', n => badge(CHAPTERS[n - 1][0], 'blue', 130)),
  }
  // The position in `FRAMES` picks the kit cell: the empty ending is third, so plain `bg_icon`
  // gets `kit/cell_3`. Both paths share one recipe object, so changing it in place would change
  // both and the kit's own.
  for (const [i, end] of FRAMES.entries()) {
    all[`${OLD}bg_icon${end}`] = KIT[`kit/cell_${i + 1}`]
    all[`${OLD}bg_icon_6${end}`] = KIT[`kit/cell_${i + 1}`]
  }
  // The resting picture takes the number after the selected one, 5 and then 6. Two selected
  // numbers must therefore not be neighbours, or one tab would overwrite the other's picture.
  for (const [selected, sign] of TABS) {
    // A tab shows them at about half their size.
    const resting = centred(SIZE, SIZE, () => `<g opacity=".75">${icon(sign, 0, 0, 76)}</g>`)
    all[`image/shop/shop_mark_${selected}`] = { ...iconRecipe(sign), scale: 1.1 }
    all[`image/shop/shop_mark_${selected + 1}`] = { ...resting, scale: 1 }
  }
  for (const [i, [sign, colour]] of CHAPTERS.entries()) {
    // two halves of one banner
    const whole = () => banner(600, 160, { colour, things: [sign] })
    all[`image/chapter/banner_left_${i + 1}`] = fromCorner(300, 160, whole)
    // Draws the same 600 px banner as the left half but moves the frame to x = 300, so it shows
    // 300 to 600 and the halves meet without a gap. `left` must follow the spread to take effect.
    all[`image/chapter/banner_right_${i + 1}`] = { ...fromCorner(300, 160, whole), left: 300 }
  }
  return all
}
export const panels: Family = { name: 'panels', pictures }
