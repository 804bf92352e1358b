import { DATA } from '../clock'
import type { BuildingData } from '../home/BuildingData'
import type { LoginSteps, UserData } from '../store'
import { coinsInTheory } from './coinsInTheory'

/** The coins of the houses, and the automatic collector that gathers them. */
export class Harvest {
  /** The collector's building. */
  Harvester: BuildingData | null = null
  /** Coins that wait on the collector. Only an update or a harvest moves them, not the clock. */
  CacheResource = 0
  CollectorSelfMultiple = 1
  /** Not 0 once the adviser's gift of coins was taken. */
  npcCoin = 0
  private readonly _CacheResBuildings = new Map<string, number>()

  UpdateHaverstCache(buildingId: string, coins: number): void {
    const before = this._CacheResBuildings.get(buildingId) ?? 0
    if (coins === before) return
    this.CacheResource += coins - before
    if (coins > 0) this._CacheResBuildings.set(buildingId, coins)
    else this._CacheResBuildings.delete(buildingId)
  }

  /** Up to which second the collector has gathered. */
  gatheredUntil(): number {
    return Math.min(DATA.ServerTime, this.Harvester?.ProductTime ?? 0)
  }

  UpdateHaverstData(building: BuildingData, end = this.gatheredUntil()): void {
    this.UpdateHaverstCache(building.Id, building.getProductCacheCount(end))
  }

  /** Recomputes the harvest of all buildings, after a change that affects them all. */
  UpdateHaverstDatas(this: UserData): void {
    const end = this.gatheredUntil()
    for (const building of this.Buildings) this.UpdateHaverstData(building, end)
  }

  AutoHarvesting(): boolean {
    return (this.Harvester?.ProductTime ?? 0) > DATA.ServerTime
  }

  getPerSecondCoin(this: UserData): number {
    return this.Buildings.reduce((sum, building) => sum + building.getPerSecondCoin(), 0)
  }

  /** What a player of this level could earn, to compare with. */
  getPerSecondCoinInTheory(this: UserData): number {
    return coinsInTheory(this.Level)
  }

  UpdateCollectorSelfMultipleLevelUp({ collectorSelfMultiple }: { collectorSelfMultiple: number }): void {
    this.CollectorSelfMultiple = collectorSelfMultiple
  }

  static readonly login: LoginSteps = {
    collectorSelfMultiple: (user, value) =>
      (user.CollectorSelfMultiple = value ?? user.CollectorSelfMultiple),
    npcCoin: (user, value) => (user.npcCoin = value ?? 0),
    collector: user => user.UpdateHaverstDatas(),
  }
}
