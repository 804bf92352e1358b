/*
 * Remembers the rally battles of each alliance. A fought rally becomes one entry, which goes to
 * the front of the leader's list and, if a player was attacked, of the victim's. A ready-made
 * alliance instead gets its entries made up from its own members.
 */
import { RALLY_BOSS } from '#/content/tables/world/groups'
import type { RallyBattle, Rally as RallyRecord } from '#/protocol/rallies'
import { GameDefine } from '@/core/const'
import { NBattleResult } from '@/core/const/battle'
import { type Alliance, allianceOf, allianceSlice } from '../alliance/Alliance'
import { seconds } from '../core/time'
import { badgeOf } from '../world/cities/City'
import type { Rally } from './Rally'

/** Battles that an alliance remembers. */
const KEPT = 30

/** Newest first. */
export const battlesOf = allianceSlice((): RallyBattle[] => [])

/** Adds a rally's battle to the records of both alliances. */
export function recordBattle({ leader, victim, target }: Rally, rally: RallyRecord, won: boolean): void {
  const battle = {
    sourceAid: rally.leaderAid,
    sourceTag: badgeOf(leader).a_tag,
    sourcePlayerInfo: rally.leaderPlayerInfo,
    targetAid: rally.targetAid,
    targetTag: victim ? badgeOf(victim).a_tag : '',
    targetPlayerInfo: rally.targetPlayerInfo,
    targetPointType: target.type,
    targetId: rally.itemId,
    result: won ? NBattleResult.AttackerWon : NBattleResult.DefenderWon,
    time: seconds(),
  }
  // A target without a victim, such as a boss, leaves a record only with the leader's alliance.
  for (const player of victim ? [leader, victim] : [leader]) {
    const { alliance } = allianceOf(player)
    // The new length comes back from unshift, so the 31st entry pushes out the oldest. A player
    // without an alliance is passed over.
    if (alliance && battlesOf(alliance).unshift(battle) > KEPT) battlesOf(alliance).pop()
  }
}

/** A ready-made alliance has hunted a few bosses in the last days. */
export function furnishBattles(alliance: Alliance): void {
  // The members at indexes 1 to 4 led one hunt each, 1, 4, 16 and 64 hours ago. The third hunt was
  // lost.
  const past = alliance.players.slice(1, 5).map((leader, i) => ({
    sourceAid: alliance.id,
    sourceTag: alliance.basic.tag,
    sourcePlayerInfo: badgeOf(leader).playerInfo,
    targetAid: 0,
    targetTag: '',
    targetPlayerInfo: '',
    targetPointType: GameDefine.WorldMapEntityType.RALLY_BOSS,
    targetId: RALLY_BOSS,
    result: i === 2 ? NBattleResult.DefenderWon : NBattleResult.AttackerWon,
    time: seconds() - 3600 * 4 ** i,
  }))
  // The entries already run from newest to oldest, so they are appended as they stand.
  battlesOf(alliance).push(...past)
}
