// image/hero/…: heroes by the names of the table `hero`, their fields, frames and badges; hero/NAME for the busts that
// prefabs of the same name show; UI/hero_skill/… for skills; headpic/… for the heads that players choose; story/… for
// who speaks in the tutorial.

import { clipped, disc, edge, place, rect, shape } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { portrait } from '../people/people'
import { type Banner, banner } from '../scenes/banners'
import { down, ENAMEL, INK, QUALITY, vertical } from '../ui/enamel'
import { star, sunburst } from '../ui/marks'
import { headIn, headPicture } from '../ui/portraits'
import { centred, type Family, fromCorner, type Recipe } from './family'
import { SUBJECTS } from './items'

/** Names of the table `hero` → heads, in the order of their ids. */
const HEROES: Record<string, string> = {
  builder: 'engineer',
  ranger: 'ranger',
  diver: 'diver',
  robot: 'robot',
  professor: 'professor',
  admiral: 'admiral',
  pilot: 'pilot',
  major: 'general',
  captain: 'captain',
  medic: 'medic',
}
/** Looks that heroes can put on. */
const SKINS: Record<string, [head: string, bust: string]> = {
  builder_party: ['partyEngineer', '001_skin'],
  robot_gold: ['goldenRobot', '004_skin'],
}
/** In the tutorial. The adviser has three coats, each for a group of players. */
const SPEAKERS = ['captain', 'engineer', 'tilly', 'tillyInRed', 'tillyInViolet', 'baron']
export const PLAYERS = ['boy', 'girl', 'smith', 'scarfed', 'dj', 'star', 'granny', 'rocker']

const SIZE = 120
/** Head and shoulders alone; the card behind them is a picture of its own. */
const head = (who: string): Recipe =>
  fromCorner(SIZE, SIZE, () =>
    clipped(
      rect(0, 0, SIZE, SIZE, 0, ''),
      headIn(SIZE / 2, 4, SIZE + 4, who, { size: SIZE * 0.62, middle: SIZE * 0.54 }),
    ),
  )
/** The chin of the tallest hat's wearer stays above the name plate, which lies over the shoulders. */
const CHIN = 177
const bust = (who: string): Recipe => ({
  ...centred(460, 520, () => headIn(0, -246, CHIN, who, { size: 280, middle: 20 })),
  scale: 1.25,
})
/** With more of the coat: they stand at the lower edge of the screen. */
const speaker = (who: string): Recipe => ({
  ...centred(460, 620, () => portrait(who, 0, -22, 280)),
  scale: 1.25,
})
export const face = (who: string, size = 96): Recipe => fromCorner(size, size, () => headPicture(who, size))

// ---------------------------------------------------------------- fields and frames by quality, 1 to 5
const field = (w: number, h: number, r: number, q: number, rays: number) => {
  const [, , , pale, colour] = QUALITY[q - 1]
  return clipped(
    rect(0, 0, w, h, r, ''),
    rect(0, 0, w, h, 0, down(pale, colour)) + sunburst(w / 2, h * 0.55, Math.max(w, h), rays, 0.4),
  )
}
const rim = (w: number, h: number, r: number) =>
  rect(2, 2, w - 4, h - 4, r - 2, 'none', `stroke="${INK}" stroke-width="4"`)
const PIECE = 'M0 8q0 -8 8 -8h10q-4 -12 8 -12t8 12h10q8 0 8 8v10q12 -4 12 8t-12 8v10q0 8 -8 8h-36q-8 0 -8 -8z'
/** A jigsaw piece in the corner tells that a thing is a shard. */
const shardFrame = (q: number) => {
  const [light, rim, dark] = QUALITY[q - 1]
  const piece = shape(PIECE, INK, edge(INK, 8)) + shape(PIECE, vertical([light, rim, dark]))
  return place(4, 64, piece, { k: 0.56 })
}
/** More stars, more worth. */
const qualityBadge = (q: number) => {
  const [light, rim, dark] = QUALITY[q - 1]
  const w = 30 + 22 * q
  const stars = Array.from({ length: q }, (_, i) => star((i - (q - 1) / 2) * 22, 1, 8.5)).join('')
  return (
    rect(-w / 2 - 3, -19, w + 6, 38, 19, INK) +
    rect(-w / 2, -16, w, 32, 16, vertical([light, rim, dark])) +
    stars
  )
}
/** Bands at the head and foot of a hero's screen. */
const band = (q: number, h: number, atTop: boolean) => {
  const [light, rim, dark] = QUALITY[q - 1]
  const outline = atTop ? `M0 0H640V${h - 26}Q320 ${h + 22} 0 ${h - 26}Z` : `M0 26Q320 -22 640 26V${h}H0Z`
  return (
    shape(outline, '#ffc93f', `stroke="${INK}" stroke-width="6"`) +
    place(0, atTop ? -10 : 10, shape(outline, vertical(atTop ? [dark, rim, light] : [light, rim, dark])))
  )
}
/** A round badge with a sign. */
export const badge = (name: IconName, colour: keyof typeof ENAMEL = 'blue', size = 88): Recipe =>
  centred(size, size, () => {
    const r = size / 2 - 4
    return (
      disc(0, 0, r + 2, INK) +
      disc(0, 0, r - 1, vertical(['#fff0a8', '#ffc93f', '#c9741a'], 0.3)) +
      disc(0, 0, r - 6, vertical(ENAMEL[colour], 0.5)) +
      icon(name, 0, 0, size * 0.6)
    )
  })

/** The picture of a kind of draw, with round corners. */
const poster = (w: number, h: number, draw: () => string): Recipe => ({
  ...fromCorner(w, h, () => clipped(rect(0, 0, w, h, 20, ''), draw()) + rim(w, h, 20)),
  scale: 1.25,
})
const POSTERS: Record<string, Banner> = {
  normal: { colour: 'green', things: [], who: 'ranger' },
  advanced: { colour: 'violet', things: [], who: 'captain' },
  skill: { colour: 'blue', things: ['bookScience', 'bookWar', 'scroll'], who: 'professor' },
}
/** The cards of the elite wheel: the legendary hero of a class above its sign. */
const ELITE: Record<string, [who: string, sign: IconName, colour: Banner['colour']]> = {
  land: ['robot', 'tank', 'red'],
  sea: ['admiral', 'ship', 'blue'],
  sky: ['captain', 'plane', 'violet'],
}

const TALENTS: IconName[] = ['tank', 'ship', 'plane', 'pickaxe', 'bag', 'coins']
const TYPES: IconName[] = ['tank', 'ship', 'plane']

function pictures(): Record<string, Recipe> {
  const all: Record<string, Recipe> = {}
  const own = 'image/hero/'
  for (const [i, [name, who]] of Object.entries(HEROES).entries()) {
    all[`${own}hero_icon_${name}`] = head(who)
    all[`hero/hero_tachie${String(i + 1).padStart(3, '0')}`] = bust(who)
    all[`headpic/${name}`] = face(who)
    all[`UI/hero_skill/skill_${name}`] = centred(88, 88, () => {
      const frame = disc(0, 0, 42, INK) + disc(0, 0, 39, vertical(['#fff0a8', '#ffc93f', '#c9741a'], 0.3))
      return frame + place(-34, -34, clipped(disc(34, 34, 34, ''), headPicture(who, 68)))
    })
  }
  for (const [name, [who, id]] of Object.entries(SKINS)) {
    all[`${own}hero_icon_${name}`] = head(who)
    all[`hero/hero_tachie${id}`] = bust(who)
  }
  for (const [name, sign] of Object.entries(SUBJECTS))
    all[`UI/hero_skill/skill_${name}`] = badge(sign, 'violet')
  for (const [i, sign] of TALENTS.entries())
    all[`${own}talent_${i + 1}`] = badge(sign, i < 3 ? 'blue' : 'violet')
  for (const [i, sign] of TYPES.entries()) all[`${own}hero_type_${i + 1}`] = badge(sign, 'cream', 56)
  for (let q = 1; q <= 5; q++) {
    all[`${own}hero_bg_${q}`] = fromCorner(128, 174, () => field(128, 174, 18, q, 10))
    all[`${own}hero_bigbg_${q}`] = {
      ...fromCorner(578, 520, () => field(578, 520, 26, q, 16) + rim(578, 520, 26)),
      scale: 0.75,
    }
    all[`${own}hero_chip_${q}`] = fromCorner(99, 99, () => shardFrame(q))
    all[`${own}hero_quality_${q}`] = centred(160, 44, () => qualityBadge(q))
    all[`${own}hero_ui_top_${q}`] = { ...fromCorner(640, 110, () => band(q, 90, true)), scale: 1 }
    all[`${own}hero_ui_bottom_${q}`] = { ...fromCorner(640, 220, () => band(q, 220, false)), scale: 1 }
  }
  for (const [name, look] of Object.entries(POSTERS))
    all[`${own}banner_${name}`] = poster(546, 180, () => banner(546, 180, look))
  for (const [name, [who, sign, colour]] of Object.entries(ELITE))
    all[`${own}banner1_Hero${name}`] = poster(
      250,
      400,
      () =>
        banner(250, 400, { colour, things: [] }) +
        headIn(125, 50, 350, who, { size: 140, middle: 130 }) +
        icon(sign, 196, 280, 92),
    )
  all[`${own}star_light`] = centred(40, 40, () => star(0, 1, 14))
  all[`${own}star_dark`] = centred(40, 40, () => star(0, 1, 14, false))
  for (const who of SPEAKERS) all[`story/${who}`] = speaker(who)
  all['story/head'] = face('tilly')
  all['story/news'] = fromCorner(520, 240, () =>
    banner(520, 240, { colour: 'red', things: ['gear', 'missile', 'gear'], who: 'baron' }),
  )
  // Heads of players, and the one of players without a picture.
  for (const who of PLAYERS) all[`headpic/${who}`] = face(who)
  all['headpic/icon_felman01_0'] = all['headpic/captain']
  all['headpic/icon_felman02_0'] = all['headpic/girl']
  all['headpic/icon_man01_1'] = all['headpic/boy']
  all['headpic/icon_man02_1'] = all['headpic/rocker']
  const nobody = fromCorner(96, 96, () =>
    clipped(
      rect(0, 0, 96, 96, 19, ''),
      rect(0, 0, 96, 96, 0, down('#bdf0ff', '#4fb4f0')) +
        disc(48, 40, 19, '#e6f4ff') +
        shape('M12 104q4 -40 36 -40t36 40z', '#e6f4ff'),
    ),
  )
  for (const folder of ['UI/ko_common', 'image/chat', 'image/mainui'])
    all[`${folder}/player_default`] = nobody
  all['image/mainui_old/player_default_vedio'] = fromCorner(
    96,
    96,
    () => headPicture('star', 96) + icon('video', 72, 74, 42),
  )
  all['UI/ko_common/alliance_fake_member'] = all['headpic/smith']
  return all
}
export const heroes: Family = { name: 'heroes', ground: '#4f8fe0', pictures }
