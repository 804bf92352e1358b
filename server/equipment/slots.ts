/*
 * Finds equipment slots by army and position, tells those upgraded in place from those filled from
 * the bag, and writes pieces into them. The finders return the live record out of equipmentOf, and
 * fill changes its argument in place, so callers must hand it a record from that list and not a
 * copy.
 */
import type { EquipRecord } from '#/protocol/equipment'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import type { Player } from '../core/Player'
import { must } from '../core/refusals'
import { settingText } from '../core/settings'
import { tellChanges } from '../home/changes'
import { equipmentOf } from './equipment'

export type Slot = Pick<EquipRecord, 'armyType' | 'pos'>

const UPGRADE_SLOTS = settingText(SETTING.upgradedLandSlots).split('|').length

export const isArmyType = (type: number): boolean => Object.values<number>(GameDefine.ArmyType).includes(type)

/** Its piece is upgraded in place; the other slots take parts from the bag. */
export const isUpgradeSlot = ({ pos }: Slot): boolean => pos < UPGRADE_SLOTS

export const findSlot = (player: Player, { armyType, pos }: Slot): EquipRecord | undefined =>
  equipmentOf(player).find(one => one.armyType === armyType && one.pos === pos)

/** An unlocked slot of the wanted kind, or a refusal. */
export function slotOf(player: Player, where: Slot, kind: 'upgrade' | 'install'): EquipRecord {
  const slot = findSlot(player, where)
  // The two kinds exclude each other: with three upgrade slots, pos 2 passes for 'upgrade' and is
  // refused for 'install', and pos 3 the reverse.
  must(slot && isUpgradeSlot(slot) === (kind === 'upgrade'))
  return slot
}

export function fill(player: Player, slot: EquipRecord, itemId: number): EquipRecord {
  slot.itemId = itemId
  player.push('ARMY_EQUIP_INFO_PUSH', slot)
  tellChanges(player)
  return slot
}
