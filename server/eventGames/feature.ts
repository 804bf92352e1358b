/*
 * Gathers the answers, activities and swappable goods of the event games into one feature, and
 * stocks the bag of a rich player for them. Puzzle pieces come in amounts of 1, 2, 3, 1 and so on;
 * the four festival fragments in 7, 5, 3 and 1, so a fifth would come out negative.
 */
import { ITEM } from '#/content/tables/goods/ids'
import { store } from '../bag/stock'
import type { Feature } from '../core/Feature'
import { CARDS, cardAnswers } from './cards'
import { FESTIVAL, FESTIVAL_FRAGMENTS, PIECES, PUZZLE, puzzleAnswers, SWAPPED } from './fragments'
import { PAGES } from './pages'
import { ROSES, roseAnswers } from './roses'

/** Enough to play every game. The puzzle lacks its last piece, which an ally can swap. */
const RICH_STOCK: [itemId: number, amount: number][] = [
  [ITEM.wheelTicket, 4],
  [ITEM.cardAmmunition, 20],
  [ITEM.rose, 120],
  [ITEM.lotteryBox, 3],
  ...PIECES.slice(0, -1).map((piece, i): [number, number] => [piece, 1 + (i % 3)]),
  ...FESTIVAL_FRAGMENTS.map((fragment, i): [number, number] => [fragment, 7 - 2 * i]),
]

export default {
  answers: [cardAnswers, roseAnswers, puzzleAnswers],
  activities: [CARDS, ROSES, PUZZLE, FESTIVAL, ...PAGES],
  exchangeGoods: SWAPPED,
  furnish(player) {
    if (player.kind === 'rich')
      for (const [itemId, amount] of RICH_STOCK) store(player, 'items', itemId, amount)
  },
} satisfies Feature
