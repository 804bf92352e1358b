// exchange/NAME: what a pack holds, as a heap for the right of a stage; and the stages that have their heap drawn in.
import { place } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { centred, type Family, numbered, type Recipe } from './family'
import { heroes } from './heroes'
import { stage } from './offers'

/**
 * Draws heaps of three icons, alone or on a stage, and a few other pictures for offers. One heap
 * function serves both uses: the table of heaps gives pictures of their own, while stageWith lays
 * a heap over a stage from offers. The skin picture borrows its drawing from the heroes family, so
 * a change there shows here too.
 */
type Heap = [left: IconName, main: IconName, right: IconName]

const SIZE = 220

/**
 * Each key becomes the end of a picture's path, exchange/KEY, so renaming one renames the picture.
 */
const HEAPS: Record<string, Heap> = {
  exchange_default: ['coins', 'chest', 'gold'],
  starter: ['bolt', 'crate', 'clock'],
  recruits: ['medal', 'ticketHero', 'gold'],
  treasury: ['ticketHero', 'chest3', 'gold'],
  breakfast: ['gold', 'bolt', 'calendar'],
  roll_call: ['ticketHero', 'horn', 'calendar'],
  shards: ['gold', 'shardLegend', 'medal'],
  event: ['flag', 'gift', 'medal'],
  patches: ['flag', 'home', 'crown'],
  advance: ['coins', 'tank', 'clock'],
}

/**
 * The main icon comes first, so that the smaller two overlap its lower corners.
 */
const heap = ([left, main, right]: Heap) =>
  icon(main, 0, -14, 156) + icon(left, -62, 36, 84, { tilt: -10 }) + icon(right, 62, 36, 84, { tilt: 10 })

/**
 * Keeps the box and other settings of the empty stage and replaces only draw. The heap sits right
 * of the middle unless x says otherwise.
 */
function stageWith(quality: number, things: Heap, x = 140): Recipe {
  const empty = stage(quality)
  return { ...empty, draw: () => empty.draw() + place(x, -14, heap(things)) }
}

/** One, two and three boxes: x, y and size of each. */
const BOXES = [
  [[0, 0, 96]],
  [
    [-22, -10, 72],
    [20, 12, 78],
  ],
  [
    [0, -24, 66],
    [-26, 20, 64],
    [26, 20, 64],
  ],
]

export const gifts: Family = {
  name: 'gifts',
  scale: 1.25,
  // The skin's lookup needs the exact key that heroes builds from its table of skins; without it,
  // reading draw would throw.
  pictures: () => ({
    ...Object.fromEntries(
      Object.entries(HEAPS).map(([name, things]) => [
        `exchange/${name}`,
        centred(SIZE, SIZE, () => heap(things)),
      ]),
    ),
    ...numbered(BOXES.length, 'exchange/event_boxes_', n =>
      centred(116, 116, () => BOXES[n - 1].map(([x, y, size]) => icon('gift', x, y, size)).join('')),
    ),
    'exchange/hero_skin': {
      ...centred(520, 520, heroes.pictures()['hero/hero_tachie004_skin'].draw),
      scale: 0.6,
    },
    'UI/ko_texture/FinancialCenter_3': stageWith(4, ['gold', 'chest2', 'tank']),
    'UI/ko_texture/FinancialCenter_5': stageWith(5, ['gold', 'chest3', 'crown']),
    'image/limitGift/bg': stageWith(5, ['gold', 'gift', 'clock'], 0),
  }),
}
