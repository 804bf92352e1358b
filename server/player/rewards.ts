import type { Reward } from '#/protocol'
import { store } from '../bag/stock'
import type { Player } from '../core/Player'
import { gainEnergy } from './energy'
import { gainExperience } from './progress'
import { earn } from './purse'

/** Gives everything to the player, and returns it for the reply. */
export function give(player: Player, reward: Reward): Reward {
  const { resource, energy = 0, exp = 0, items = [], armys = [], build = [] } = reward
  if (resource) earn(player, resource)
  gainEnergy(player, energy)
  gainExperience(player, exp)
  for (const { itemId, itemCount } of items) store(player, 'items', itemId, itemCount)
  for (const { itemId, itemCount } of armys) store(player, 'units', itemId, itemCount)
  for (const { itemId, itemCount } of build) store(player, 'buildings', itemId, itemCount)
  return reward
}
