/*
 * Answers requests about a coin tree and a coin collector, and delivers the collector's next level
 * as an offer. A shake uses up the day's free shakes, then paid ones, and turns the island's
 * income into coins by a drawn multiplier. The daily counts and the luck counter are kept per
 * player and read back by treeOf for replies. The collector's level lives on the island, and both
 * the gold purchase and the offer raise it through the same function.
 */
import building from '#/content/tables/island/building'
import type { CoinTreeRecord } from '#/protocol/coins'
import { COLLECTOR } from '@/core/const/buildings'
import { GiftType } from '@/core/const/offers'
import { SETTING } from '@/core/const/settings'
import { ladderPrice } from '@/core/tools/rules/goods'
import { host } from '@/engine'
import { dailySlice } from '../core/dailySlice'
import type { Answers, Feature } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { setting, settingText } from '../core/settings'
import { islandOf } from '../home/islands'
import { works } from '../home/things'
import type { OfferKind } from '../offers/parts'
import { buffsOf } from '../player/buffs'
import { earn, pay } from '../player/purse'
import { coinsInShake } from './coinsInShake'

const [FREE_SHAKES, PAID_SHAKES] = [setting(SETTING.freeShakesADay), setting(SETTING.paidShakesADay)]
const SHAKE_PRICES = settingText(SETTING.shakePrices)
const SURE_TENFOLD = Number.parseInt(settingText(SETTING.shakesToTenfold), 10)
const MORE_SHAKES = 970004
const TREE = 11
/** What the coins of a shake are multiplied by. Each entry is as likely as the others. */
const MULTIPLIERS = [1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 5, 5, 10]
const ENOUGH_FOR_TODAY = '100125'

const COLLECTOR_PRICES = settingText(SETTING.collectorPrices)
const AT_THE_TOP = '100195'

const shakesToday = dailySlice(() => ({ free: 0, paid: 0 }))
/** How many shakes ago the player last got ten times the coins. */
const luckOf = slice(() => ({ sinceTenfold: 0 }))

function treeOf(player: Player): CoinTreeRecord {
  const { free, paid } = shakesToday(player)
  return {
    moneyTreeUseFreeTime: free,
    moneyTreeUseBuyTime: paid,
    moneyTreeCritPoint: luckOf(player).sinceTenfold,
    nowBaseCoin: coinsInShake(player),
  }
}

function raiseCollector(player: Player) {
  player.push('PUSH_ACChargeLevel', { collectorSelfMultiple: ++islandOf(player).collectorLevel })
}

const isAtTop = (player: Player) => islandOf(player).collectorLevel >= COLLECTOR.topLevel

/** The collector's next level, for money. */
const paidLevel: OfferKind = {
  onSale: player => !isAtTop(player),
  deliver(player) {
    // Checked again because the level may have risen since the offer was shown, and another raise
    // would pass the top level.
    if (!isAtTop(player)) raiseCollector(player)
  },
}

const answers = {
  GET_ShakeMoneyTreeData: ({ player }) => treeOf(player),
  ShakeMoneyTreeData({ player }) {
    const standing = [...islandOf(player).buildings.values()]
    must(
      standing.some(one => building.row(one.buildingId).type === TREE && works(one)),
      CHANGED,
    )
    const [shakes, luck] = [shakesToday(player), luckOf(player)]
    if (shakes.free < FREE_SHAKES) shakes.free++
    else {
      // The buff's value widens the paid limit: with a limit of 10 and a value of 5, the sixteenth
      // paid shake is refused.
      const more = buffsOf(player).find(({ id }) => id === MORE_SHAKES)?.val ?? 0
      if (shakes.paid >= PAID_SHAKES + more) throw new Refusal(ENOUGH_FOR_TODAY)
      // The price is looked up by the paid shakes before this one, so the first passes 0.
      pay(player, { gold: ladderPrice(SHAKE_PRICES, shakes.paid++) })
    }
    // A random 0.85 gives index 17, a multiplier of 5.
    const drawn = MULTIPLIERS[Math.floor(host().random() * MULTIPLIERS.length)]!
    // With a threshold of 3, three shakes in a row without a tenfold make the fourth one certain.
    // A lucky tenfold restarts the count too.
    const nowMultiple = luck.sinceTenfold >= SURE_TENFOLD ? 10 : drawn
    luck.sinceTenfold = nowMultiple === 10 ? 0 : luck.sinceTenfold + 1
    // Read after the counters have changed, so that the reply shows this shake as used.
    const tree = treeOf(player)
    const nowGold = nowMultiple * tree.nowBaseCoin
    earn(player, { coin: nowGold })
    return { ...tree, nowGold, nowMultiple }
  },
  AUTO_COLLECT_GOLD_LEVEL_UP({ player }) {
    const island = islandOf(player)
    if (isAtTop(player)) throw new Refusal(AT_THE_TOP)
    // Level 1 passes 0, the first step of the ladder.
    pay(player, { gold: ladderPrice(COLLECTOR_PRICES, island.collectorLevel - 1) })
    raiseCollector(player)
    return {}
  },
} satisfies Answers

export default { answers, offers: { kinds: { [GiftType.AUTOCOLLECT]: paidLevel } } } satisfies Feature
