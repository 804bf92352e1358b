/*
 * Reads a player's gold, and closes the reward window between test steps.
 */
import type { Game } from '../Game'

export const goldOf = (game: Game): number => game.client.DATA.UserData.Resource.Gold

export async function closeReward(game: Game): Promise<void> {
  game.client.service('ui').CloseUI('CommonRewardPanel', false)
  await game.wait(0.5)
}
