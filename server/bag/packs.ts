import army from '#/content/tables/army/army'
import { ITEM } from '#/content/tables/goods/ids'
import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'
import { ARMY_LINES, raisedUnitLevel } from '@/core/tools/rules/goods'
import { coinsInShake } from '../coins/coinsInShake'
import { Refusal } from '../core/Feature'
import { must } from '../home/things'
import { give } from '../player/rewards'
import { unitsMerge } from '../science/opened'
import { sciencesOf } from '../science/sciences'
import { store } from './stock'
import type { ItemUse } from './using'

type Resource = keyof NonNullable<Reward['resource']>

const { Coal, Metal, Oila, Soil } = GameDefine.ResourceType
/** Keyed by `para2` of a pack. */
const ORES: Record<string, Resource> = { [Oila]: 'oila', [Metal]: 'metal', [Soil]: 'soil', [Coal]: 'coal' }

/** A pack holds `para1` of the resource. Without a name here, `para2` says which. */
export const unpack =
  (resource?: Resource): ItemUse =>
  ({ player, item, amount }) =>
    give(player, { resource: { [resource ?? ORES[item.para2]!]: Number(item.para1) * amount } })

/** Lucky coins bring what the coin tree drops: two of them are worth a shake. */
export const unpackCoins: ItemUse = use => {
  const { player, item, amount } = use
  if (item.id !== ITEM.treeCoin) return unpack('coin')(use)
  return give(player, { resource: { coin: Math.floor(coinsInShake(player) / 2) * amount } })
}

/** Units of the chosen line, `para2` levels above its merge limit. */
export const raiseUnits: ItemUse = ({ player, item, amount, param }) => {
  const line = ARMY_LINES.find(({ armyType }) => armyType === param)
  must(line)
  const level = raisedUnitLevel(unitsMerge(player, line.armyType), Number(item.para2))
  const unit = army.rows.find(row => row.type === line.armyType && row.level === level)
  if (!unit || !sciencesOf(player).has(line.scienceGroup)) throw new Refusal('army_addlv_noopen')
  store(player, 'units', unit.id, amount)
  return {}
}
