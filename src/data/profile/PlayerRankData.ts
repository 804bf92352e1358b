/*
 * Turns one place of a ranking into a record whose player is shown through PlayerInfo.
 */
import type { ActivityPlace } from '#/protocol/activities'
import { PlayerInfo } from './PlayerInfo'

/** A row of a ranking of players. */
export class PlayerRankData {
  Uid = 0
  Score = 0
  WorldId = 0
  Rank = 0
  readonly PlayerInfo = new PlayerInfo()

  UpdateData({ uid, score, worldId, rank, playerInfo }: Partial<ActivityPlace> & { rank?: number }): void {
    Object.assign(this, { Uid: uid, Score: score, WorldId: worldId, Rank: rank })
    // `update` ignores a missing profile, so a reused row keeps the one it had.
    this.PlayerInfo.update(playerInfo)
  }
}
