// The pictures of each activity, by the name that the server gives as its `icon` and `banner`: activity/NAME and
// NAME_gray on its tab, NAME_banner and NAME_poster at the head of its view.
import type { Drawing } from '../core'
import { clipped, disc, linear, rect } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { INK } from '../ui/enamel'
import { star, sunburst } from '../ui/marks'
import { headIn } from '../ui/portraits'
import { camp } from '../world/camp'
import { monster } from '../world/monsters'
import { fitted } from './armies'
import { centred, type Family, fromCorner, type Recipe } from './family'

/** Light, colour and dark of a field. */
const FIELDS = {
  coral: ['#ffb08a', '#f0603f', '#b92f2c'],
  orange: ['#ffd070', '#ff8f32', '#c4541c'],
  gold: ['#ffe27a', '#f5a81c', '#c9700f'],
  green: ['#a5e45f', '#4fb83a', '#2a7f3a'],
  teal: ['#8aeccd', '#24baa9', '#1a6575'],
  sea: ['#9df5e8', '#2fb4e0', '#1a6ac0'],
  blue: ['#7fc0ff', '#2f73dc', '#28479a'],
  navy: ['#7f8fe0', '#44509f', '#232e68'],
  violet: ['#c39bff', '#8453e6', '#5a2fb0'],
  pink: ['#ffc2d8', '#f5669a', '#b02f6a'],
}

/** The field, the main thing (also the tab's icon), two things beside it, and who presents the poster. */
type Look = [field: keyof typeof FIELDS, main: IconName, left: IconName, right: IconName, who?: string]

/**
 * Each key gets `activity/` in front before anything else uses it, and `BEASTS` and
 * `NAMED_POSTERS` are looked up by that longer name, so a key renamed here must be renamed there
 * too. The fifth entry changes only the poster. Where a beast replaces the main thing, the icon
 * given here still appears on the tab and the banner.
 */
const LOOKS: Record<string, Look> = {
  activitySevenDayReward: ['sea', 'calendar', 'gold', 'gift'],
  activityThrone: ['violet', 'crown', 'flag', 'flag'],
  activityPublicAddress: ['green', 'bell', 'gold', 'heart'],
  activityFavWx: ['pink', 'heart', 'gold', 'gift'],
  dailyRecharge: ['orange', 'gift', 'gold', 'coins'],
  mergeRace: ['blue', 'podium', 'tank', 'medal'],
  sevenRecharge: ['violet', 'chest3', 'gold', 'calendar'],
  addUpCharge: ['coral', 'chest2', 'gold', 'gold'],
  doubleRecharge: ['gold', 'gold', 'coins', 'coins', 'professor'],
  worldBoss: ['navy', 'target', 'missile', 'launcher'],
  gathering: ['green', 'pickaxe', 'barrel', 'planks', 'ranger'],
  building: ['teal', 'hammer', 'home', 'helmet', 'engineer'],
  exchange: ['teal', 'token', 'chest', 'ticket'],
  recallTask: ['green', 'home', 'tasks', 'gift'],
  recallExchange: ['sea', 'cake', 'gift', 'chest2'],
  kingTask: ['violet', 'order', 'crown', 'chest3'],
  summerTask: ['sea', 'umbrella', 'lantern', 'ship'],
  summerBoss: ['coral', 'cannon', 'ship', 'flag', 'admiral'],
  summerExchange: ['pink', 'lantern', 'gift', 'cake'],

  wheel: ['violet', 'luckyCoin', 'ticket', 'gold'],
  cards: ['green', 'dice', 'darts', 'gift'],
  roses: ['pink', 'rose', 'heart', 'gift'],
  puzzle: ['sea', 'shard', 'cake', 'gift'],
  warhammer: ['coral', 'missile', 'tank', 'flag'],
  superHero: ['gold', 'shardLegend', 'ticketHero', 'crown', 'robot'],
  crystal: ['violet', 'crystal', 'gem', 'gem2'],
  airDrop: ['blue', 'airdrop', 'plane', 'crate', 'pilot'],
  refugees: ['orange', 'plaster', 'mail', 'crate', 'medic'],

  shareBox: ['blue', 'chest', 'key', 'share'],
  friendInvite: ['teal', 'friends', 'gift', 'gold'],
  everyDayShare: ['orange', 'share', 'crate', 'gold'],
}

/**
 * `fitted` puts its own thick outline around what it draws, so the beasts are asked for without
 * one.
 */
const FLAT = { outline: false, shadow: false }
/** The beasts that stand on posters in place of the main thing, as the player meets them on the map. */
const BEASTS: Record<string, () => Drawing> = {
  'activity/worldBoss': () => camp(5, FLAT),
  'activity/warhammer': () => monster('rally_boss', FLAT),
}

/** The posters that their page knows by a name of its own. */
const NAMED_POSTERS: Record<string, string> = {
  'activity/superHero': 'UI/ko_texture/superHero',
  'activity/crystal': 'UI/ko_texture/crystle',
}

/**
 * Banner and poster share this width and differ only in height, so `field` takes the height alone.
 * The x positions handed to it, such as 432 and 385, are measured from the left edge of this width
 * and have to move if it changes.
 */
const WIDTH = 554
/**
 * Keeps 60% of the colour's strength. The filter is found by its id, so its definition has to go
 * into the same picture as the group that uses it.
 */
const PALE = '<filter id="pale"><feColorMatrix type="saturate" values=".6"/></filter>'

/** A framed field with rays around (x, y), where the things stand. */
function field(
  height: number,
  [colour, main, left, right]: Look,
  x: number,
  y: number,
  size: number,
  more = '',
  beast?: () => Drawing,
) {
  const [light, mid, dark] = FIELDS[colour]
  // The radius shrinks with the inset, so nested frames keep parallel corners. On a banner, an
  // inset of 5 gives 544 × 220 with a radius of 19.
  const inside = (inset: number, fill: string, extra = '') =>
    rect(inset, inset, WIDTH - 2 * inset, height - 2 * inset, 24 - inset, fill, extra)
  const paint = linear([
    [0, mid],
    [0.35, mid],
    [1, dark],
  ])
  // Painted in this order, later parts over earlier ones: a presenter's head covers rays and
  // stars, and the main thing overlaps the two beside it. All is measured from (x, y) in shares of
  // `size`. On a banner with size 128, the side icons are about 74 large, and the left one sits 59
  // to the left and 31 below the middle.
  const scene = [
    inside(0, paint),
    sunburst(x, y, WIDTH * 1.2, 18, 0.14),
    disc(x, y, size * 0.85, light, 'opacity=".8" filter="url(#blur20)"'),
    ...[-0.7, 0.05, 0.72].map((at, i) => star(x + at * size, y - size * (i === 1 ? 0.66 : 0.42), 5 + 2 * i)),
    more,
    icon(left, x - size * 0.46, y + size * 0.24, size * 0.58, { tilt: -10 }),
    icon(right, x + size * 0.48, y + size * 0.24, size * 0.58, { tilt: 10 }),
    beast
      ? `<g transform="translate(${x} ${y})">${fitted(1.5 * size, beast).draw()}</g>`
      : icon(main, x, y, size),
  ]
  const innerLine = inside(5, 'none', 'stroke="#fff" stroke-opacity=".45" stroke-width="2.5"')
  // The scene is cut off 3 inside the edge, which leaves the dark rectangle beneath visible as a
  // frame. The clip needs only a shape, hence its empty fill. The pale line comes last and outside
  // the clip, so nothing in the scene covers it.
  return inside(0, INK) + clipped(inside(3, ''), scene.join('')) + innerLine
}

/**
 * Without a presenter, the things stand in the middle (554 / 2 = 277) at size 230. With one, they
 * shrink to 180 and move right to 385 to leave the left side to the head. Only the first layout
 * takes a beast, so a look has either a presenter or a beast.
 */
function poster(name: string, look: Look) {
  const who = look[4]
  if (!who) return field(520, look, WIDTH / 2, 320, 230, '', BEASTS[name])
  return field(520, look, 385, 345, 180, headIn(135, 190, 480, who, { size: 190, middle: 340 }))
}

/**
 * `name` is the full path, `activity/` included. A poster listed in `NAMED_POSTERS` is filed under
 * that name instead of the usual one, not in addition to it. Banners get neither beast nor
 * presenter.
 */
const picturesOf = (name: string, look: Look): [string, Recipe][] => [
  [name, centred(64, 64, () => icon(look[1], 0, 0, 60))],
  [`${name}_gray`, centred(54, 54, () => `${PALE}<g filter="url(#pale)">${icon(look[1], 0, 0, 50)}</g>`)],
  [`${name}_banner`, fromCorner(WIDTH, 230, () => field(230, look, 432, 102, 128))],
  [NAMED_POSTERS[name] ?? `${name}_poster`, fromCorner(WIDTH, 520, () => poster(name, look))],
]

export const activities: Family = {
  name: 'activities',
  scale: 1.25,
  pictures: () =>
    Object.fromEntries(Object.entries(LOOKS).flatMap(([name, look]) => picturesOf(`activity/${name}`, look))),
}
