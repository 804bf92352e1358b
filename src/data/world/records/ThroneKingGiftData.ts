import type { KingsGift } from '#/protocol/throne'
import { PlayerInfo } from '../../profile'

/** The king's gift to everybody: there to take while there is a king, no fight, and it wasn't taken. */
export class ThroneKingGiftData {
  /** 0 for no gift. */
  KingUid = 0
  readonly Playerinfo = new PlayerInfo()
  IsGet = 1
  Login = 1
  IsFight = 1
  /** A row of the table "reward". */
  RewardId = 0

  UpdateData(data?: KingsGift | null): void {
    this.KingUid = data?.kingUid ?? 0
    this.IsGet = data?.isGet ?? 1
    if (!data) return
    this.Login = data.login ?? 1
    this.IsFight = data.isFight ?? 1
    this.RewardId = data.rewardId ?? 0
    this.Playerinfo.update(data.playerInfo)
  }
}
