// Pictures as large as the screen, or nearly. They are soft enough for fewer texture pixels, and each has a texture of
// its own.
import { type Banner, banner, poster } from '../scenes/banners'
import { BATTLEFIELDS } from '../scenes/battlefield'
import { LOADING, loading, SIDES, SKY } from '../scenes/loading'
import { starField } from '../ui/frames'
import { type Family, fromCorner, numbered, type Recipe } from './family'

const TEXTURE = 'UI/ko_texture/'
/** Behind whole panels, 640 × 1136. */
const PANELS: Record<string, Banner> = {
  hero_card_bg: { colour: 'violet', things: ['ticketHero'] },
  super_hero_card_bg: { colour: 'yellow', things: ['crown'] },
}
/** At the head of panels, 600 × 300. */
const BANNERS: Record<string, Banner> = {
  ShoppingCenter: { colour: 'yellow', things: ['chest2', 'gift', 'crate'], who: 'engineer' },
  CastleFace_1: { colour: 'blue', things: ['home', 'crown'], who: 'captain' },
  FixTank: { colour: 'grey', things: ['wrench', 'tank', 'hammer'] },
  activity_recall_banner: { colour: 'green', things: ['gift', 'friends', 'gift'], who: 'ranger' },
  firstChargeBenefit: { colour: 'red', things: ['gold', 'chest', 'tank'], who: 'general' },
  secondChargeBenefit: { colour: 'violet', things: ['gold', 'chest3', 'plane'], who: 'pilot' },
}
/** The heads of the cards and the fund, 544 × 260. */
const POSTERS: Record<string, Banner> = {
  FinancialCenter_4: { colour: 'yellow', things: ['coins', 'chest3', 'gold'], who: 'professor' },
  MonthCard: { colour: 'blue', things: ['gold', 'calendar', 'chest2'], who: 'medic' },
  MonthCard2: { colour: 'violet', things: ['gold', 'calendar', 'chest3'], who: 'captain' },
  '6yuan': { colour: 'red', things: ['coins', 'gift', 'gold'], who: 'engineer' },
}
const large = (w: number, h: number, draw: () => string, scale = 1): Recipe => ({
  ...fromCorner(w, h, draw),
  scale,
})

export const backdrops: Family = {
  name: 'backdrops',
  apart: true,
  scale: 1.5,
  pictures: () => ({
    'kit/ground': fromCorner(640, 1136, () => starField(640, 1136)),
    ...numbered(LOADING, `${TEXTURE}loading`, n => ({
      ...fromCorner(640 + 2 * SIDES, SKY + 1136, () => loading(n)),
      left: -SIDES,
      top: -SKY,
      // The first picture to be seen comes at the size of a panel's ground.
      scale: 1,
    })),
    ...Object.fromEntries(
      BATTLEFIELDS.map((draw, i) => [`image/battle_field/BattleMap_${i}`, large(1200, 1600, draw)]),
    ),
    ...Object.fromEntries(
      Object.entries(PANELS).map(([name, look]) => [
        TEXTURE + name,
        large(640, 1136, () => banner(640, 1136, look)),
      ]),
    ),
    ...Object.fromEntries(
      Object.entries(BANNERS).map(([name, look]) => [
        TEXTURE + name,
        fromCorner(600, 300, () => banner(600, 300, look)),
      ]),
    ),
    ...Object.fromEntries(
      Object.entries(POSTERS).map(([name, look]) => [
        TEXTURE + name,
        large(544, 260, () => poster(544, 260, look), 1.25),
      ]),
    ),
  }),
}
