import type { EquipRecord } from '#/protocol/equipment'
import { eachEntry, type LoginSteps } from '../store'

/** A slot that has been opened. */
export interface ArmyEquipData {
  /** A `GameDefine.ArmyType`. */
  ArmyType: number
  /** Counts from 0 within the type. */
  Pos: number
  /** 0 while the slot is empty. */
  ItemId: number
}

const LOCKED = -1

/** What the three kinds of armies carry. */
export class Equipment {
  ArmyEquips: ArmyEquipData[] = []

  UpdateArmyEquips(list?: EquipRecord[] | null): void {
    if (!list) return
    this.ArmyEquips = []
    eachEntry(list, 'updateArmyEquips::data', data => this.UpdateArmyEquip(data))
  }

  UpdateArmyEquip(data?: EquipRecord | null): void {
    if (!data) return
    const slot = this.slotAt(data.armyType, data.pos)
    const ItemId = Number(data.itemId)
    if (slot) slot.ItemId = ItemId
    else this.ArmyEquips.push({ ArmyType: data.armyType, Pos: data.pos, ItemId })
  }

  /** -1 for a locked slot. */
  getArmyEquipIdByTypeAndPos(type: number, pos: number): number {
    return this.slotAt(type, pos)?.ItemId ?? LOCKED
  }

  private slotAt(type: number, pos: number) {
    return this.ArmyEquips.find(slot => slot.ArmyType === type && slot.Pos === pos)
  }

  static readonly login: LoginSteps = {
    armyEquips: (user, list) => user.UpdateArmyEquips(list),
  }
}
