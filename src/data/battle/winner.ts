import type { Battle, ReportSide } from '#/protocol/battle'
import type { Id } from '#/protocol/core'
import { NBattleResult } from '@/core/const/battle'
import { DATA } from '../clock'
import { sameId } from '../store'

/** Whether the player is listed in the side. */
export const isOnSide = (side: ReportSide | undefined, uid: Id): boolean =>
  side?.players?.some(one => sameId(one.uid, uid)) ?? false

export const isAttacker_Report = ({ attacker }: Battle, uid?: Id | null): boolean =>
  isOnSide(attacker, uid ?? DATA.UserData.UID)

/** Whether the player's side has won. A player who took no part counts as a defender. */
export const isWinner_Report = (battle: Battle): boolean =>
  battle.result === (isAttacker_Report(battle) ? NBattleResult.AttackerWon : NBattleResult.DefenderWon)
