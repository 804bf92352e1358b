import type { ArmyBoxRecord, BuildBoxRecord } from '#/protocol/bag'
import type { Id } from '#/protocol/core'
import { EventId } from '@/core/const'
import { EVENT } from '@/framework/events'
import { eachEntry, type LoginSteps, sameId, type UserData } from '../store'
import { ItemArmyData } from './ItemArmyData'
import { ItemBuildData } from './ItemBuildData'
import { MaxItemData } from './MaxItemData'

declare module '@/framework/events' {
  interface EventValues {
    BuildBox_ADD: [box: ItemBuildData]
    BuildBox_Update: [box: ItemBuildData]
    ArmyBox_ADD: [box: ItemArmyData]
    /** The box that changed or went; once more without it after a push. */
    ArmyBox_Update: [box?: ItemArmyData]
  }
}

/** Stored buildings and units, ready to be placed on the home map, and the chest that comes by itself. */
export class Boxes {
  /** Stored buildings. A used-up entry stays, with an amount of 0. */
  BuildBoxs: ItemBuildData[] = []
  /** Stored units. A used-up entry is removed. */
  ArmyBoxs: ItemArmyData[] = []
  readonly MaxItemData = new MaxItemData()
  /** Server seconds at which the next free chest is due. */
  TreasureBoxTime = 0

  UpdataBuildBoxs(list?: BuildBoxRecord[] | null): void {
    this.BuildBoxs = []
    eachEntry(list, 'buildboxs', data => {
      const box = new ItemBuildData()
      box.UpdateData(data)
      this.BuildBoxs.push(box)
    })
  }

  UpdataSingleBuildBox(data?: BuildBoxRecord | null): void {
    if (!data) return
    let box = this.BuildBoxs.find(({ ItemId }) => sameId(ItemId, data.buildId))
    const before = box?.Amount ?? 0
    if (!box) this.BuildBoxs.push((box = new ItemBuildData()))
    box.UpdateData(data, before < data.buildNum)
    EVENT.emit(before === 0 ? EventId.BuildBox_ADD : EventId.BuildBox_Update, box)
  }

  /** The best stored building of the group. */
  GetMyLvMaxBuildBoxDataByGroupId(group: number): ItemBuildData | null {
    const stored = this.BuildBoxs.filter(box => box.GroupId === group && box.Amount > 0 && box.Data)
    return stored.reduce<ItemBuildData | null>(
      (best, box) => (best && best.Data!.level >= box.Data!.level ? best : box),
      null,
    )
  }

  /** The group's highest level, stored or standing; at least 1. */
  GeMyMaxLvBuildBoxByGroupId(this: UserData, group: number): number {
    const stored = this.GetMyLvMaxBuildBoxDataByGroupId(group)?.Data?.level ?? 0
    return Math.max(1, stored, this.getBuildingMaxLevelByGroup(group))
  }

  UpdataArmyBox(list?: ArmyBoxRecord[] | null): void {
    this.ArmyBoxs = []
    eachEntry(list, 'armyBoxs', data => {
      if (data.armyNum > 0) this.addArmyBox(data, false)
    })
  }

  UpdataSingleArmyBox(data?: ArmyBoxRecord | null): void {
    const { armyId = 0, armyNum = 0 } = data ?? {}
    if (!Number(armyId)) return
    const known = this.ArmyBoxs.find(({ ItemId }) => sameId(ItemId, armyId))
    if (known) {
      known.IsNew = known.Amount < armyNum
      known.Amount = armyNum
      if (armyNum <= 0) this.ArmyBoxs.splice(this.ArmyBoxs.indexOf(known), 1)
      EVENT.emit(EventId.ArmyBox_Update, known)
    } else if (armyNum > 0) {
      EVENT.emit(EventId.ArmyBox_ADD, this.addArmyBox({ armyId, armyNum }, true))
    }
  }

  /** How many units of this row are stored. */
  unitsInBag(id: Id): number {
    return this.ArmyBoxs.find(({ ItemId }) => sameId(ItemId, id))?.Amount ?? 0
  }

  private addArmyBox(data: ArmyBoxRecord, display: boolean): ItemArmyData {
    const box = new ItemArmyData()
    box.UpdateData(data, display)
    this.ArmyBoxs.push(box)
    return box
  }

  /** Stores the levels that the server reports as reached for the first time. */
  UpdateMaxItem({ buildingTips, armyTips }: { buildingTips?: unknown; armyTips?: unknown }): void {
    if (buildingTips !== undefined && armyTips !== undefined)
      this.MaxItemData.UpdateData(buildingTips, armyTips)
  }

  UpdateTreasureBoxTime(time?: number | null): void {
    this.TreasureBoxTime = time ?? 0
  }

  static readonly login: LoginSteps = {
    armyBoxs: (user, list) => user.UpdataArmyBox(list),
  }
}
