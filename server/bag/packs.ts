import army from '#/content/tables/army/army'
import { ITEM } from '#/content/tables/goods/ids'
import type items from '#/content/tables/goods/item'
import { KIND } from '#/content/tables/goods/newItem'
import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'
import { ARMY_LINES, raisedUnitLevel } from '@/core/tools/rules/goods'
import { coinsInShake } from '../coins/coinsInShake'
import { must, Refusal } from '../core/refusals'
import { give } from '../player/rewards'
import { unitsMerge } from '../science/opened'
import { sciencesOf } from '../science/sciences'
import { store } from './stock'
import type { ItemUse } from './using'

type Resource = keyof NonNullable<Reward['resource']>

const { Coal, Metal, Oila, Soil } = GameDefine.ResourceType
/** Keyed by `para2` of a pack. */
const ORES: Record<string, Resource> = { [Oila]: 'oila', [Metal]: 'metal', [Soil]: 'soil', [Coal]: 'coal' }

/** What is in packs of oil, metal, coal or rare earth; undefined for any other item. */
export function oresIn(
  { type, para1, para2 }: ReturnType<typeof items.row>,
  amount: number,
): Reward | undefined {
  const isPack = type === KIND.resource || type === KIND.soil
  return isPack ? { resource: { [ORES[para2]!]: Number(para1) * amount } } : undefined
}

export const unpackOres: ItemUse = ({ player, item, amount }) => give(player, oresIn(item, amount)!)

/** A pack holds `para1` of the resource. */
export const unpack =
  (resource: Resource): ItemUse =>
  ({ player, item, amount }) =>
    give(player, { resource: { [resource]: Number(item.para1) * amount } })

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
