// Events, shops and games, which each take a moment of a visit.
import convert from '#/content/tables/activities/convert'
import alliance_shop from '#/content/tables/alliance/alliance_shop'
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import { CARD_POSITIONS } from '@/core/const/cards'
import { ActivityTargetState } from '@/core/const/GameDefine'
import type { Regular } from './Regular'

const ALLIANCE_GOODS: readonly number[] = [ITEM.treasureBox, ITEM.recruit, ITEM.enhancementBox]
/** What he makes of the ores from his mine. */
const MADE = [ITEM.treasureBox, ITEM.recruit]
/** Speed-ups that he uses with one tap. */
const AT_ONCE = 10
const CARDS = 'ActivityReverseCard'
/** The `type` of events that exchange tokens. */
const TRADES = 6

/** Takes the prizes of the running events, and spends their tokens. */
export async function visitEvents(me: Regular): Promise<void> {
  const { alist = [] } = (await me.ask('GET_ACTIVITY_DATA')) ?? {}
  for (const { id: aid, showUiType, type, today = 0, atarget = [] } of alist) {
    for (const { id: tid, state, num = 0, target = 0, day = 0, showDay = 0 } of atarget) {
      if (state === ActivityTargetState.FINISHED && Math.max(day, showDay) <= today)
        await me.ask('GET_ACTIVITY_REWARD', { aid, tid })
      const [token, price] = (type === TRADES && convert.find(tid)?.needItem.split('|').map(Number)) || []
      const convertNum = token && price ? Math.min(target - num, Math.floor(me.countOf(token) / price)) : 0
      if (convertNum > 0) await me.ask('GET_CONVERT_REWARD', { aid, tid, convertNum })
    }
    if (showUiType === CARDS && me.countOf(ITEM.cardAmmunition) >= CARD_POSITIONS.length) {
      await me.ask('ACTIVITY_REVERSECARD', { index: 0, turnType: 2 })
      await me.ask('ACTIVITY_REVERSECARD_RESET')
    }
  }
}

/** Boxes, tickets and parts for the honour that his donations bring. */
export async function spendHonour(me: Regular): Promise<void> {
  const { player, onServer } = me.game
  if (!onServer.allianceOf(player).alliance) return
  const { items = [] } = (await me.ask('ALLIANCE_SHOP')) ?? {}
  await me.ask('ALLIANCE_SHOP_STATUE')
  for (const { id, item_id, price_shop, buy_limit } of alliance_shop.rows) {
    if (!ALLIANCE_GOODS.includes(item_id)) continue
    const left = buy_limit - (items.find(({ shopId }) => shopId === id)?.buyTimes ?? 0)
    const amount = Math.min(left, Math.floor(onServer.meansOf(player).resources.honor / price_shop))
    if (amount > 0) await me.ask('ALLIANCE_BUYSHOP', { shopId: id, amount })
  }
}

export async function craft(me: Regular): Promise<void> {
  const { miningSpecs = [] } = me.game.client.DATA.UserData.StrengthenData ?? {}
  for (const itemId of MADE) {
    const spec = miningSpecs.find(({ rewardItem }) => rewardItem.itemId === itemId)
    while (spec?.needItems.every(need => me.countOf(need.itemId) >= need.itemCount))
      if (!(await me.ask('BUILD_IN_MINE', { id: spec.id }))) return
  }
}

/** Speed-ups are there to be used: they finish what is in training. What is too much comes back. */
export async function hasten(me: Regular): Promise<boolean> {
  if (![...me.island.buildings.values()].some(({ productIds }) => productIds?.length)) return false
  const itemId = [SIZES.trainingSpeedup + 1, SIZES.trainingSpeedup].find(id => me.countOf(id) > 0)
  if (!itemId) return false
  const itemNum = Math.min(me.countOf(itemId), AT_ONCE)
  return (await me.ask('USE_PROP_SPEED_ARMY', { buildId: '', armyid: '', itemId, itemNum })) !== undefined
}
