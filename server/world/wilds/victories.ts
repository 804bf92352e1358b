import { did } from '../../core/deeds'
import { type Player, slice } from '../../core/Player'
import { measure } from '../../quests/deeds'

export const victoriesOf = slice(() => ({ best: 0 }))

/** The highest level of a monster that the player has beaten. */
export const strongestBeaten = (player: Player): number => victoriesOf(player).best

export function countVictory(player: Player, level: number): void {
  const victories = victoriesOf(player)
  victories.best = Math.max(victories.best, level)
  did(player, 'beatMonster')
  measure(player, { beatLevel: () => victories.best })
}
