import type { Id } from '#/protocol/core'
import type { BuildingRecord } from '#/protocol/home'
import { GameDefine } from '@/core/const'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import { roundUp } from '@/core/tools/rules/prices'
import type { UserData } from '../store'

type Row = RowOf<'building'>

const { BuffType, ResourceType } = GameDefine

/** A building on the home map. */
export class BuildingData {
  Id = ''
  BuildingId = 0
  Pos = 0
  State = 0
  ProductTime = 0
  ProStartTime = 0
  HelpAmount?: number
  Confirm?: number
  Broken?: number
  ProCount?: number
  CurProductNum = 0
  CurProductIds: Id[] = []
  /** What it makes: coins, units or, as 0, nothing. */
  ProductId = 0
  /** Seconds that one production takes. */
  TotalTime = 1

  constructor(
    private readonly user: UserData,
    /** Its row of the table "building". */
    public Data: Row,
  ) {}

  UpdateData(data: BuildingRecord, row: Row): void {
    this.Pos = GameTools.getPosIdByMapPos(data.x, data.y)
    this.State = data.state
    this.BuildingId = Number(data.buildingId)
    this.Id = String(data.id)
    this.ProductTime = data.proTime
    this.ProStartTime = data.proStartTime ?? 0
    this.Data = row
    this.HelpAmount = data.helpAmount
    this.Confirm = data.confirm
    this.Broken = data.broken
    this.ProCount = data.proCount
    this.CurProductNum = data.curProductNum ?? 0
    this.CurProductIds = data.productIds ?? this.CurProductIds
    this.ProductId = Math.max(row.produce_type, 0)
    this.TotalTime = this.ProductId === ResourceType.Army ? (data.proLastTime ?? 0) : row.produce_time
  }

  /** Empty while nothing is being trained. */
  get CurProductId(): Id {
    return this.CurProductIds[0] ?? ''
  }

  Group(): number {
    return this.Data.group
  }

  /** Coins that the collector has gathered from here, up to now or to the end of its work. */
  getProductCacheCount(end = this.user.gatheredUntil()): number {
    // A ruin has never begun: its production would count from the year 1970.
    if (this.Broken === 1) return 0
    const { para } = this.Data
    if (this.ProductId !== ResourceType.Coin || this.TotalTime <= 1 || end < this.ProductTime) return 0
    const cycles = Math.floor((end - this.ProductTime) / this.TotalTime) + 1
    return roundUp(this.user.Buff.getValueWithBuff(cycles * para, BuffType.CoinProduction, true))
  }

  /** The building's coins per second; may be a fraction. */
  getPerSecondCoin(): number {
    const { para, produce_time } = this.Data
    if (this.ProductId !== ResourceType.Coin || produce_time <= 0 || para < 0) return 0
    return this.user.Buff.getValueWithBuff(para / produce_time, BuffType.CoinProduction, true)
  }
}
