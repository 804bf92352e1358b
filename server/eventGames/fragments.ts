/*
 * Defines two collecting activities in which a certain deed brings the player a randomly picked
 * fragment. The full set of puzzle pieces is traded for a reward here, while the festival lists
 * its recipes as trades. SWAPPED offers both sets for exchanges between alliance members, keyed by
 * the type of the exchange.
 */
import { FESTIVAL_RECIPES } from '#/content/tables/activities/festival'
import { festivalFragment, ITEM } from '#/content/tables/goods/ids'
import items from '#/content/tables/goods/item'
import { SETTING } from '@/core/const/settings'
import { FESTIVAL_EXCHANGE, PUZZLE_EXCHANGE } from '@/data/alliance'
import type { Activity, Deed } from '../activities/Activity'
import { rewardOfPrize } from '../activities/prizes'
import { runningActivity } from '../activities/rounds'
import { spend, store } from '../bag/stock'
import { freshDice } from '../core/Dice'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { settingText } from '../core/settings'
import { give } from '../player/rewards'

export const PIECES = settingText(SETTING.puzzlePieces)
  .split(',')
  .map(entry => Number.parseInt(entry, 10))
export const FESTIVAL_FRAGMENTS = [1, 2, 3, 4].map(festivalFragment)
export const SWAPPED = { [PUZZLE_EXCHANGE]: PIECES, [FESTIVAL_EXCHANGE]: FESTIVAL_FRAGMENTS }

/** The player finds one of the fragments whenever he does this deed. */
const foundBy = (finding: Deed, fragments: number[]) => (player: Player, deed: Deed) => {
  // Deeds of other kinds can arrive here too, and must bring nothing.
  if (deed !== finding) return
  // The drawn id is kept, so that the bag and the message agree on the fragment.
  const itemId = freshDice().pick(fragments)!
  store(player, 'items', itemId)
  player.push('PUSH_COMMON_MESSAGE', { m: 'fragment_found', p: [{ t: 1, v: items.row(itemId).name }] })
}

export const PUZZLE: Activity = {
  id: 49,
  showUiType: 'ActivityChildrenDay',
  priority: 42,
  look: 'puzzle',
  name: 'puzzle_name',
  desc: 'puzzle_banner',
  onDeed: foundBy('beatMonster', PIECES),
}

export const FESTIVAL: Activity = {
  id: 65,
  showUiType: 'ActivitySummerExchange',
  priority: 20,
  look: 'summerExchange',
  name: 'activity_65_name',
  desc: 'activity_65_banner',
  record: { festivalEntrance: 1 },
  trades: FESTIVAL_RECIPES.map(({ id }) => id),
  onDeed: foundBy('claimDaily', FESTIVAL_FRAGMENTS),
}

export const puzzleAnswers = {
  PUZZLE_ACTIVITY_REWARD({ player }) {
    runningActivity(player, PUZZLE.id)
    // One of each piece goes, whatever surplus the bag holds. Should spend throw at a later piece,
    // the earlier ones have already been spent, so the request has to be undone as a whole, as
    // allOrNothing does.
    for (const piece of PIECES) spend(player, 'items', piece, 1)
    return { reward: give(player, rewardOfPrize({ gold: 20, items: [[ITEM.lotteryBox, 2]] })) }
  },
} satisfies Answers
