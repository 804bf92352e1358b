import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { BuildingData, PTData } from '@/data/home'
import type { Node } from '@/engine'
import type { HomeMap } from '../map/HomeMap'
import { BUILDING_SITE, BuildingAnime } from '../widgets/BuildingAnime'
import { BuildingItemUtils } from '../widgets/BuildingItemUtils'
import { BaseItem } from './BaseItem'
import { moveHome } from './moveHome'

const { Board, Decorations } = GameDefine.MapPointType
const NO_LIMIT = 1

/** A building, a decoration or a floor tile. */
export class BuildingItem extends BaseItem {
  override ItemType = GameDefine.BaseItemType.Building
  /** The player's record; none for a building that is being placed, and none on a visited island. */
  BuildingData: BuildingData | null = null
  /** Its row of the table "building". */
  ItemData: RowOf<'building'> | null = null

  get BuildingId(): number {
    return this.ItemId
  }

  get UserBuildingId(): string {
    return this.BuildingData?.Id ?? ''
  }

  /** The player owns it. */
  UpdateUserItem(record: BuildingData, map: HomeMap): void {
    this.BuildingData = record
    this.ID = record.Id
    this.GroupId = record.Group()
    this.RealPos = record.Pos
    this.UpdateItem(record.BuildingId, map)
  }

  /** One that is only being placed. */
  UpdateItem(buildingId: number, map: HomeMap): void {
    this.map = map
    this.ItemId = buildingId
    this.RefreshItem()
  }

  /** It stands on a visited island. */
  UpdateJsonItem({ Id }: PTData): void {
    this.ItemId = Number(Id)
    this.RefreshItem()
  }

  /** Draws it anew, from its row and record. */
  RefreshItem(): void {
    const row = TABLE.getTableDataById('building', this.ItemId)
    if (!row) return
    this.ItemData = row
    this.Width = row.width
    this.Height = row.height
    this.PointType = row.point_type
    this.WorkerOffset = row.worker_offset
    this.IsGround = row.type === Board
    if (row.type === Board || row.type === Decorations) this.ItemMPType = row.type
    this._ItemName = LOCAL.getText(row.name)
    if (row.build_count !== NO_LIMIT) this._ItemLevel = LOCAL.getText('name_001', row.level)
    this.UpdateItemNodePos(this.ItemNode)
    const isBroken = this.BuildingData?.Broken === 1
    this.showFigure(`ko_prefab/building/${isBroken ? row.repair_art : row.prefab}`)
    this.showLevel(isBroken || row.max_level <= 1 ? 0 : row.level)
  }

  /** Goes to where the record has it. */
  resetPos(withAnime = true): void {
    const record = DATA.UserData.getBuildingByBuildingUuid(this.ID)
    if (record) moveHome(this, record.Pos, withAnime)
  }

  override isInServer(): boolean {
    return this.BuildingData !== null
  }

  /** It goes up: a building site stands in for it. */
  PlayBuildingAnime(): void {
    if (this.Width <= 1) return
    const site = BuildingItemUtils.getNode(BUILDING_SITE)
    if (!site) return this.BuildingAnimeCallBack()
    site.position = this.ItemNode.position
    this.node.addChild(site)
    this.NodeActive(this.ItemNode, false)
    this.NodeActive(this.BtnLayout, false)
    site.getComponent(BuildingAnime)?.StartAnime(this.Width, this)
  }

  BuildingAnimeCallBack(): void {
    this.NodeActive(this.ItemNode, true)
    this.NodeActive(this.BtnLayout, true)
  }

  // ── taps, production, harvest ──

  /** Where coins that were gathered fly to. */
  CollectIcon: Node | null = null

  /** A tap on the building; false when it does nothing. */
  click(): boolean {
    GameTools.PlayClickAni(this.ItemNode.children[0])
    return true
  }

  /** The collector has gathered something. */
  ClllectEffect(): void {}

  // ── floor tiles ──

  /** Something has changed on a cell: a floor tile beside it shows its borders anew. */
  BoardUpdate(_pos: number): void {}
}
