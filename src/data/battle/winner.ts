import type { Battle } from '#/protocol/battle'
import { NBattleResult } from '@/core/const/battle'
import { DATA } from '../clock'
import type { Id } from '../store'

export const isAttacker_Report = ({ attacker }: Battle, uid: Id = DATA.UserData.UID): boolean =>
  attacker?.players?.some(player => String(player.uid) === String(uid)) ?? false

/** Whether the player's side has won. A player who took no part counts as a defender. */
export const isWinner_Report = (battle: Battle): boolean =>
  battle.result === (isAttacker_Report(battle) ? NBattleResult.AttackerWon : NBattleResult.DefenderWon)
