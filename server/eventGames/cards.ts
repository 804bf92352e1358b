/*
 * Runs a card game on a board whose faces are fixed when it is dealt. Flipping spends one piece of
 * ammunition a card, marks the positions open in boardOf and pays for the lines this completes; a
 * reset deals a new board. Resets and purchases are counted down in leftToday, apart from the
 * board. Positions start at 1 but the array of faces at 0, hence the subtraction at each lookup.
 */
import paying from '#/content/tables/activities/turn_card_reward'
import { ITEM } from '#/content/tables/goods/ids'
import type { CardsUpdate } from '#/protocol/eventGames'
import { CARD_LINES, CARD_POSITIONS } from '@/core/const/cards'
import { SETTING } from '@/core/const/settings'
import { type Activity, type Deed, everybody } from '../activities/Activity'
import { rewardOfPrize } from '../activities/prizes'
import { runningActivity } from '../activities/rounds'
import { daily, task } from '../activities/tasks'
import { spend, store } from '../bag/stock'
import { freshDice } from '../core/Dice'
import { dailySlice } from '../core/dailySlice'
import type { Answers } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { settings } from '../core/settings'
import { pay } from '../player/purse'
import { give } from '../player/rewards'

const [FREE_RESETS, PAID_RESETS, RESET_PRICE, ONE_PRICE, TEN_PRICE, PURCHASES] = settings(
  SETTING.cardFreeResets,
  SETTING.cardPaidResets,
  SETTING.cardResetPrice,
  SETTING.cardShotPrice,
  SETTING.cardTenShotsPrice,
  SETTING.cardShotPurchases,
)

/** How often a face comes up, by the tier that three of it pay in. */
const WEIGHTS = [1, 3, 6, 10]

const dartsFor = (deed: Deed, times: number, darts: number) =>
  daily(task(deed, times, { items: [[ITEM.cardAmmunition, darts]] }))

export const CARDS: Activity = {
  id: 53,
  showUiType: 'ActivityReverseCard',
  priority: 56,
  look: 'cards',
  name: 'turn_card_name',
  desc: 'turn_card_banner',
  isFor: everybody,
  targets: [
    dartsFor('collectCoins', 10, 2),
    dartsFor('trainUnit', 5, 2),
    dartsFor('mergeUnits', 3, 1),
    dartsFor('beatMonster', 2, 3),
    dartsFor('recruit', 2, 1),
  ],
}

/** Nine faces, among which at least one line pays. */
function deal(): number[] {
  const dice = freshDice()
  // Draws a table row by the weight of its reward_level, so a row of level 3 is ten times as
  // likely as one of level 0. The parsing stops at the first comma: a combine of 4,4,4 gives face
  // 4.
  const anyFace = () =>
    Number.parseInt(dice.weighted(paying.rows, row => WEIGHTS[row.reward_level]!).combine, 10)
  // This face is drawn once and shared by the whole line; the other positions draw their own, so
  // further lines can match by chance.
  const [line, face] = [dice.pick(CARD_LINES)!, anyFace()]
  return CARD_POSITIONS.map(position => (line.includes(position) ? face : anyFace()))
}

/** It outlasts a round, because the client closes its cards only at a reset. */
export const boardOf = slice(() => ({ faces: deal(), open: new Set<number>() }))
const leftToday = dailySlice(() => ({ resets: FREE_RESETS + PAID_RESETS, purchases: PURCHASES }))

function recordOf(player: Player): CardsUpdate {
  const { faces, open } = boardOf(player)
  const { resets, purchases } = leftToday(player)
  return {
    reset_times: resets,
    surplus_buy_times: purchases,
    open_positions: [...open].map(position => ({ combine_index: position, icon_id: faces[position - 1]! })),
  }
}

/** The lines that the cards just flipped have completed, each with the row that pays for it. */
function linesWon(player: Player, flipped: number[]) {
  const { faces, open } = boardOf(player)
  return CARD_LINES.filter(
    line => line.every(at => open.has(at)) && line.some(at => flipped.includes(at)),
  ).flatMap(line => {
    const combine = line.map(at => faces[at - 1]).join(',')
    const row = paying.rows.find(one => one.combine === combine)
    return row ? [{ line, row }] : []
  })
}

export const cardAnswers = {
  ACTIVITY_REVERSECARD_DATA({ player, params }) {
    runningActivity(player, params.id, CARDS.showUiType)
    return { user_turn_card: JSON.stringify(recordOf(player)) }
  },

  ACTIVITY_REVERSECARD({ player, params: { index, turnType } }) {
    const { faces, open } = boardOf(player)
    const isSingle = turnType === 1
    // With four cards open, flipping all takes the other five and costs five. A single card that
    // is already open leaves nothing, and is refused before anything is spent.
    const flipped = CARD_POSITIONS.filter(at => !open.has(at) && (!isSingle || at === index))
    if (flipped.length === 0) throw new Refusal(isSingle ? 'turn_card_tip002' : 'turn_card_tip005')
    spend(player, 'items', ITEM.cardAmmunition, flipped.length)
    for (const position of flipped) open.add(position)
    const won = linesWon(player, flipped)
    return {
      ...(isSingle ? { position: index, cardId: faces[index - 1] } : { cardId: faces.join(',') }),
      lines: JSON.stringify(won.map(({ line, row }) => [...line, row.id].join(','))),
      rewards: JSON.stringify(won.map(({ row }) => give(player, rewardOfPrize(row.reward)))),
    }
  },

  ACTIVITY_REVERSECARD_RESET({ player }) {
    const [board, left] = [boardOf(player), leftToday(player)]
    // A board that is fully open resets without using up the allowance or gold.
    if (board.open.size < CARD_POSITIONS.length) {
      if (left.resets <= 0) throw new Refusal('turn_card_tip003')
      // The count is compared before it drops, so free resets go first: with 1 free and 2 paid, 3
      // <= 2 is false and costs nothing, then 2 and 1 are paid for.
      if (left.resets-- <= PAID_RESETS) pay(player, { gold: RESET_PRICE })
    }
    Object.assign(board, { faces: deal(), open: new Set() })
    return recordOf(player)
  },

  ACTIVITY_REVERSECARD_BUY({ player, params: { buyType } }) {
    const left = leftToday(player)
    // One purchase is counted whether it brings one piece or ten.
    if (left.purchases-- <= 0) throw new Refusal('turn_card_tip004')
    const [item_count, gold] = buyType === 1 ? [1, ONE_PRICE] : [10, TEN_PRICE]
    pay(player, { gold })
    store(player, 'items', ITEM.cardAmmunition, item_count)
    return { item_count, surplus_buy_times: left.purchases }
  },
} satisfies Answers
