import { EventId, GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { BuildingData, PTData } from '@/data/home'
import { type Node, type Point, point } from '@/engine'
import { type Hears, hearing } from '@/framework/events'
import { findService, service, serviceInUse } from '@/framework/service'
import { type AllOf, takeFields, takeMethods } from '@/framework/tool'
import { UI } from '@/ui'
import { BaseItem } from '../items/BaseItem'
import { moveHome } from '../items/moveHome'
import { missingLevel } from '../items/nextLevel'
import { itemPoint, middleOf } from '../items/places'
import { hasReached } from '../items/tutorialStep'
import type { HomeMap } from '../map/HomeMap'
import { BuildingButtons } from './BuildingButtons'
import { BuildingCollector } from './BuildingCollector'
import { BuildingFloor } from './BuildingFloor'
import { BuildingHarvest } from './BuildingHarvest'
import { BuildingMerging } from './BuildingMerging'
import { BuildingPlacing } from './BuildingPlacing'
import { BuildingProduction } from './BuildingProduction'
import { BuildingTaps } from './BuildingTaps'
import { BuildingTraining } from './BuildingTraining'
import { BuildingTutorial } from './BuildingTutorial'
import { BuildingWork } from './BuildingWork'
import { buttonActions } from './buttonActions'

const PARTS = [
  BuildingButtons,
  BuildingCollector,
  BuildingFloor,
  BuildingTutorial,
  BuildingHarvest,
  BuildingMerging,
  BuildingPlacing,
  BuildingProduction,
  BuildingTaps,
  BuildingTraining,
  BuildingWork,
] as const

const { GuideState, MapPointType, ResourceType } = GameDefine
const { Board, Decorations } = MapPointType
/** Values of the column "build_count": any number of such buildings, or only one. */
const [NO_LIMIT, ONLY_ONE] = [0, 1]
const PREVIEW = 150
/** Never confirmed by the player. */
const SPECIAL = 1000

/** Whether the tutorial has reached the repair step. */
const canRepair = () => hasReached(GuideState.Repair)

export interface BuildingItem extends AllOf<typeof PARTS> {}

/** A building, a decoration or a floor tile. Its behaviour is split over the classes in `buildings/`. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor takes over the fields of all parts
export class BuildingItem extends BaseItem {
  static override readonly hears: Hears = hearing<BuildingItem>(
    {
      [EventId.HideSpeedBtn]: 'showSpeedCDBtn',
      [EventId.HideProductionIcon]: 'updateState',
      [EventId.ShowProductionIcon]: 'updateState',
      [EventId.Resource_Update]: 'UpdateResource',
      [EventId.Board_Update]: 'BoardUpdate',
      [EventId.ShowShougeji]: 'ShowShougeji',
      [EventId.HospitalUpdateOrderQueue]: 'EnhanceUpdate',
      [EventId.HospitalOrderQueueAdd]: 'EnhanceUpdate',
      [EventId.UpdateEnhance]: 'EnhanceUpdate',
      [EventId.GuideStepChange]: 'onShowItem',
      [EventId.ResetCheckGuide]: 'resetCheckGuide',
      [EventId.GuideShowArmy2]: 'showFully',
      [EventId.GuideShowBingYing]: 'showFully',
    },
    BaseItem.hears,
  )

  override ItemType = GameDefine.BaseItemType.Building
  /** The player's record; none for a building that is being placed, and none on a visited island. */
  BuildingData: BuildingData | null = null
  /** Its row of the table "building". */
  ItemData: RowOf<'building'> | null = null
  private _BtnSpeedUp: Node | null = null
  private timeCount = 0

  constructor() {
    super()
    takeFields(this, PARTS)
  }

  get BuildingId(): number {
    return this.ItemId
  }

  get UserBuildingId(): string {
    return this.BuildingData?.Id ?? ''
  }

  get isArmyBuilding(): boolean {
    return this.BuildingData?.ProductId === ResourceType.Army
  }

  /** False while the building is culled, which sets its opacity to 0. */
  get isSeen(): boolean {
    return this.node.opacity > 0
  }

  onScreen(): Point {
    return this.map!.convertContainerToWorldPos(this.node.position)
  }

  // ── display ──

  /** Binds the item to a building that the player owns. */
  UpdateUserItem(record: BuildingData, map: HomeMap): void {
    this.BuildingData = record
    this.ID = record.Id
    this.GroupId = record.Group()
    this.RealPos = record.Pos
    this.UpdateItem(record.BuildingId, map)
    this.redrawProduction()
    this.SecondUpdate()
    this.updateState()
    this.onShowItem()
    // A training that begins doesn't bring the button: it would push the others from under the player's finger.
    if (this._BtnSpeedUp?.active) this.showSpeedCDBtn()
  }

  /** Sets the item up from its table row; without a record it is a placement preview. */
  UpdateItem(buildingId: number, map: HomeMap): void {
    this.map = map
    this.ItemId = buildingId
    // The redraw is deferred until the progress bar finishes.
    if (!this.AnimeRunning) this.RefreshItem()
    if (this.ItemData) this.initMergeConfig(this.ItemData)
    if (this.BuildingData) return
    this.ItemNode.opacity = PREVIEW
    this.AddGround()
    this.ShowArrowNode()
    this.ShowGround()
  }

  /** Sets up a building on a visited island. */
  UpdateJsonItem({ Id }: PTData): void {
    this.map = UI.ShownIsland
    this.ItemId = Number(Id)
    this.RefreshItem()
  }

  /** Redraws the building from its row and record. */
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
    if (row.build_count !== ONLY_ONE) this._ItemLevel = LOCAL.getText('name_001', row.level)
    if (this.Holding) this.UpdateItemNameNode()
    this.UpdateItemNodePos(this.ItemNode)
    const record = this.BuildingData
    const isBroken = record?.Broken === 1
    this.showFigure(`ko_prefab/building/${isBroken ? row.repair_art : row.prefab}`)
    this.showScaffold()
    this.showLevel(isBroken || row.max_level <= 1 ? 0 : row.level)
    if (record || this.map?.VisitHome) this.showFeatureButton(row)
    if (record) this.showBroken(isBroken)
  }

  override figureShown(): void {
    this.coverShadow(this._bGuide)
    this.showScaffold()
    if (!this.IsPlayClickAni) return
    this.IsPlayClickAni = false
    SOUND.playClip(SoundPath.Building_Construct)
    if (this.Width === this.Height) this.ItemPutDownEffect()
  }

  override AreaUpdate(): void {
    if (this._bGuide) this.onShowItem()
  }

  override cpnUpdate(): void {
    if (!serviceInUse('battleView')?.active) this.sway()
  }

  override cpnUpdate100MS(dt: number): void {
    if (!this.BuildingData || serviceInUse('battleView')?.active) return
    this.timeCount += dt
    if (this.timeCount > 1) {
      this.timeCount -= 1
      this.SecondUpdate()
    }
    this.updateState()
  }

  /** Updates the time-dependent parts of the display. */
  updateState(): void {
    const { BuildingData: record, AnimeRunning } = this
    if (!record || this.isUnderConstruction(record)) return
    if (record.Group() === SPECIAL && record.Confirm === 0) return
    const isBroken = record.Broken === 1
    if (isBroken) this.NodeActive(this.BrokenNode, this.ItemNode.active && !AnimeRunning && canRepair())
    else if (!this.isCollector) this.ProductStateUpdate(record)
    this.NodeActive(this.BtnLayout, !isBroken && this.ItemNode.active)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.leaveWork()
    if (this.Holding) service('tutorial').setAutoOpen(true)
  }

  override AnimeCallBack(): void {
    super.AnimeCallBack()
    this.RefreshItem()
    this.RewardShow()
  }

  // ── place ──

  /** The middle of its cells. The figure may still be gliding there, or hang at a finger. */
  get middle(): Point {
    const [cell, { x, y }] = [itemPoint(this.BuildingData?.Pos ?? this.Pos), middleOf(this)]
    return point(cell.x + x, cell.y + y)
  }

  /** Moves the building to the position in its record. */
  override resetPos(withAnime = true): void {
    const record = DATA.UserData.getBuildingByBuildingUuid(this.ID)
    if (record) moveHome(this, record.Pos, withAnime)
  }

  // ── taps ──

  /** Whether the product can be harvested by hand; never while the auto-collector is running. */
  get isReady(): boolean {
    const { BuildingData: record } = this
    if (!record || DATA.UserData.AutoHarvesting()) return false
    if (this.isCollector && this.waitingCoins === 0) return false
    return record.ProductTime > 0 && record.ProductTime <= DATA.ServerTime
  }

  override EventDelegateCall(action: string): void {
    const method = buttonActions[action]
    if (method) this[method]()
  }

  // ── dragging ──

  override HoldingUp(): void {
    const tutorial = service('tutorial')
    tutorial.setAutoOpen(false)
    if (tutorial.checkGuideTips([GuideState.ProductArmy, GuideState.PVE])) return tutorial.setAutoOpen(true)
    super.HoldingUp()
    this.showPicked(true)
  }

  /** Called on all items for every touch of the map, so items that weren't held must return quickly. */
  override HoldingDown(): void {
    const wasHeld = this.Holding
    super.HoldingDown()
    if (!wasHeld) return
    service('tutorial').setAutoOpen(true)
    this.showSpeedCDBtn()
    this.showPicked(false)
  }

  private showPicked(isPicked: boolean) {
    this.showRecycle(isPicked)
    this.EnhanceUpdate()
    if (this.isCollector) this.showCollected()
    if (this.isArmyBuilding && this.BuildingData?.Broken !== 1) this.showTraining()
  }

  override HoldingClick(): void {
    this.showSpeedCDBtn()
    findService('taskGuide')?.CheckClickTarget(this.node)
  }

  /** Only removable buildings react to a long press; the player must keep one of some kinds. */
  override LongHoldingUp(): void {
    const row = this.ItemData
    if (!row || service('tutorial').IsInGuide) return
    const isSpare = row.build_count === ONLY_ONE && this.hasTwin()
    if (row.build_count === NO_LIMIT || row.is_destroy === 1 || isSpare) super.LongHoldingUp()
  }

  private hasTwin() {
    return DATA.UserData.getBuildingArrayByBuildingId(this.BuildingId).length > 1
  }

  override showDelBtn(): void {
    if (!this.isProducting()) super.showDelBtn()
  }

  /** Long trainings can be shortened while the building is selected. */
  override showSpeedCDBtn(): void {
    const { UserData } = DATA
    const isLong = (this.BuildingData?.TotalTime ?? 0) > UserData.getMinProductArmySec()
    const isShown =
      this.Holding && this.isProducting() && isLong && UserData.FunctionOn(GameDefine.FunctionKey.Speed_army)
    if (this.isProducting()) this.NodeActive(this._BtnDelete, false)
    if (isShown) this._BtnSpeedUp = this.InitCommonButton(this._BtnSpeedUp, 'BtnSpeedUpBuild')
    this.NodeActive(this._BtnSpeedUp, isShown)
  }

  // ── merging ──

  override dragMergeIntersect(isEnter: boolean): void {
    super.dragMergeIntersect(isEnter)
    this._setMergeePromoteResValue(isEnter)
  }

  override isMaxLevel(): boolean {
    return this.ItemData !== null && this.ItemData.level >= this.ItemData.max_level
  }

  override enoughMergeCost(): boolean {
    return true
  }

  override enoughBuildingAndMergeCost(): boolean {
    return true
  }

  override mergeLevelLimit(): number {
    return missingLevel(this)
  }

  override isArmyBuildingAndProducting(): boolean {
    return this.isArmyBuilding && this.BuildingData!.CurProductNum > 0
  }

  override isInServer(): boolean {
    return this.BuildingData !== null
  }
}

takeMethods(BuildingItem, PARTS)
