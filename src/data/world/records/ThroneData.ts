import type { ThroneInfo } from '#/protocol/throne'
import { PlayerInfo } from '../../profile'
import { recordsOf } from '../../store'

/** A buff that the king bought, from the table "throne_buff". Times are server seconds. */
export interface ThroneBuffData {
  Id: number
  BeginTime: number
  EndTime: number
}

/** The kingdom: who rules it, or when the fight for it ends. */
export class ThroneData {
  /** 1 while the throne is fought for. */
  IsFight = 0
  /** When this phase ends, in server seconds. */
  NextTime = 0
  Num = 0
  /** 0 for no king. */
  KingUid = 0
  Name = ''
  Desc = ''
  /** The player's own office, a row of the table "throne_title"; -1 for none. */
  Title = -1
  readonly PlayerInfo = new PlayerInfo()
  LimitedBuff: ThroneBuffData[] = []
  /** The standing ones, as the server sends them. */
  StaticBuff: ThroneInfo['buff2'] = []

  UpdateData(data?: ThroneInfo | null): void {
    if (!data) return
    this.IsFight = data.isFight
    this.NextTime = data.nextTime
    this.Num = data.num
    this.KingUid = Number(data.ownerUid ?? 0)
    this.Name = data.name
    this.Desc = data.desc
    this.Title = data.title
    this.PlayerInfo.update(data.ownerPlayerInfo)
    this.LimitedBuff = recordsOf(data.buff1, 'buff1', ({ id, beginTime, endTime }) => ({
      Id: Number(id),
      BeginTime: beginTime,
      EndTime: endTime,
    }))
    this.StaticBuff = data.buff2 ?? []
  }

  getLimitedBuffById(id: number): ThroneBuffData | undefined {
    return this.LimitedBuff.find(({ Id }) => Id === id)
  }
}
