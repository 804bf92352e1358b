import type { MoveInvitation } from '#/protocol/alliance'
import { PlayerInfo } from '../../profile'

/** A member's invitation to move the player's city next to theirs. */
export class AllianceMoveInviteData {
  /** Who invites; 0 when nobody does. */
  Uid = 0
  readonly PlayerInfo = new PlayerInfo()
  PointgId = 0
  /** Server seconds. */
  Time = 0

  UpdateData(data?: MoveInvitation | null): void {
    this.Uid = Number(data?.uid ?? 0)
    this.PointgId = data?.pointId ?? 0
    this.Time = data?.time ?? 0
    this.PlayerInfo.update(data?.playerInfo)
  }
}
