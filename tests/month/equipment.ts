/*
 * Brings the equipment of each type of army forward, slot by slot. Parts are composed first, so
 * that a better one can go into its slot in the same call. A slot must be open before anything
 * goes into it; then it gets either a part from the stock or an upgrade paid with ores, depending
 * on its position. Refusals don't stop the round.
 */
import enhance from '#/content/tables/army/enhance'
import { equipment } from '#/content/tables/goods/ids'
import data_config from '#/content/tables/settings/data_config'
import { ArmyType } from '@/core/const/GameDefine'
import { SETTING } from '@/core/const/settings'
import type { Regular } from './Regular'

/**
 * A setting is a text such as "1|5|9"; a single number becomes a list of one.
 */
const numbers = (id: number) => String(data_config.row(id).value).split('|').map(Number)
const LEVELS = numbers(SETTING.equipmentSlotLevels)
const PRICES = numbers(SETTING.equipmentSlotCoins)
const UPGRADED = numbers(SETTING.upgradedLandSlots)
const PARTS_FOR_NEXT = numbers(SETTING.partsForNextLevel)[0]!
const LAST_LEVEL = 10
const ORES = ['oila', 'metal', 'soil', 'coal'] as const

/** Opens the slots of his armies, puts the best parts into them, and spends the ores on the next upgrade. */
export async function equip(me: Regular): Promise<void> {
  await compose(me)
  for (const armyType of Object.values(ArmyType))
    for (const [pos, level] of LEVELS.entries()) {
      if (me.level < level) continue
      // A function, because the slot has to be looked up again after it was unlocked.
      const slot = () =>
        me.state.equipmentOf(me.game.player).find(one => one.armyType === armyType && one.pos === pos)
      // At a price of 1000 he wants more than 3000 coins, so that enough is left for other things.
      if (!slot() && me.coins > 3 * PRICES[pos]!) await me.ask('UNLOCK_ARMY_EQUIP_POS', { armyType, pos })
      const itemId = slot()?.itemId
      if (itemId === undefined) continue
      if (UPGRADED.includes(pos)) await upgrade(me, { armyType, pos, itemId: itemId + 1 })
      else await install(me, { armyType, pos, itemId })
    }
}

/** Three parts of a level make a better one. */
async function compose(me: Regular) {
  for (const pos of LEVELS.keys())
    for (let level = 1; level < LAST_LEVEL; level++) {
      // Levels go upwards and the stock is counted anew, so that new parts count at once: at three
      // for one, nine of level 1 end as one of level 3.
      const itemId = equipment(pos + 1, level)
      const num = Math.floor(me.countOf(itemId) / PARTS_FOR_NEXT)
      if (num > 0) await me.ask('COMPOSE_ARMY_EQUIP', { itemId, num })
    }
}

/**
 * For install the id is the part now in the slot, for upgrade the one to come.
 */
type Slot = { armyType: number; pos: number; itemId: number }

async function install(me: Regular, { itemId, ...at }: Slot) {
  for (let level = LAST_LEVEL; level > 0; level--) {
    const part = equipment(at.pos + 1, level)
    // From the best level down. Once a part is no better than the one in place, the rest can't be
    // either; this needs ids that rise with the level.
    if (part <= itemId) return
    if (me.countOf(part) === 0) continue
    await me.ask('INSTALL_ARMY_EQUIP', { ...at, itemId: part })
    return
  }
}

/** One at a time. */
async function upgrade(me: Regular, next: Slot) {
  const row = enhance.find(next.itemId)
  const { resources } = me.state.meansOf(me.game.player)
  if (row && me.state.workbenchOf(me.game.player).state === 0)
    if (ORES.every(ore => resources[ore] >= row[`enhance_${ore}`]))
      await me.ask('LEVEL_UP_INIT_ARMY_EQUIP', next)
}
