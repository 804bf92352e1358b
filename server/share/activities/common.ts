import type { Player } from '../../core/Player'

export const isOnMiniGame = (player: Player): boolean => player.platform === 'wx'

/** Whether the activities about sharing run for the player. */
export const sharers = (player: Player): boolean => player.kind === 'rich' || isOnMiniGame(player)
