/*
 * Answers the client's requests to start a mine, collect its finds and trade ores for goods, and
 * adds the mine to the login reply. Runs and collecting change the one record that mineOf keeps
 * for the player, while recipes touch only the bag. Finds come out with the clock, so each request
 * works out anew what is waiting.
 */
import building from '#/content/tables/island/building'
import type { MineRecord } from '#/protocol/mining'
import { ORE_EXCHANGE } from '@/data/alliance'
import { spend, store } from '../bag/stock'
import type { Answers, Feature } from '../core/Feature'
import type { Player } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { seconds } from '../core/time'
import { islandOf } from '../home/islands'
import { works } from '../home/things'
import { give } from '../player/rewards'
import { RECIPES } from './recipes'
import { minedIn, mineOf, newRun, ORES, waitingIn } from './runs'

/** The `type` of the mine in the table "building". */
const MINE = 19

/**
 * A copy, so the recipes go out with the reply and never into the stored record.
 */
const recordOf = (player: Player): MineRecord => ({ ...mineOf(player), miningSpecs: RECIPES })

function needMine(player: Player) {
  const standing = [...islandOf(player).buildings.values()]
  if (!standing.some(one => building.row(one.buildingId).type === MINE && works(one)))
    throw new Refusal('mining_no_mine')
}

const answers = {
  START_MINE({ player }) {
    needMine(player)
    const mine = mineOf(player)
    if (mine.endTime > seconds()) throw new Refusal('mining_under_way')
    // Finds not yet collected must be picked up before newRun's fields overwrite the old rewards.
    // They go last in the assign, since newRun brings an empty minedRewards of its own.
    const minedRewards = waitingIn(mine).map(find => ({ ...find, state: 0 }))
    Object.assign(mine, newRun(player, seconds()), { minedRewards })
    return recordOf(player)
  },
  AWARD_MINE({ player }) {
    const mine = mineOf(player)
    const items = waitingIn(mine)
    if (items.length === 0) throw new Refusal('mining_nothing_yet')
    give(player, { items })
    // The index of the last find that is out: after five finds it is 4.
    Object.assign(mine, { awardIndex: minedIn(mine) - 1, minedRewards: [] })
    return recordOf(player)
  },
  BUILD_IN_MINE({ player, params }) {
    needMine(player)
    const recipe = RECIPES.find(({ id }) => id === params.id)
    must(recipe)
    for (const { itemId, itemCount } of recipe.needItems) spend(player, 'items', itemId, itemCount)
    store(player, 'items', recipe.rewardItem.itemId, recipe.rewardItem.itemCount)
    return {}
  },
} satisfies Answers

export default {
  answers,
  login(player, reply) {
    reply.userMine = recordOf(player)
  },
  exchangeGoods: { [ORE_EXCHANGE]: ORES },
} satisfies Feature
