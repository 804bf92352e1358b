import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { ArmyData, PTData } from '@/data/home'
import type { HomeMap } from '../map/HomeMap'
import { BaseItem } from './BaseItem'
import { moveHome } from './moveHome'

/** A unit on the home map. */
export class ArmyItem extends BaseItem {
  override ItemType = GameDefine.BaseItemType.Army
  override ItemMPType = GameDefine.MapPointType.Army
  /** The player's record; none for a unit that is only shown. */
  ArmyData: ArmyData | null = null
  /** Its row of the table "army". */
  ItemData: RowOf<'army'> | null = null

  get ArmyID(): number {
    return this.ItemId
  }

  /** The player owns it. */
  UpdateUserItem(record: ArmyData, map: HomeMap): void {
    this.ArmyData = record
    this.ID = String(record.Id)
    this.RealPos = record.Pos
    this.UpdateItem(record.ArmyId, map)
  }

  /** One that is only shown. */
  UpdateItem(armyId: number, map: HomeMap): void {
    this.map = map
    this.ItemId = armyId
    this.RefreshItem()
  }

  /** It stands on a visited island. */
  UpdateJsonItem({ Id }: PTData): void {
    this.ItemId = Number(Id)
    this.RefreshItem()
  }

  RefreshItem(): void {
    const row = TABLE.getTableDataById('army', this.ItemId)
    const model = GameTools.getABTestModelData(this.ItemId)
    if (!row || !model) return
    this.ItemData = row
    this.GroupId = row.type
    this.Width = row.width
    this.Height = row.height
    this.PointType = row.point_type
    this.WorkerOffset = row.worker_offset
    this._ItemName = LOCAL.getText(row.name)
    this._ItemLevel = LOCAL.getText('name_001', row.level)
    this.UpdateItemNodePos(this.ItemNode)
    this.showFigure(GameTools.getABTestResFullPath(this.ItemId), model.scale_home)
  }

  /** Goes to where the record has it. */
  resetPos(withoutAnime = false): void {
    const record = DATA.UserData.getArmyByArmyUuid(this.ID)
    if (record) moveHome(this, record.Pos, !withoutAnime)
  }

  override isInServer(): boolean {
    return this.ArmyData !== null
  }

  /** A tap on the unit. */
  ArmyItemClick(): void {
    GameTools.PlayClickAni(this.ItemNode.children[0])
  }
}
