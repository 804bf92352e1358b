import type { BuildingEntry } from '#/protocol/territory'
import { AllianceTerritoryBuildStatus } from '@/core/const/alliance'
import { LOCAL } from '@/core/local'
import type { TableRows } from '@/core/table'
import { service } from '@/framework/service'
import type { AllianceTerritoryBuildType } from '../AllianceCommon'

/** A row of "alliance_building", with what the server has said of the alliance's building of that row. */
export class AllianceTerritoryItemData {
  readonly Id: number
  readonly Type: AllianceTerritoryBuildType
  readonly IsVisible: boolean
  readonly WorldPrefab: string
  /** Widths of the land around the building and of the building itself, in tiles. */
  readonly TerritoryWidth: number
  readonly TerritoryHeight: number
  readonly Width: number
  readonly Height: number
  /** What one donation adds. */
  readonly DonationValue: number
  readonly DonationScore: number
  /** What unlocks it; 0 is no condition. */
  readonly UnlockNeedNumberOfPeople: number
  readonly UnlockNeedPower: number
  readonly UnlockNeedResearchScienceTotalNum: number
  /** A number of members, then the level that they must have reached. */
  readonly UnlockNeedMember: string[]
  /** The ranks that may place and remove it. */
  readonly UnlockNeedAuth: string[]
  private readonly name: string

  lastEntry: BuildingEntry | undefined
  State = AllianceTerritoryBuildStatus.Locked
  /** 0 until it stands on the map. */
  Uid = 0
  /** The progress of the four conditions, as the server last counted it. */
  MyNumberOfPeople = 0
  MyPower = 0
  MyResearchScienceTotalNum = 0
  MyMember = 0
  CurMarchNum = 0
  MaxMarchNum = 0
  CurArmyNum = 0
  MaxArmyNum = 0
  CurBuildValue = 0
  MaxBuildValue: number
  WorldMapPos = { x: 0, y: 0 }
  CoinNum = 0
  DiamondNum = 0
  /** The prices of one donation. */
  CoinCost = 0
  GoldCost = 0
  private buildFinishTimeDuration = 0
  private buildFinishTimeStamp = 0

  constructor(row: TableRows['alliance_building']) {
    this.Id = Number(row.id)
    this.name = String(row.name)
    this.Type = row.type
    this.IsVisible = Number(row.is_visible) === 1
    this.WorldPrefab = row.prefab
    this.TerritoryWidth = row.ligeance_width
    this.TerritoryHeight = row.ligeance_height
    this.Width = row.width
    this.Height = row.height
    this.MaxBuildValue = row.build_value
    this.DonationValue = row.donation_value
    this.DonationScore = row.donation_value_score
    this.UnlockNeedNumberOfPeople = row.unlock1
    this.UnlockNeedPower = row.unlock2
    this.UnlockNeedResearchScienceTotalNum = row.unlock3
    this.UnlockNeedMember = row.unlock4 ? String(row.unlock4).split(',') : []
    this.UnlockNeedAuth = String(row.jurisdiction).split(';')
  }

  get Name(): string {
    return LOCAL.getText(this.name)
  }

  get Pic(): string {
    return `image/world_unit/${this.WorldPrefab}`
  }

  /** Seconds until the construction ends. They run only while troops build, and then also below 0. */
  get BuildFinishTime(): number {
    return this.CurArmyNum === 0
      ? this.buildFinishTimeDuration
      : this.buildFinishTimeStamp - service('data').ServerTime
  }

  haveUnlockCondition(): boolean {
    const needs = [
      this.UnlockNeedNumberOfPeople,
      this.UnlockNeedPower,
      this.UnlockNeedResearchScienceTotalNum,
    ]
    return needs.some(need => need > 0) || this.UnlockNeedMember.length > 0
  }

  /** Whether a member of this rank may place and remove it. */
  allows(rank: number | undefined): boolean {
    return this.UnlockNeedAuth.includes(String(rank))
  }

  /** What an entry leaves out keeps its last value. */
  setServerInfo(entry: BuildingEntry): void {
    const { st, lock, uuid, info } = entry
    this.lastEntry = entry
    this.State = st
    this.Uid = Number(uuid ?? 0)
    if (st === AllianceTerritoryBuildStatus.Locked) {
      this.MyNumberOfPeople = lock?.[1] ?? 0
      this.MyPower = lock?.[2] ?? 0
      this.MyResearchScienceTotalNum = lock?.[3] ?? 0
      this.MyMember = lock?.[4] ?? 0
    }
    if (!info) return
    this.CurMarchNum = info.cur_march
    this.MaxMarchNum = info.max_march
    this.CurArmyNum = info.cur_army
    this.MaxArmyNum = info.max_army
    this.CurBuildValue = info.cur_def
    this.MaxBuildValue = info.max_def
    this.buildFinishTimeDuration = info.duration
    this.buildFinishTimeStamp = info.time
    this.WorldMapPos = info.point
    if (!info.donate) return
    this.CoinNum = info.donate.coinNum
    this.DiamondNum = info.donate.diamonNum
    this.CoinCost = info.donate.coinCost
    this.GoldCost = info.donate.goldCost
  }
}
