/*
 * Shortens or ends the training of units, for speed-up items or for gold. Requests are first
 * turned into pairs of a building and a unit, one pair or all of the island's, and the time left
 * in each pair decides how much item time is used or what gold is due. `hasten` and `complete`
 * then change the training itself.
 */
import item from '#/content/tables/goods/item'
import { KIND } from '#/content/tables/goods/newItem'
import type { Id } from '#/protocol/core'
import type { BuildingRecord } from '#/protocol/home'
import { SETTING } from '@/core/const/settings'
import { speedUpPrice } from '@/core/tools/rules/prices'
import { returnSpare, spend } from '../bag/stock'
import { did } from '../core/deeds'
import type { Answers, Feature } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { settingText } from '../core/settings'
import { seconds } from '../core/time'
import { islandOf } from '../home/islands'
import { buildingOf } from '../home/things'
import { complete, hasten } from '../home/training'
import { pay } from '../player/purse'

const RATES = settingText(SETTING.speedUpRates)
const PRICE_CHANGED = 'speedup_price_changed'

type Trainee = [building: BuildingRecord, unit: Id]

/**
 * The list is a fresh copy, so units can leave their queues while a caller loops over it.
 */
const traineesOf = (player: Player): Trainee[] =>
  [...islandOf(player).buildings.values()].flatMap(
    one => one.productIds?.map((id): Trainee => [one, id]) ?? [],
  )

function traineeOf(player: Player, buildingId: number, unit: number): Trainee {
  const one = buildingOf(player, buildingId)
  must(one.productIds?.includes(unit), CHANGED)
  return [one, unit]
}

/**
 * Only the first unit of a queue is in training, and its `proTime` is the second at which it ends.
 * Those behind it wait with their full duration in `proLastTime`.
 */
const secondsLeft = ([one, unit]: Trainee) =>
  one.productIds![0] === unit ? one.proTime - seconds() : (one.proLastTime ?? 0)

/** The gold that ends the training. Each unit is priced alone. */
const priceOf = (trainees: Trainee[]) =>
  trainees.reduce((sum, trainee) => sum + speedUpPrice(secondsLeft(trainee), RATES), 0)

function finishForGold(player: Player, trainees: Trainee[]) {
  must(trainees.length > 0, CHANGED)
  // The price must be worked out before `complete` changes the queues it is read from.
  pay(player, { gold: priceOf(trainees) })
  for (const trainee of trainees) complete(player, ...trainee)
  did(player, 'speedUp', { times: trainees.length })
  return {}
}

const answers = {
  /** Shortens the training. With all units chosen, the items' time goes to one unit after the other. */
  USE_PROP_SPEED_ARMY({ player, params: { buildId, armyid, itemId, itemNum } }) {
    const row = item.find(itemId)
    const trainees =
      buildId === '' || armyid === '' ? traineesOf(player) : [traineeOf(player, buildId, armyid)]
    must(row?.type === KIND.trainingSpeedup && trainees.length > 0)
    spend(player, 'items', itemId, itemNum)
    let saved = itemNum * Number(row.para1)
    // Three items of 300 seconds make 900. With 500 and 600 seconds left in two units, the first
    // takes 500 and the second the other 400, which leaves it 200.
    for (const trainee of trainees) {
      if (saved === 0) break
      const [one, unit] = trainee
      // Time can only be taken off the unit in training. The next one passes because the unit
      // before it has been cut to its end.
      must(one.productIds![0] === unit, CHANGED)
      const cut = Math.min(saved, secondsLeft(trainee))
      saved -= cut
      hasten(player, one, cut)
    }
    // Items that come back for unused time don't count towards the deed.
    did(player, 'speedUp', { times: itemNum - returnSpare(player, row, saved) })
    return {}
  },
  SPEED_ARMY({ player, params }) {
    must(params.isUseGold)
    return finishForGold(player, [traineeOf(player, params.buildingid, params.armyid)])
  },
  ARMY_SPEED_ALL({ player, params }) {
    const trainees = traineesOf(player)
    // `params.gold` is the most the player agreed to; if time has made it cheaper, he pays the
    // lower price.
    if (priceOf(trainees) > params.gold) throw new Refusal(PRICE_CHANGED)
    return finishForGold(player, trainees)
  },
} satisfies Answers

export default { answers } satisfies Feature
