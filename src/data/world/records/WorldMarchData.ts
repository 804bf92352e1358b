/*
 * Turns the server's record of a stationed march into a fixed snapshot: the march itself, its
 * units by kind, and its route and times. `WorldState` builds one for each list entry through
 * `recordsOf`, so a record that throws here is reported and left out. Nothing is changed
 * afterwards; a new garrison record brings new objects.
 */
import type { Id } from '#/protocol/core'
import type { StationedMarch } from '#/protocol/worldSites'
import { PlayerInfo } from '../../profile'
import { recordsOf } from '../../store'

/** A march that is stationed at a point of the world map. */
export class WorldMarchData {
  readonly TeamId?: number
  /**
   * Taken from the record's own target; `MarchInfo` has fields of the same meaning that come from
   * the target inside `marchInfo`.
   */
  readonly TargetType?: number
  readonly ItemId?: number
  readonly TargetUid?: number
  readonly MarchInfo: MarchInfo
  readonly ArmyInfoList: ArmyInfo[]

  constructor(data: StationedMarch) {
    this.TeamId = data.teamId
    this.TargetType = data.target?.targetType
    this.ItemId = data.target?.itemId
    this.TargetUid = data.targetUid
    // The empty object keeps the destructuring in `MarchInfo` from throwing when the record has no
    // march info; its plain fields are then undefined, despite their types.
    this.MarchInfo = new MarchInfo(data.marchInfo ?? {})
    // The number of units is the count of their ids: three entries in `armyDbIds` give 3, and a
    // missing list gives 0.
    this.ArmyInfoList = recordsOf(data.armyInfoList, 'armyInfoList', ({ armyId, armyDbIds }) => ({
      ArmyId: armyId,
      ArmyNum: armyDbIds?.length ?? 0,
    }))
  }
}

/** How many units of one kind march. */
export interface ArmyInfo {
  /** A row of the table "army". */
  ArmyId: number
  ArmyNum: number
}

/** Who marches from where to where. Times are server seconds. */
export class MarchInfo {
  readonly MarchId: Id
  readonly Uid: number
  readonly Name: string
  readonly PlayerInfo: PlayerInfo
  readonly MarchType: number
  readonly State: number
  readonly MarchStartTime: number
  readonly MarchArrive: number
  readonly ReturnStartTime: number
  readonly ReturnArriveTime: number
  readonly GatherStartTime?: number
  /** Gathered in a second. */
  readonly Gatherspeed?: number
  readonly ArmyLoad?: number
  readonly ArmySkin?: number | string
  readonly MarchIcon?: string
  /** The start and the target, each with its server. */
  readonly Bx?: number
  readonly By?: number
  readonly Bk?: number
  readonly Tx?: number
  readonly Ty?: number
  readonly Tk?: number
  readonly TargetItemId?: number
  readonly TargetType?: number

  /**
   * Splits off both ends of the route, as either may be missing; its coordinates then stay
   * undefined instead of failing the whole march.
   */
  constructor({ begin, target, ...data }: StationedMarch['marchInfo']) {
    this.MarchId = data.marchId
    this.Uid = data.uid
    this.Name = data.name
    this.PlayerInfo = new PlayerInfo(data.playerInfo)
    this.MarchType = data.marchType
    this.State = data.state
    this.MarchStartTime = data.marchStartTime
    this.MarchArrive = data.marchArrive
    this.ReturnStartTime = data.returnStartTime
    this.ReturnArriveTime = data.returnArriveTime
    this.GatherStartTime = data.gatherStartTime
    this.Gatherspeed = data.gatherspeed
    this.ArmyLoad = data.armyLoad
    this.ArmySkin = data.armySkin
    this.MarchIcon = data.marchIcon
    this.Bx = begin?.bx
    this.By = begin?.by
    this.Bk = begin?.bk
    this.Tx = target?.tx
    this.Ty = target?.ty
    this.Tk = target?.tk
    this.TargetItemId = target?.itemId
    this.TargetType = target?.targetType
  }
}
