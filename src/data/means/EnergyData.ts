import type { EnergyRecord } from '#/protocol/player'
import { GameDefine } from '@/core/const'
import { pointsAt } from '@/core/tools/rules/energy'
import type { BuffPool } from '../buffs/BuffPool'
import { DATA } from '../clock'

/** Shortens the time that energy for actions takes to return. */
const FASTER = 970001

/** An energy that regenerates over time. Its points are computed when they are read. */
export class EnergyData {
  Type = 0
  /** The server second at which the stored points were valid. */
  SyncTime = 0
  /** `RestorePoint` points regenerate every `RestoreSec` seconds up to the maximum; 0 points means no regeneration. */
  RestoreSec = 0
  RestorePoint = 0
  PointMax = 0
  BuyTimes = 0
  private stored = 0

  UpdateData(data: EnergyRecord, buffs: BuffPool): void {
    const { type, point, syncTime, restoreSec, restorePoint, pointMax, buyTimes } = data
    const faster = type === GameDefine.EnergyType.Action ? (buffs.getBuffDataById(FASTER)?.Value ?? 0) : 0
    this.Type = type
    this.stored = point
    this.SyncTime = syncTime
    this.RestoreSec = Math.floor((restoreSec * (10_000 - faster)) / 10_000)
    this.RestorePoint = restorePoint
    this.PointMax = pointMax
    this.BuyTimes = buyTimes
  }

  /** Sets the points that were valid at `SyncTime`: what has grown back since then is added to them. */
  setPoint(point: number): void {
    this.stored = point
  }

  /** May lie above the maximum, after a purchase. */
  get Point(): number {
    return this.pointAt(DATA.ServerTime)
  }

  /** The points one second ago. */
  get LastSecPoint(): number {
    return this.pointAt(DATA.ServerTime - 1)
  }

  /** Seconds until the next point; 0 when none will come. */
  get NextPointRecoverTime(): number {
    const step = Math.floor(this.RestoreSec / this.RestorePoint)
    const passed = DATA.ServerTime - this.SyncTime
    const waits = this.Point < this.PointMax && Number.isFinite(step) && step > 0 && passed > 0
    return waits ? step - (passed % step) : 0
  }

  private pointAt(time: number) {
    const { stored: point, SyncTime: syncTime, RestorePoint: restorePoint } = this
    return pointsAt(
      { point, syncTime, restorePoint, restoreSec: this.RestoreSec, pointMax: this.PointMax },
      time,
    )
  }
}
