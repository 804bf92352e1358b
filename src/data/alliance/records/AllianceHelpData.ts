import type { HelpRecord } from '#/protocol/allianceHelp'
import { PlayerInfo } from '../../profile'

/** A member's request for coins, which other members fulfil. */
export class AllianceHelpData {
  readonly Id: string
  readonly Uid: number
  /** 0 asks for coins. */
  readonly Type: number
  readonly Qid: string
  readonly Aid: number
  readonly RequestTime: number
  readonly HelpCount?: number
  readonly MaxCount?: number
  readonly ItemId?: number
  /** The coins, which a helper pays. */
  readonly Num: number
  readonly PlayerInfo: PlayerInfo
  /** What a helper earns. */
  readonly Honor: number
  /** 1 when it is fulfilled, and the coins wait. */
  readonly State: number

  constructor(data: HelpRecord) {
    this.Id = AllianceHelpData.GetAllianceHelpId(data.uid, data.type, data.qid)
    this.Uid = Number(data.uid)
    this.Type = data.type
    this.Qid = String(data.qid)
    this.Aid = Number(data.aid)
    this.RequestTime = data.requestTime
    this.HelpCount = data.helpCount
    this.MaxCount = data.maxCount
    this.ItemId = data.itemId
    this.Num = data.num
    this.PlayerInfo = new PlayerInfo(data.playerInfo)
    this.Honor = data.honor
    this.State = data.state
  }

  static GetAllianceHelpId(uid: number | string, type: number, qid: number | string): string {
    return `${uid}-${type}-${qid}`
  }
}
