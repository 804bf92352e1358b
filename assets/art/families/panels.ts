// What panels name themselves: resources, quality frames, marks, ranks, boxes, chapters, cosmetics. Most of it is the
// interface kit or an icon under the game's own name.
import { clipped, disc, edge, place, rect, shape, stroke } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { banner } from '../scenes/banners'
import { island } from '../scenes/loading'
import { KIT } from '../ui'
import { ENAMEL, type Field, INK, QUALITY, vertical } from '../ui/enamel'
import { star } from '../ui/marks'
import { rosette } from '../ui/rows'
import { CASTLES } from '../world/castles'
import { fitted } from './armies'
import { centred, each, type Family, fromCorner, numbered, type Recipe } from './family'
import { badge } from './heroes'
import { iconRecipe, RESEARCH, SIZE, tagged } from './items'

const COMMON = 'UI/ko_common/'
const OLD = 'image/mainui_old/'
const USER = 'image/newUserInfo/'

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
}
/** Quality frames of items and of equipment, 1 to 5. */
const FRAMES = ['_white', '_green', '', '_purple', '_yellow']

// ---------------------------------------------------------------- heaps of what money buys
const heap = (name: IconName, n: number): Recipe =>
  centred(140, 120, () => {
    const rows = [
      [0],
      [-1, 1],
      [-1, 1, 0],
      [-1.6, 0, 1.6, -0.8],
      [-1.6, 0, 1.6, -0.8, 0.8],
      [-1.6, 0, 1.6, -0.8, 0.8, 0],
    ]
    const size = n < 3 ? 66 - n * 6 : 50
    return rows[n - 1]
      .map((x, i) => {
        const row = n > 3 ? (i < 3 ? 0 : i < 5 ? 1 : 2) : i > 1 ? 1 : 0
        return icon(name, x * size * 0.44, 18 - row * size * 0.42, size)
      })
      .join('')
  })

// ---------------------------------------------------------------- chests: closed, ready, open
const CHESTS: Record<string, string>[] = [
  {},
  { '#b9673a': '#3f7be0' },
  { '#b9673a': '#9a4fe0' },
  { '#b9673a': '#d83a4a' },
  { '#b9673a': '#2fa38f' },
]
const chest = (i: number, state: 'closed' | 'ready' | 'open'): Recipe =>
  centred(110, 110, () => {
    const glow = state === 'ready' ? disc(0, 0, 38, '#ffe14d', 'filter="url(#blur8)"') : ''
    return glow + icon(state === 'open' ? 'chestOpen' : 'chest', 0, 0, 92, { paints: CHESTS[i] })
  })

// ---------------------------------------------------------------- ranks by power: more chevrons, then stars, then a crown
const CHEVRON = 'M-26 8l26 -13l26 13v11l-26 -13l-26 13z'
const rank = (n: number): Recipe =>
  centred(88, 100, () => {
    const [light, mid, dark] = QUALITY[Math.min(4, Math.floor((n - 1) / 2.4))]
    const body = 'M-36 -40h72v46q0 26 -36 40q-36 -14 -36 -40z'
    const bars = ((n - 1) % 3) + 1
    const marks = Array.from({ length: bars }, (_, i) => {
      const y = (i - (bars - 1) / 2) * 20 + 6
      return place(0, y, shape(CHEVRON, INK, edge(INK, 5)) + shape(CHEVRON, '#fff6cf'), { k: 0.86 })
    })
    const top = n > 9 ? icon('crown', 0, -36, 40) : n > 3 ? star(0, -33, 9) : ''
    return shape(body, INK, edge(INK, 8)) + shape(body, vertical([light, mid, dark])) + marks.join('') + top
  })

// ---------------------------------------------------------------- frames around heads
const ringOf = (draw: (angle: number, i: number) => string, n: number) =>
  Array.from({ length: n }, (_, i) => draw((i / n) * 2 * Math.PI - Math.PI / 2, i)).join('')
const headFrame = (paint: string[], decoration: string): Recipe =>
  centred(132, 132, () => {
    const ring = (inset: number, width: number, colour: string) =>
      rect(
        -54 + inset,
        -54 + inset,
        108 - 2 * inset,
        108 - 2 * inset,
        28 - inset,
        'none',
        `stroke="${colour}" stroke-width="${width}"`,
      )
    return ring(4, 15, INK) + ring(4, 9, vertical(paint, 0.4)) + decoration
  })
const HEAD_FRAMES: Record<string, Recipe> = {
  laurel: headFrame(
    ENAMEL.green,
    ringOf((a, i) => {
      const leaf =
        shape('M-9 0q9 -9 18 0q-9 9 -18 0z', '#2f8f35', edge(INK, 2.5)) +
        shape('M-7 0q7 -6 14 -1z', '#b4f06a')
      return place(Math.cos(a) * 55, Math.sin(a) * 55, leaf, {
        tilt: (a * 180) / Math.PI + (i % 2 ? 60 : 110),
      })
    }, 18) + place(0, 54, star(0, 0, 11)),
  ),
  cogs: headFrame(
    ['#fff0a8', '#ffc93f', '#c9741a'],
    [-48, 48].flatMap(x => [-48, 48].map(y => icon('gear', x, y, 34))).join(''),
  ),
  lanterns: headFrame(
    ENAMEL.red,
    [
      [-50, -42, 36],
      [50, -42, 36],
      [-52, 40, 28],
      [52, 40, 28],
    ]
      .map(([x, y, s]) => icon('lantern', x, y, s))
      .join(''),
  ),
}
const NAMEPLATES: Record<string, Field> = { rope: 'yellow', brass: 'blue', bunting: 'red' }

// ---------------------------------------------------------------- a picture puzzle of nine pieces
const PIECE = 150
const KNOB = 30
/** Which sides of piece i carry a knob: right, foot, left, top. Their neighbours have the holes. */
const KNOBS = ['rf', 'f', 'l', 'f', 'rl', 'ft', 'r', 't', 'l']
function pieceOutline(i: number) {
  const [column, row] = [i % 3, Math.floor(i / 3)]
  const neighbour = { r: [1, 0, 'l'], f: [0, 1, 't'], l: [-1, 0, 'r'], t: [0, -1, 'f'] } as const
  const side = (name: keyof typeof neighbour) => {
    const [dx, dy, back] = neighbour[name]
    const [x, y] = [column + dx, row + dy]
    if (x < 0 || x > 2 || y < 0 || y > 2) return 0
    return KNOBS[i].includes(name) ? 1 : KNOBS[y * 3 + x].includes(back) ? -1 : 0
  }
  // along one side in the direction (dx, dy); a knob bulges to the left of the way
  const edgeOf = (bulge: number, dx: number, dy: number) => {
    if (!bulge) return `l${dx * PIECE} ${dy * PIECE}`
    const [ox, oy] = [dy * bulge * KNOB, -dx * bulge * KNOB]
    const step = (k: number) => `${dx * k} ${dy * k}`
    const c = `c${-dx * 12 + ox * 1.25} ${-dy * 12 + oy * 1.25} ${dx * 52 + ox * 1.25} ${dy * 52 + oy * 1.25} ${dx * 40} ${dy * 40}`
    return `l${step(55)}${c}l${step(55)}`
  }
  return `M0 0${edgeOf(side('t'), 1, 0)}${edgeOf(side('r'), 0, 1)}${edgeOf(side('f'), -1, 0)}${edgeOf(side('l'), 0, -1)}Z`
}
const scenePicture = () =>
  rect(0, 0, 450, 450, 0, vertical(['#2f8fe6', '#8fe0f8', '#3fd0e0'], 0.4)) + island(225, 240, 0.6)
function piece(i: number): Recipe {
  const [x, y] = [(i % 3) * PIECE, Math.floor(i / 3) * PIECE]
  const has = (side: string) => (KNOBS[i].includes(side) ? KNOB : 0)
  const draw = () =>
    clipped(shape(pieceOutline(i), ''), place(-x, -y, scenePicture())) +
    shape(pieceOutline(i), 'none', 'stroke="#fff" stroke-width="3" stroke-opacity=".6"')
  return {
    left: -has('l'),
    top: -has('t'),
    width: PIECE + has('l') + has('r'),
    height: PIECE + has('t') + has('f'),
    scale: 1.25,
    draw,
  }
}
/** The same piece for the bag. */
const smallPiece = (i: number): Recipe =>
  centred(SIZE, SIZE, () => {
    const { left, top, width, height, draw } = piece(i)
    return place(0, 0, place(-left - width / 2, -top - height / 2, draw()), {
      k: 82 / Math.max(width, height),
    })
  })

// ---------------------------------------------------------------- lists of signs under their game's names
const ALLIANCE: Record<string, IconName> = {
  mark_4_d: 'missile',
  mark_3_a: 'friends',
  new_function_1: 'flask',
  new_function_3: 'podium',
  new_function_5: 'tasks',
  new_function_6: 'gift',
  new_function_7: 'flag',
  new_function_8: 'mail',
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
const CONVERTS: IconName[] = ['coins', 'clockTrain', 'ticket', 'chest2', 'ticketHero']
const CHAPTERS: [IconName, Field][] = [
  ['home', 'red'],
  ['tank', 'green'],
  ['map', 'blue'],
  ['shield', 'violet'],
  ['crown', 'yellow'],
]
/** Pennants of countries that a server serves: colours alone, no real flags. */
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
    const cloth = 'M4 4H40L33 15L40 26H4Z'
    return shape(cloth, INK, edge(INK, 5)) + shape(cloth, field) + disc(16, 15, 6, mark)
  })
/** Servers: 1 smooth, 2 crowded, 3 full, 4 in maintenance. */
const SERVERS = ['green', 'yellow', 'red', 'grey'] as const
const lamp = (colour: keyof typeof ENAMEL) =>
  centred(
    30,
    30,
    () =>
      disc(0, 0, 12, INK) +
      disc(0, 0, 9, vertical(ENAMEL[colour])) +
      disc(-3, -3, 2.5, '#fff', 'opacity=".8"'),
  )

const tagOf = (colour: 'violet' | 'green') =>
  fromCorner(76, 28, () => rect(1, 1, 74, 26, 10, INK) + rect(3.5, 3.5, 69, 21, 8, vertical(ENAMEL[colour])))

function pictures(): Record<string, Recipe> {
  const all: Record<string, Recipe> = {
    ...each(
      Object.keys(RESOURCES),
      name => COMMON + name,
      name => iconRecipe(RESOURCES[name]),
    ),
    ...each(
      Object.keys(RESEARCH),
      id => `${COMMON}science_group_${id}`,
      id => badge(RESEARCH[Number(id)], 'violet', SIZE),
    ),
    ...numbered(6, `${COMMON}gold_pack_`, n => heap('gold', n)),
    ...numbered(6, `${COMMON}crystal_pack_`, n => heap('crystal', n)),
    ...numbered(3, `${COMMON}icon_rank_`, n => centred(60, 76, () => place(0, -8, rosette(n)))),
    ...numbered(5, `${COMMON}icon_allianceRank_`, n => ({ ...rank(n), scale: 1.5 })),
    [`${COMMON}icon_alliance_1`]: iconRecipe('shield'),
    [`${COMMON}icon_alliance_2`]: iconRecipe('truce'),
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
    [`${OLD}bg_building_limited`]: tagged('gift', place(24, 24, icon('clock', 0, 0, 46))),
    [`${OLD}bg_building_growth_3`]: tagged('coins', place(24, 22, icon('up', 0, 0, 44))),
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
    ...each(
      Object.keys(HEAD_FRAMES),
      name => `${USER}headframe_${name}`,
      name => HEAD_FRAMES[name],
    ),
    ...each(
      Object.keys(HEAD_FRAMES),
      name => `image/item/headframe_${name}`,
      name => HEAD_FRAMES[name],
    ),
    ...each(
      Object.keys(NAMEPLATES),
      name => `image/item/nameplate_${name}`,
      name =>
        centred(SIZE, SIZE, () => {
          const [light, mid, dark] = ENAMEL[NAMEPLATES[name]]
          return (
            rect(-45, -19, 90, 38, 14, INK) +
            rect(-41, -15, 82, 30, 11, vertical([light, mid, dark])) +
            stroke('M-22 0H22', '#fff', 6)
          )
        }),
    ),
  }
  for (const [i, end] of FRAMES.entries()) {
    all[`${OLD}bg_icon${end}`] = KIT[`kit/cell_${i + 1}`]
    all[`${OLD}bg_icon_6${end}`] = KIT[`kit/cell_${i + 1}`]
  }
  for (const [selected, sign] of TABS) {
    all[`image/shop/shop_mark_${selected}`] = iconRecipe(sign)
    all[`image/shop/shop_mark_${selected + 1}`] = centred(
      SIZE,
      SIZE,
      () => `<g opacity=".75">${icon(sign, 0, 0, 76)}</g>`,
    )
  }
  for (let i = 0; i < 5; i++) {
    const [closed, ready, open] = [chest(i, 'closed'), chest(i, 'ready'), chest(i, 'open')]
    all[`image/addUpCharge/Box${i + 1}_1`] = closed
    all[`image/addUpCharge/Box${i + 1}_2`] = open
    all[`UI/ko_texture/DailyBox_${i + 1}_1`] = closed
    all[`UI/ko_texture/DailyBox_${i + 1}_2`] = open
    all[`image/box/box_${i + 1}_1`] = closed
    all[`image/box/box_${i + 1}_2`] = ready
    all[`image/box/box_${i + 1}_3`] = open
  }
  for (const [i, [sign, colour]] of CHAPTERS.entries()) {
    // two halves of one banner
    const whole = () => banner(600, 160, { colour, things: [sign] })
    all[`image/chapter/banner_left_${i + 1}`] = fromCorner(300, 160, whole)
    all[`image/chapter/banner_right_${i + 1}`] = { ...fromCorner(300, 160, whole), left: 300 }
  }
  for (let i = 0; i < 9; i++) {
    all[`image/childrenDay/img${i}`] = piece(i)
    all[`image/item/puzzle_${i + 1}`] = smallPiece(i)
  }
  for (const [i, castle] of Object.values(CASTLES).entries())
    all[`${USER}item_${2910000 + i}`] = fitted(SIZE, () => castle({ outline: false, shadow: false }))
  return all
}
export const panels: Family = { name: 'panels', group: 'interface', pictures }
