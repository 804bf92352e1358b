import type { Id } from '#/protocol/core'
import type { ArmyRecord } from '#/protocol/home'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'

type Row = RowOf<'army'>

export enum ArmyState {
  Normal = 0,
  Injured = 1,
  Producing = 2,
  Hospital = 3,
}

/** A unit of the player, on the home map or in a warehouse. */
export class ArmyData {
  Id: Id = ''
  ArmyId = 0
  x = 0
  y = 0
  Pos = 0
  March = 0
  State = ArmyState.Normal
  /** "0" while it stands on the home map. */
  WarehouseId = '0'
  ModelData?: RowOf<'model'>

  constructor(
    /** Its row of the table "army". */
    public Data: Row,
  ) {}

  UpdateData(data: ArmyRecord, row: Row): void {
    this.Id = data.id
    this.x = data.x
    this.y = data.y
    this.March = data.march ?? 0
    this.Pos = GameTools.getPosIdByMapPos(data.x, data.y)
    this.updateArmyId(data.armyId, row)
    this.State = data.state ?? ArmyState.Normal
    this.WarehouseId = String(data.warehouseId ?? 0)
  }

  /** Changes the unit's row, as after a merge. */
  updateArmyId(armyId: number, row: Row): void {
    this.ArmyId = Number(armyId)
    this.Data = row
    this.ModelData = TABLE.getTableDataById('model', row.model_id)
  }

  get Level(): number {
    return this.Data.level
  }

  get Normal(): boolean {
    return this.State === ArmyState.Normal
  }

  get Injured(): boolean {
    return this.State === ArmyState.Injured
  }

  get Producing(): boolean {
    return this.State === ArmyState.Producing
  }

  get Hostipal(): boolean {
    return this.State === ArmyState.Hospital
  }

  /** Whether the unit is in a warehouse, where its position is meaningless. */
  get isStored(): boolean {
    return this.WarehouseId !== '0'
  }

  get CanBattle(): boolean {
    return this.March === 0 && this.Normal
  }
}
