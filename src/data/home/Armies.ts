import type { DefenceSlot } from '#/protocol/battle'
import type { Id } from '#/protocol/core'
import type { ArmyRecord } from '#/protocol/home'
import { EventId, GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { EVENT } from '@/framework/events'
import { eachEntry, type LoginSteps, reportBad, type UserData, unlisted } from '../store'
import { ArmyData } from './ArmyData'

declare module '@/framework/events' {
  interface EventValues {
    Army_Update: [id: Id]
    Armys_Update: []
    /** The unit walks from (bx, by) to its place or into its warehouse. */
    Army_Move: [data: ArmyRecord]
    Army_Drop: [data: { id: Id }]
  }
}

/** The player's units, in the order in which they came. */
export class Armies {
  readonly Armys: ArmyData[] = []
  /** Who defends the city, as the server tells it: entries with a place `pos` and an `armyId`. */
  DefenseArmyInfo: DefenceSlot[] = []
  private readonly armyById = new Map<string, ArmyData>()

  UpdateArmys(this: UserData, list: ArmyRecord[]): void {
    eachEntry(list, 'UpdateArmys::data', data => this.UpdateArmy(data))
    EVENT.emit(EventId.Armys_Update)
  }

  /** Adds or updates the unit. It releases its old cell and takes a new one unless it is in a warehouse. */
  UpdateArmy(this: UserData, data: ArmyRecord): void {
    const row = armyRow(data.id, data.armyId)
    if (!row) return
    let army = this.getArmyByArmyUuid(data.id)
    if (!army) {
      army = new ArmyData(row)
      this.Armys.push(army)
      this.armyById.set(String(data.id), army)
    }
    army.UpdateData(data, row)
    this.placeArmy(army)
  }

  updateArmyById(this: UserData, id: Id, armyId: number): void {
    const army = this.getArmyByArmyUuid(id)
    const row = army && armyRow(id, armyId)
    if (!row) return
    army.updateArmyId(armyId, row)
    this.placeArmy(army)
  }

  /** Changes only the unit's position. */
  moveArmy(this: UserData, army: ArmyData, pos: number): void {
    Object.assign(army, GameTools.getMapPosByPosId(pos), { Pos: pos })
    this.placeArmy(army)
  }

  private placeArmy(this: UserData, army: ArmyData) {
    if (!army.isStored) this.takeHomeCells(army, army.Pos, army.Data, GameDefine.MapPointType.Army)
    else this.freeHomeCells(army)
  }

  DeleteArmy(this: UserData, { id }: { id: Id }): void {
    const army = this.getArmyByArmyUuid(id)
    if (!army) return
    this.freeHomeCells(army)
    this.Armys.splice(this.Armys.indexOf(army), 1)
    this.armyById.delete(String(id))
  }

  /** Deletes the unit and notifies the current map. */
  dropArmy(this: UserData, id: Id): void {
    this.DeleteArmy({ id })
    EVENT.emit(EventId.Army_Drop, { id })
  }

  updateDefenseDataInfo(list: DefenceSlot[]): void {
    this.DefenseArmyInfo = list.map(slot => ({ ...slot, armyId: Number(slot.armyId) }))
  }

  /** Finds a unit by its server id. */
  getArmyByArmyUuid(uuid: Id): ArmyData | undefined {
    return this.armyById.get(String(uuid))
  }

  /** Finds a unit by its row in the table "army", as do the next three methods. */
  getArmyByArmyId(armyId: Id): ArmyData | undefined {
    return this.Armys.find(army => army.ArmyId === Number(armyId))
  }

  /** Where the units stand. */
  getAllArmyByArmyId(armyId: Id): number[] {
    return this.Armys.filter(army => army.ArmyId === Number(armyId)).map(army => army.Pos)
  }

  /** The positions of the units that are healthy and at home. */
  getAllArmyByArmyIdNew(armyId: Id): number[] {
    return this.Armys.filter(army => army.ArmyId === Number(armyId) && army.Normal).map(army => army.Pos)
  }

  getArmyNumByArmyId(armyId: Id): number {
    return this.getAllArmyByArmyIdNew(armyId).length
  }

  getArmyByPosId(pos: number): ArmyData | undefined {
    return this.Armys.find(army => army.Pos === pos && !army.isStored)
  }

  getArmyMaxLv(): number {
    return this.Armys.reduce((max, army) => Math.max(max, army.Level), 0)
  }

  /** The kind of the first unit of the highest level, or 0. */
  getArmyIdMaxLv(): number {
    const level = this.getArmyMaxLv()
    return this.Armys.find(army => army.Level === level)?.ArmyId ?? 0
  }

  /** No unit is free to take on the world map. */
  GetWorldFreeArmyId(): number {
    return 0
  }

  static readonly login: LoginSteps = {
    armys: (user, list) => {
      if (!list) return
      for (const { Id } of unlisted(user.Armys, list)) user.dropArmy(Id)
      user.UpdateArmys(list)
    },
    defenseArmyInfo: (user, list) => list && user.updateDefenseDataInfo(list),
  }
}

function armyRow(id: Id, armyId: number): RowOf<'army'> | undefined {
  const row = TABLE.getTableDataById('army', armyId)
  if (!row) reportBad(`army ${id}`, `no row ${armyId} in the table army`)
  return row
}
