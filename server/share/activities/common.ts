import type { Player } from '../../core/Player'

export const isOnMiniGame = (player: Player): boolean => player.platform === 'wx'

/** For whom the activities about sharing run. */
export const sharers = (player: Player): boolean => player.kind === 'rich' || isOnMiniGame(player)
