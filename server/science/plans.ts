import science from '#/content/tables/science/science'
import { stockOf } from '../bag/stock'
import type { Player } from '../core/Player'
import { progressOf } from '../player/progress'
import { sciencesOf } from './sciences'

type Science = (typeof science.rows)[number]

/** What takes each kind of plan. */
const uses = new Map<number, Science[]>()
for (const row of science.rows) uses.set(row.item_id, [...(uses.get(row.item_id) ?? []), row])

/** Plans are of use while the research that the player's level opens takes more than he has; all else always is. */
export function isOfUse(player: Player, itemId: number): boolean {
  const research = uses.get(itemId)
  if (!research) return true
  const learned = sciencesOf(player).get(research[0]!.group_id) ?? 0
  const ahead = research.filter(
    ({ id, unlock_level }) => id > learned && unlock_level <= progressOf(player).level,
  )
  return ahead.reduce((sum, { item_amount }) => sum + item_amount, 0) > stockOf(player, 'items', itemId)
}
