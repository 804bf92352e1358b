// Chests that open, and heaps of what money buys.
import { disc } from '../core/svg'
import { type IconName, icon } from '../icons/icons'
import { centred, type Family, numbered, type Recipe } from './family'

// ---------------------------------------------------------------- heaps of what money buys
const heap = (name: IconName, n: number): Recipe =>
  centred(140, 120, () => {
    // Sideways places of the icons, one row for each n from 1 to 6, in units of 0.44 × size. They
    // are also in drawing order, so later icons cover earlier ones and the upper rows come last.
    const rows = [
      [0],
      [-1, 1],
      [-1, 1, 0],
      [-1.6, 0, 1.6, -0.8],
      [-1.6, 0, 1.6, -0.8, 0.8],
      [-1.6, 0, 1.6, -0.8, 0.8, 0],
    ]
    // Fewer icons are drawn larger: 60 for one, 54 for two, and 50 from three on.
    const size = n < 3 ? 66 - n * 6 : 50
    return rows[n - 1]
      .map((x, i) => {
        // Above three icons, the first three form the bottom row, the next two the middle and the
        // sixth the top. With three or fewer, only the third is raised. For n = 6 the last icon
        // lands at x 0 and y 18 - 2 × 50 × 0.42 = -24.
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
    // The glow goes first in the markup, so the chest covers its middle. A ready chest is
    // otherwise the closed one.
    const glow = state === 'ready' ? disc(0, 0, 38, '#ffe14d', 'filter="url(#blur8)"') : ''
    return glow + icon(state === 'open' ? 'chestOpen' : 'chest', 0, 0, 92, { paints: CHESTS[i] })
  })

/** The paint of each treasure box, by its item id. */
const TREASURES = { 1900001: CHESTS[1], 1900002: CHESTS[3] }

/**
 * Places are drawn in the order given, so the one at the back must come first.
 */
const pile = (thing: 'chest2' | 'gold', ...places: [x: number, y: number, size: number][]): Recipe =>
  centred(200, 170, () => places.map(place => icon(thing, ...place)).join(''))

const SHARE_HEAPS = {
  'sharing/empty': centred(200, 170, () => `<g opacity=".35">${icon('crate', 0, 10, 110)}</g>`),
  'sharing/few_boxes': pile('chest2', [0, 5, 140]),
  'sharing/many_boxes': pile('chest2', [0, -30, 100], [-46, 26, 100], [46, 26, 100]),
  'sharing/little_gold': pile('gold', [0, 10, 110]),
  'sharing/much_gold': pile('gold', [0, -26, 100], [-46, 26, 100], [46, 26, 100]),
}

function pictures(): Record<string, Recipe> {
  const all: Record<string, Recipe> = {
    ...numbered(6, 'UI/ko_common/gold_pack_', n => heap('gold', n)),
    ...numbered(6, 'UI/ko_common/crystal_pack_', n => heap('crystal', n)),
  }
  for (let i = 0; i < 5; i++) {
    const [closed, ready, open] = [chest(i, 'closed'), chest(i, 'ready'), chest(i, 'open')]
    // Recipes are shared between paths. The first two sets have no ready state, so their `_2` is
    // the open chest, while in `image/box` open is `_3`.
    all[`image/addUpCharge/Box${i + 1}_1`] = closed
    all[`image/addUpCharge/Box${i + 1}_2`] = open
    all[`UI/ko_texture/DailyBox_${i + 1}_1`] = closed
    all[`UI/ko_texture/DailyBox_${i + 1}_2`] = open
    all[`image/box/box_${i + 1}_1`] = closed
    all[`image/box/box_${i + 1}_2`] = ready
    all[`image/box/box_${i + 1}_3`] = open
  }
  for (const [id, paints] of Object.entries(TREASURES)) {
    all[`image/treasure/${id}_closed`] = centred(300, 300, () => icon('chest', 0, 0, 260, { paints }))
    all[`image/treasure/${id}_open`] = centred(300, 300, () => icon('chestOpen', 0, 0, 260, { paints }))
  }
  // Only the first three paints have a sharing box.
  for (const [i, paints] of CHESTS.slice(0, 3).entries()) {
    all[`sharing/box${i + 1}`] = centred(190, 190, () => icon('chest', 0, 0, 170, { paints }))
    all[`sharing/box${i + 1}_open`] = centred(190, 190, () => icon('chestOpen', 0, 0, 170, { paints }))
  }
  return { ...all, ...SHARE_HEAPS }
}
export const boxes: Family = { name: 'boxes', pictures }
