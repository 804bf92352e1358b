import { EventId, GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { hasJustCome, host, type Node, type Point, point, screen } from '@/engine'
import { GuideBuildId } from '@/features/tutorial'
import { EVENT } from '@/framework/events'
import { findService, service } from '@/framework/service'
import { LATE, NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { boxed } from '../buildingList/GetBuildingList'
import { BuildingItem } from '../buildings/BuildingItem'
import { itemPoint } from '../items/places'
import { awaitSpot, type Footprint, freeSpotBeside, freeSpotNear } from '../placing/freeSpots'
import { type Bagged, isBought, isKit, orderBuilding } from '../placing/orderBuilding'
import type { ArmyItem } from '../units/ArmyItem'
import type { HomeMap } from './HomeMap'

const { Army, Board, Decorations } = GameDefine.MapPointType
const TAKEN = '100206'
/** Texts for what may not stand on water (0) or on land (1), by the ground that it needs. */
const WRONG_GROUND: Record<number, string> = { 0: '100207', 1: '100208' }
const LAND = 1
/** A building that is dragged out of the build bar hangs so many pixels above the finger. */
const ABOVE_FINGER = 49
/** From this player level on, placing a floor tile automatically offers the next one. */
const SERIAL_LEVEL = 3
const BEGINNER_LEVEL = 2
/** The height of the open build bar, and of the quest that lies on its left part. */
const BUILD_BAR = { height: 250, withQuest: 375, questWidth: 360 }
/** How far the buttons of a new building reach below their middle, and to the left of the building's. */
const BUTTONS = { below: 55, left: 130 }

/** Placement of new buildings and units, which the player moves around until confirming the position. */
export class MapPlacing {
  /** Holds the building being placed, above everything else. */
  tmpBuildingNode!: Node
  /** The building being placed. */
  AddingItem: BuildingItem | null = null
  /** The bag item that the building comes from; null for one from the build bar. */
  private bagged: Bagged | null = null
  /** It is a floor tile that was offered after another one: the player knows where it comes, and it costs next to nothing. */
  private isNextTile = false
  /** The last floor tile, while its answer is on the way. */
  private orderedTile: { id: number; pos: number } | null = null
  /** The table ids of new buildings that are on their way. Until the answer their cards still count the boxed ones. */
  private readonly ordered: number[] = []

  // ── a new building ──

  /**
   * Shows the building on free ground, near the cell or in the middle of the screen, for the player to confirm. With
   * `isFast` a second call for the same building confirms it, once the player has seen where it stands.
   */
  BuildNewBuilding(
    this: HomeMap,
    buildingId: number | string,
    near = -1,
    isFast = false,
    bagged: Bagged | null = null,
  ): void {
    const id = Number(buildingId)
    if (this.AddingItem) {
      if (!isFast) return
      if (this.AddingItem.BuildingId === id)
        return this.isNextTile || !hasJustCome(this.AddingItem.node) ? this.confirmByBar() : undefined
      this.dropNewItem()
    }
    const row = TABLE.getTableDataById('building', id)
    if (!row) return
    const before = isFast && this.orderedTile?.id === id ? this.orderedTile : null
    if (!before && this.mustWait(id, bagged)) return
    const spot = this.spotFor(row, before?.pos ?? near)
    if (!spot) return tip('100205')
    EVENT.emit(EventId.UnlockTileOff)
    EVENT.emit(EventId.BaseItemHoldDown)
    const item = this.addNewItem(id, spot)
    if (!item) return
    this.bagged = bagged
    item.MergeEnable = false
    item.lookAround()
    item.ShowFunctionTile()
    // On a slow line the taps come faster than the answers.
    if (before) this.confirmByBar()
    else this.showAddingItem()
  }

  /** Centres on the new building, or stands it higher where the build bar or the quest would cover its buttons. */
  showAddingItem(this: HomeMap): void {
    const { AddingItem: item, camera } = this
    const buttons = item?.NodeByKey('ItemFunctionTile')
    if (!item || !buttons) return
    const { width, height } = screen.visible
    const zoom = camera?.zoomRatio ?? 1
    const isByQuest = width / 2 - zoom * BUTTONS.left < BUILD_BAR.questWidth
    // The alliance's cards stack upwards from the quest.
    const cards = findService('mainUI')?.findEntry('allianceWelfareNode')
    const withQuest = BUILD_BAR.withQuest + (cards?.activeInHierarchy ? cards.height : 0)
    const bar = GameTools.homeLineRoom() + (isByQuest ? withQuest : BUILD_BAR.height)
    const room = height / 2 - bar
    const covered = BUTTONS.below - buttons.y - room / zoom
    this.MoveMapToItemCenter(item.node, false, Math.max(0, covered))
  }

  private spotFor(this: HomeMap, row: RowOf<'building'>, near: number): Point | null {
    const centre = near < 0 ? this.middleCell() : GameTools.getMapPosByPosId(near)
    const kind = row.type === Board || row.type === Decorations ? row.type : -1
    const footprint: Footprint = { ...row, ground: row.point_type, kind }
    const beside = freeSpotBeside(centre, footprint, cell => {
      const building = this.getBuildingItemByMapPos(cell)
      return building && { top: GameTools.getMapPosByPosId(building.Pos), width: building.Width }
    })
    return beside ?? freeSpotNear(centre, footprint)
  }

  private middleCell(this: HomeMap): Point {
    const { width, height } = screen.visible
    return GameTools.getMapPos(this.convertToContainerPosition(point(width / 2, height / 2)))
  }

  /** A finger drags the building out of the build bar: `BuildingMove` follows it, `PutNewBuildingDown` ends it. */
  SpecialPutBuilding(this: HomeMap, buildingId: number | string, finger: Point): void {
    if (this.AddingItem) this.dropNewItem()
    if (this.mustWait(Number(buildingId))) return
    EVENT.emit(EventId.BaseItemHoldDown)
    const cell = GameTools.getMapPos(this.convertToContainerPosition(finger))
    const item = this.addNewItem(Number(buildingId), cell)
    if (!item) return
    const { x, y } = item.node
    this.beginDrag(point(x, y - ABOVE_FINGER), true)
    this.HoldingItem = item
    item.lookAround()
  }

  /**
   * True while an order is late, or while all boxed buildings of this kind are on their way: the card still offers them,
   * but another one would cost coins. Then the player has been told.
   */
  private mustWait(this: HomeMap, buildingId: number, bagged: Bagged | null = null): boolean {
    const inBoxes = isKit(bagged) ? 0 : boxed(buildingId)
    const ordered = this.ordered.filter(id => id === buildingId).length
    if (inBoxes === 0 || inBoxes > ordered) return NET.isBehind()
    NET.tellHeldBack()
    return true
  }

  /** Counts a new building as on its way. Run what it returns when the request has ended, in whatever way. */
  awaitNewBuilding(buildingId: number): () => void {
    this.ordered.push(buildingId)
    return () => this.ordered.splice(this.ordered.indexOf(buildingId), 1)
  }

  private addNewItem(this: HomeMap, buildingId: number, { x, y }: Point): BuildingItem | null {
    const item = this.makeItem(BuildingItem, this.tmpBuildingNode)
    if (!item) return null
    this.AddingItem = item
    this.bagged = null
    this.isNextTile = false
    item.UpdateItem(buildingId, this)
    item.UpdatePos(x, y)
    item.node.position = itemPoint(item.Pos)
    EVENT.emit(EventId.HideProductionIcon)
    return item
  }

  // ── confirmed ──

  /** Confirms the placement on a second tap on the building's card. */
  private confirmByBar(this: HomeMap) {
    const isFirst = service('tutorial').UIGuideStep === 1
    this.PutNewBuildingDown(true)
    if (!isFirst) return
    findService('taskGuide')?.ResetGuide()
    EVENT.emit('onShowTaskTips')
  }

  /** Ends the tutorial's hint to build something. */
  endFirstBuild(buildingId: number): void {
    const tutorial = service('tutorial')
    if (tutorial.UIGuideStep !== 1) return
    tutorial.UIGuideStep = 0
    if (buildingId === GuideBuildId) service('analytics').PostUserGuide({ guideid: '7503' })
  }

  /** Puts the new building down at its current position, without a confirmation. */
  PutNewBuildingDown(this: HomeMap, continues: boolean): void {
    this.SetEnableScrollMap(true)
    const { AddingItem: item } = this
    if (!item) return
    this.putUnderNode()
    if (!item.BoxEnable && item.DragCanMerge) {
      this.ClearCurrentItem()
      EVENT.emit(EventId.UnlockTileOn)
      return this._processBuildingAndMerge(item)
    }
    const means = isBought(item.BuildingId, this.bagged) ? GameTools.BuildBuildingCheck(item.BuildingId) : ''
    const refusal = this.refusalOf(item) || means
    if (!refusal) return this.order(item, continues)
    UI.ShowTips(refusal)
    this.RemoveAddingItem()
  }

  /** Handles the confirm button beside the new building. */
  SureBuildBuilding(this: HomeMap, item: BuildingItem): void {
    // The server knows whether the ground suits a building from the bag.
    const refusal = this.bagged && item.BoxEnable ? '' : this.refusalOf(item)
    if (refusal) {
      UI.ShowTips(refusal)
      return this.CancleBuildBuilding(item)
    }
    const isFromBar = !this.bagged
    const isBeginner = service('tutorial').UIGuideStep === 1 || DATA.UserData.Level <= BEGINNER_LEVEL
    this.order(item, isFromBar)
    if (isFromBar && isBeginner) UI.CloseUI('BuildingListPanel')
  }

  private refusalOf(item: BuildingItem): string {
    return item.BoxEnable ? this.itemPutDisableTips(item.ItemNeedType) : LOCAL.getText(TAKEN)
  }

  /** Requests the building, which comes with the server's push. */
  private order(this: HomeMap, item: BuildingItem, continues: boolean) {
    const { bagged } = this
    const { BuildingId: id, Pos: pos } = item
    // It may have been chosen before the line was lost.
    if (this.orderedTile?.id !== id && NET.isBehind()) return this.RemoveAddingItem()
    const costs = isBought(id, bagged)
    this.endFirstBuild(id)
    this.dropNewItem()
    EVENT.emit(EventId.UnlockTileOn)
    const place = GameTools.getMapPosByPosId(pos)
    const row = TABLE.getTableDataById('building', id)
    const answered = row && awaitSpot(place, row)
    const tile = continues && row?.type === Board ? { id, pos } : null
    this.orderedTile = tile
    const orderedAt = host().now()
    const arrived = isKit(bagged) ? undefined : this.awaitNewBuilding(id)
    orderBuilding(id, place, bagged, isBuilt => {
      answered?.()
      arrived?.()
      if (this.orderedTile === tile) this.orderedTile = null
      if (!isBuilt || !this.isLive()) return
      const built = this.getBuildItemByPosIdx(pos)
      if (built && costs) this.BuildBuildingExpFly(id, built.node)
      if (built && costs) this.explainSite(built)
      service('welcomePopups').PopupWelcomeUI()
      // The player would take the next house for the one that he has just bought, and buy it, too.
      const isLate = !tile && host().now() - orderedAt > LATE
      if (continues && costs) this.ContinueBuildBuilding(id, pos, isLate)
    })
  }

  /** Says how to finish a building site, once the news of a new level no longer draw the eye. */
  private explainSite(site: BuildingItem) {
    const isUnfinished = () => site.isLive() && site.isUnderConstruction(site.BuildingData!)
    if (isUnfinished()) UI.openWhenClear(() => isUnfinished() && tip('guide_site'))
  }

  /** Closes the build bar if the number of these buildings is limited; else offers the next one, unless the answer `isLate`. */
  ContinueBuildBuilding(this: HomeMap, buildingId: number, pos: number, isLate = false): void {
    const row = TABLE.getTableDataById('building', buildingId)
    if (row?.build_count !== 0) UI.CloseUI('BuildingListPanel')
    else if (isLate || DATA.UserData.Level < SERIAL_LEVEL) return
    else if (GameTools.BuildBuildingCheck(buildingId)) tip('100216')
    else if (!this.AddingItem) {
      this.BuildNewBuilding(buildingId, pos)
      this.isNextTile = row.type === Board
    }
  }

  // ── cancelled ──

  /** Releases the item that is being placed or held. */
  ClearCurrentItem(this: HomeMap): void {
    this.HoldingItem = null
    this.AddingItem = null
    EVENT.emit(EventId.ShowProductionIcon)
  }

  private dropNewItem(this: HomeMap) {
    this.AddingItem?.node.destroy()
    this.ClearCurrentItem()
  }

  /** Discards the unconfirmed building, for instance when a panel opens. */
  RemoveAddingItem(this: HomeMap): void {
    if (!this.AddingItem) return
    this.dropNewItem()
    EVENT.emit(EventId.UnlockTileOn)
  }

  CancleBuildBuilding(this: HomeMap, item: BuildingItem): void {
    UI.CloseUI('BuildingListPanel')
    EVENT.emit(EventId.UnlockTileOn)
    item.node.destroy()
    this.ClearCurrentItem()
  }

  CanclePutArmy(this: HomeMap, item: ArmyItem): void {
    item.node.destroy()
    this.ClearCurrentItem()
  }

  /** Why an item can't be put down, by the kind of ground that it needs. */
  itemPutDisableTips(needed: number): string {
    const text = WRONG_GROUND[needed]
    return text ? LOCAL.getText(text) : ''
  }

  // ── units ──

  /** A unit from the bag comes ashore near the middle of the screen. */
  PutRewardArmyDown(this: HomeMap, armyId: number | string): void {
    const row = TABLE.getTableDataById('army', armyId)
    if (this.AddingItem || !row || NET.isBehind()) return
    const spot = freeSpotNear(this.middleCell(), footprintOf(row))
    if (!spot) {
      tip(row.point_type === LAND ? '100209' : '100210')
      EVENT.emit(EventId.ArmyBox_Update)
      return
    }
    const answered = awaitSpot(spot, footprintOf(row))
    NET.send(RequestId.ARMY_PUT, { armyId: row.id, x: spot.x, y: spot.y }, ({ ok }) => {
      answered()
      if (ok) UI.ShowTips(LOCAL.getText(row.name) + LOCAL.getText('100211'))
    })
  }

  /** The free cell nearest to a building, for a unit that leaves it; −1 when there is none. */
  GetFreePosForArmy(building: number, armyId: number | string): number {
    const row = TABLE.getTableDataById('army', armyId)
    const spot = row && freeSpotNear(GameTools.getMapPosByPosId(building), footprintOf(row), 40)
    return spot ? GameTools.getPosIdByMapPos(spot.x, spot.y) : -1
  }

  /** The next unit gets another cell, also before the server has answered for this one. See `awaitSpot`. */
  awaitPosForArmy(place: number, armyId: number | string): () => void {
    const row = TABLE.getTableDataById('army', armyId)
    return row ? awaitSpot(GameTools.getMapPosByPosId(place), footprintOf(row)) : () => {}
  }
}

const footprintOf = ({ width, height, point_type }: RowOf<'army'>): Footprint => ({
  width,
  height,
  ground: point_type,
  kind: Army,
})
