/*
 * Opens equipment slots, puts parts from the bag into them, takes parts out, and sends the slots
 * at login. The answers check the request against the records of equipmentOf, move money or items,
 * and end in fill, which writes the record and pushes it. Installing and taking off go through
 * slotOf, which turns away slots whose piece is upgraded in place.
 */
import { equipment } from '#/content/tables/goods/ids'
import item from '#/content/tables/goods/item'
import { KIND } from '#/content/tables/goods/newItem'
import { SETTING } from '@/core/const/settings'
import { spend, store } from '../bag/stock'
import { did } from '../core/deeds'
import type { Answers, Feature } from '../core/Feature'
import { CHANGED, must, Refusal } from '../core/refusals'
import { settingList } from '../core/settings'
import { progressOf } from '../player/progress'
import { pay } from '../player/purse'
import { equipmentOf } from './equipment'
import { fill, findSlot, isArmyType, isUpgradeSlot, slotOf } from './slots'
import { upgradeAnswers } from './upgrading'

const [LEVELS, PRICES] = [SETTING.equipmentSlotLevels, SETTING.equipmentSlotCoins].map(settingList)
const SAME_KIND = '110137'

const answers = {
  /** An upgrade slot comes with its piece. */
  UNLOCK_ARMY_EQUIP_POS({ player, params: { armyType, pos } }) {
    const slot = { armyType, pos, itemId: 0 }
    // A pos outside the table gives undefined, and a level compared with undefined is false, so it
    // is refused before a price is looked up.
    must(isArmyType(armyType) && !findSlot(player, slot) && progressOf(player).level >= LEVELS![pos]!)
    pay(player, { coin: PRICES![pos]! })
    equipmentOf(player).push(slot)
    did(player, 'openEquipSlot')
    return fill(player, slot, isUpgradeSlot(slot) ? equipment(pos + 1, 1) : 0)
  },
  INSTALL_ARMY_EQUIP({ player, params }) {
    const slot = slotOf(player, params, 'install')
    const part = item.find(params.itemId)
    must(part?.type === KIND.equipment)
    // The slot itself is left out, so a part may replace one of its own group, while a second slot
    // of the same army may not hold that group.
    const others = equipmentOf(player).filter(one => one !== slot && one.armyType === slot.armyType)
    if (others.some(({ itemId }) => item.find(itemId)?.group === part.group)) throw new Refusal(SAME_KIND)
    spend(player, 'items', part.id, 1)
    if (slot.itemId) store(player, 'items', slot.itemId)
    fill(player, slot, part.id)
    return {}
  },
  TAKEOFF_ARMY_EQUIP({ player, params }) {
    const slot = slotOf(player, params, 'install')
    // An empty slot holds 0, which must not reach the bag as an item.
    must(slot.itemId, CHANGED)
    store(player, 'items', slot.itemId)
    fill(player, slot, 0)
    return {}
  },
} satisfies Answers

export default {
  login(player, reply) {
    reply.armyEquips = equipmentOf(player)
  },
  answers: [answers, upgradeAnswers],
} satisfies Feature
