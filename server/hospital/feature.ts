/*
 * Answers the requests about hospital wards: starting heals, ending them early for gold or with
 * items, and buying further wards. The heals themselves run in the wards module, where `discharge`
 * frees a bed and lets the next wounded unit in. Speeding up by gold also serves the equipment
 * workbench, whose queue shares the ids of the wards.
 */
import { KIND } from '#/content/tables/goods/newItem'
import shop from '#/content/tables/shop/shop'
import { OrderQueueType } from '@/core/const/orderQueues'
import { SETTING } from '@/core/const/settings'
import { speedUpPrice } from '@/core/tools/rules/prices'
import { returnSpare, spend, stockOf } from '../bag/stock'
import type { ItemUse } from '../bag/using'
import { did } from '../core/deeds'
import type { Answers, Feature } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must } from '../core/refusals'
import { settingText } from '../core/settings'
import { mustHaveSeen } from '../core/sight'
import { finishUpgradeForGold, workbenchOf } from '../equipment/upgrading'
import { pay } from '../player/purse'
import { queuesOf } from './queues'
import {
  addWards,
  discharge,
  endAt,
  hospitalOf,
  isHealing,
  openWards,
  secondsLeft,
  startHeal,
  wardsOf,
} from './wards'

const RATES = settingText(SETTING.healingRates)
/**
 * The text '7|2,7|4' would become [[7, 2], [7, 4]]. The position in the list is the number of
 * wards bought before.
 */
const WARD_PRICES = settingText(SETTING.hospitalQueuePrices)
  .split(',')
  .map(price => price.split('|').map(Number) as [itemId: number, count: number])

function wardOf(player: Player, id: number) {
  const ward = wardsOf(player).find(one => one.id === id)
  must(ward)
  return ward
}

/** The running heals: of one ward, or of all. Never none. */
function running(player: Player, id?: number) {
  // A single ward that isn't healing is dropped here too, so it ends in the same refusal as an
  // empty hospital.
  const wards = (id === undefined ? wardsOf(player) : [wardOf(player, id)]).filter(isHealing)
  must(wards.length > 0, CHANGED)
  return wards
}

function finishForGold(player: Player, id?: number) {
  const wards = running(player, id)
  // The heal that he has paid for may have ended, and another begun on another device.
  for (const ward of wards) mustHaveSeen(ward.startTime)
  // The seconds are added up before they are priced, so 90 and 30 are paid as one stretch of 120.
  const left = wards.reduce((sum, ward) => sum + secondsLeft(ward), 0)
  pay(player, { gold: speedUpPrice(left, RATES) })
  did(player, 'speedUp', { times: wards.length })
  // A returned ward may already hold the next patient, whose heal hasn't started, since
  // `discharge` refills the beds.
  return wards.map(ward => discharge(player, ward))
}

/** The items' time goes to one ward after the other. */
const hasten: ItemUse = ({ player, item, amount, param }) => {
  // Two items of 300 seconds give 600. With 400 and 500 seconds left in two wards, the first takes
  // 400 and is discharged, the second takes 200 and keeps 300, and nothing is spare.
  let saved = amount * Number(item.para1)
  for (const ward of running(player, param)) {
    const cut = Math.min(saved, secondsLeft(ward))
    saved -= cut
    endAt(player, ward, ward.endTime - cut)
  }
  // What `returnSpare` reports is subtracted, so that only the items used up count for the deed.
  did(player, 'speedUp', { times: amount - returnSpare(player, item, saved) })
  return {}
}

const answers = {
  ARMY_HEAL: ({ player, params }) => startHeal(player, wardOf(player, params.id)),
  ARMY_HEAL_LIST: ({ player, params }) => ({
    queues: params.ids.map(id => startHeal(player, wardOf(player, id))),
  }),
  ORDER_QUEUE_SPEED_UP({ player, params }) {
    must(params.useGold)
    return params.id === workbenchOf(player).id
      ? finishUpgradeForGold(player)
      : finishForGold(player, params.id)[0]!
  },
  ORDER_QUEUE_ALL_DONE({ player, params }) {
    must(params.type === OrderQueueType.Hospital)
    return { orderQueues: finishForGold(player) }
  },
  ORDER_QUEUE_ADD({ player, params }) {
    const price = WARD_PRICES[hospitalOf(player).boughtWards++]
    must(price && params.type === OrderQueueType.Hospital)
    const [itemId, count] = price
    // At a price of 5 with 3 in the bag, gold covers 2 and the bag gives 3. Without `useGold`
    // nothing counts as missing, and the full price is asked of the bag.
    const missing = params.useGold ? Math.max(0, count - stockOf(player, 'items', itemId)) : 0
    if (missing > 0) {
      const offer = shop.rows.find(({ item_id }) => item_id === itemId)
      must(offer?.is_open)
      pay(player, { gold: missing * offer.price_shop })
    }
    if (missing < count) spend(player, 'items', itemId, count - missing)
    // `openWards` compares the wards due with those present, so the count raised above is what
    // brings the new one.
    return { orderQueues: openWards(player) }
  },
} satisfies Answers

export default {
  login(player, reply) {
    // Has to run before the reply is filled, so that wards gained since the last login are in the
    // list. No push is needed here.
    addWards(player)
    reply.orderQueues = queuesOf(player)
  },
  answers,
  itemUses: { [KIND.healingSpeedup]: hasten },
} satisfies Feature
