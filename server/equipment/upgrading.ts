/*
 * Raises the piece in an upgrade slot by one level, either over time on the player's equipment
 * queue or at once for gold. Both ways take the ores through payOres. A timed upgrade waits in the
 * queue record until its timer or finishUpgradeForGold calls complete, which writes the piece into
 * the slot and clears the record.
 */
import enhance from '#/content/tables/army/enhance'
import type { OrderQueue } from '#/protocol/hospital'
import { OrderQueueType } from '@/core/const/orderQueues'
import { SETTING } from '@/core/const/settings'
import { speedUpPrice } from '@/core/tools/rules/prices'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { settingText } from '../core/settings'
import { mustHaveSeen } from '../core/sight'
import { at, seconds } from '../core/time'
import { queuesOf } from '../hospital/queues'
import { meansOf } from '../player/means'
import { earn, pay } from '../player/purse'
import { fill, type Slot, slotOf } from './slots'

const RATES = settingText(SETTING.speedUpRates)
const ORES = ['oila', 'metal', 'soil', 'coal'] as const
const [SHORT, BUSY] = ['100439', '100440']

export const workbenchOf = (player: Player): OrderQueue =>
  queuesOf(player).find(({ type }) => type === OrderQueueType.Equipment)!

/** Takes the ores for the slot's next level, and returns that level's row. */
function payOres(player: Player, wish: Slot & { itemId: number }) {
  const row = enhance.find(wish.itemId)
  // Successive levels have successive ids: if the slot holds 1204, then 1205 passes, while 1204
  // and 1206 are refused.
  must(row && wish.itemId === slotOf(player, wish, 'upgrade').itemId + 1, CHANGED)
  if (ORES.some(ore => meansOf(player).resources[ore] < row[`enhance_${ore}`])) throw new Refusal(SHORT)
  // Earning a negative amount takes it away: a cost of 200 goes in as -200. All four ores were
  // compared above, so none is taken when one is short.
  earn(player, Object.fromEntries(ORES.map(ore => [ore, -row[`enhance_${ore}`]])))
  return row
}

function complete(player: Player): OrderQueue {
  const bench = workbenchOf(player)
  // The slot is filled before the record is cleared, since place and piece are both read from it.
  // The state is not checked here; callers do that.
  fill(player, slotOf(player, bench.param!, 'upgrade'), bench.itemId!)
  Object.assign(bench, { state: 0, itemId: 0, startTime: 0, endTime: 0, durationTime: -1, param: undefined })
  player.push('ORDER_QUEUE_INFO', bench)
  return bench
}

export function finishUpgradeForGold(player: Player): OrderQueue {
  const { state, startTime, endTime } = workbenchOf(player)
  must(state === 1, CHANGED)
  mustHaveSeen(startTime)
  pay(player, { gold: speedUpPrice(endTime - seconds(), RATES) })
  return complete(player)
}

export const upgradeAnswers = {
  LEVEL_UP_INIT_ARMY_EQUIP({ player, params }) {
    const bench = workbenchOf(player)
    if (bench.state === 1) throw new Refusal(BUSY)
    const { itemId, ...param } = params
    const durationTime = payOres(player, params).upgrade_time
    const endTime = seconds() + durationTime
    // The timer below relies on this endTime: if an upgrade due at 500 is paid off at 300 and
    // another runs until 900, the first timer finds state 1 but 900 > 500, and leaves it alone.
    Object.assign(bench, { state: 1, itemId, param, startTime: seconds(), endTime, durationTime })
    // It may have been finished for gold, and another begun.
    at(endTime, () => bench.state === 1 && bench.endTime <= seconds() && complete(player))
    player.push('ORDER_QUEUE_INFO', bench)
    return bench
  },
  IMM_LEVEL_UP_INIT_ARMY_EQUIP({ player, params }) {
    const { param } = workbenchOf(player)
    // A timed upgrade pending on this slot would later write its older level over the new one.
    // Other slots may be upgraded meanwhile.
    if (param?.armyType === params.armyType && param.pos === params.pos) throw new Refusal(BUSY)
    pay(player, { gold: speedUpPrice(payOres(player, params).upgrade_time, RATES) })
    return fill(player, slotOf(player, params, 'upgrade'), params.itemId)
  },
} satisfies Answers
