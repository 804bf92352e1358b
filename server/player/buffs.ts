import enhance from '#/content/tables/army/enhance'
import building from '#/content/tables/island/building'
import effect_buff from '#/content/tables/science/effect_buff'
import science from '#/content/tables/science/science'
import { GameDefine } from '@/core/const'
import { PER_CENT } from '@/core/tools/rules/prices'
import type { Player } from '../core/Player'
import { equipmentOf } from '../equipment/equipment'
import { islandOf } from '../home/islands'
import { sciencesOf } from '../science/sciences'
import { runningStates } from './states'

const { Land, Sea, Air } = GameDefine.ArmyType
const EQUIPMENT_BUFFS: Record<number, 'buff_land' | 'buff_sea' | 'buff_air'> = {
  [Land]: 'buff_land',
  [Sea]: 'buff_sea',
  [Air]: 'buff_air',
}

/** The lasting effects of decorations, research, equipment and other features, added up by their rows. */
export function buffsOf(player: Player): { id: number; val: number }[] {
  const sums = new Map<number, number>()
  const add = (buff: number, value: number) => sums.set(buff, (sums.get(buff) ?? 0) + value)

  const standing = [...islandOf(player).buildings.values()].map(({ buildingId }) => building.row(buildingId))
  const counted = new Map<number, number>()
  // Only the best few buildings of a family count.
  for (const { group, buff_id, buff_max_num } of standing.sort((a, b) => b.level - a.level)) {
    const before = counted.get(group) ?? 0
    if (!buff_id || before === buff_max_num) continue
    counted.set(group, before + 1)
    const [buff, value] = buff_id.split('|').map(Number)
    add(buff!, value!)
  }
  for (const id of sciencesOf(player).values()) {
    const { buff, para } = science.row(id)
    if (buff) add(buff, para)
  }
  for (const { armyType, itemId } of equipmentOf(player)) {
    const row = enhance.find(itemId)
    if (row) add(row[EQUIPMENT_BUFFS[armyType]!], row.para)
  }
  for (const feature of player.server.features)
    for (const { id, val } of feature.lastingBuffs?.(player) ?? []) add(id, val)
  return [...sums].map(([id, val]) => ({ id, val }))
}

/** The same with the effects that end, such as a potion's. */
export const allBuffsOf = (player: Player): { id: number; val: number }[] => [
  ...buffsOf(player),
  ...runningStates(player).map(state => ({ id: state.effectId, val: state.effectValue })),
]

export interface Effects {
  flat: number
  hundredths: number
}

/**
 * All that raises a value of this type, as the client adds it up: plain numbers and hundredths of a per cent.
 * `para` leaves out effects that are limited to another resource or class of units.
 */
export const effectsOn = (player: Player, type: number, para?: number): Effects =>
  effectsIn(allBuffsOf(player), type, para)

/** The same for buffs that the player has had. */
export function effectsIn(buffs: { id: number; val: number }[], type: number, para?: number): Effects {
  const effects = { flat: 0, hundredths: 0 }
  for (const { id, val } of buffs) {
    const row = effect_buff.row(id)
    const applies = row.type === type && (para === undefined || !row.para1 || Number(row.para1) === para)
    if (applies) effects[row.value_type === PER_CENT ? 'hundredths' : 'flat'] += val
  }
  return effects
}

export function withEffects(player: Player, type: number, base: number, para?: number): number {
  const { flat, hundredths } = effectsOn(player, type, para)
  return ((base + flat) * (PER_CENT + hundredths)) / PER_CENT
}
