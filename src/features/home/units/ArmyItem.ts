import { EventId, GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import { type RowOf, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { UnitFigure } from '@/core/tools/nodes/flights'
import { DATA } from '@/data'
import { type ArmyData, ArmyState, type PTData } from '@/data/home'
import { Label, type Node } from '@/engine'
import { type Hears, hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { type AllOf, takeFields, takeMethods } from '@/framework/tool'
import { UI } from '@/ui'
import type { BuildingItem } from '../buildings/BuildingItem'
import { BaseItem } from '../items/BaseItem'
import { moveHome } from '../items/moveHome'
import { missingLevel, setNextLevel } from '../items/nextLevel'
import { hasReached } from '../items/tutorialStep'
import type { HomeMap } from '../map/HomeMap'
import { ArmyHealing } from './ArmyHealing'
import { ArmyInHospital } from './ArmyInHospital'
import { ArmyTraining } from './ArmyTraining'

const PARTS = [ArmyHealing, ArmyInHospital, ArmyTraining] as const
const { BaseItemType, EventDelegateAction, GuideState, MapPointType } = GameDefine
/** Opacity of a unit that is away or not ready yet. */
const PALE = 130
/** Opacity that hides a unit while the tutorial can still target it. */
const UNSEEN = 1

export interface ArmyItem extends AllOf<typeof PARTS> {}

/** A unit on the home map. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor takes over the fields of all parts
export class ArmyItem extends BaseItem implements UnitFigure {
  static override readonly hears: Hears = hearing<ArmyItem>(
    {
      [EventId.GuideShowArmy2]: 'onShowItem',
      [EventId.GuideShowArmyWithPosition]: 'onShowItemWithPosition',
    },
    BaseItem.hears,
  )

  override ItemType = BaseItemType.Army
  override ItemMPType = MapPointType.Army
  /** The player's record; none for a unit that is only shown. */
  ArmyData: ArmyData | null = null
  /** Its row of the table "army". */
  ItemData: RowOf<'army'> | null = null
  /** The building that trained the unit; set while the unit is being placed. */
  BuildingItem: BuildingItem | null = null
  private InjuredNode: Node | null = null
  private ArmyStateNode: Node | null = null
  /** The state that was last drawn. */
  private state = ArmyState.Normal

  constructor() {
    super()
    takeFields(this, PARTS)
  }

  get ArmyID(): number {
    return this.ItemId
  }

  get Injured(): boolean {
    return this.ArmyData?.State === ArmyState.Injured
  }

  get Normal(): boolean {
    return this.ArmyData?.State === ArmyState.Normal
  }

  get Hospitaled(): boolean {
    return this.ArmyData?.State === ArmyState.Hospital
  }

  get isProducing(): boolean {
    return this.ArmyData?.State === ArmyState.Producing
  }

  private get isMarching() {
    return (this.ArmyData?.March ?? 0) !== 0
  }

  SetBuildingItem(building: BuildingItem | null): void {
    this.BuildingItem = building
  }

  // ── display ──

  /** Binds the item to a unit that the player owns. */
  UpdateUserItem(record: ArmyData, map: HomeMap): void {
    this.ArmyData = record
    this.ID = String(record.Id)
    this.RealPos = record.Pos
    this.map = map
    this.ItemId = record.ArmyId
    this.RefreshItem()
  }

  /** Sets up a display-only unit, one that is being placed or flies away. */
  UpdateItem(row: RowOf<'army'>, map: HomeMap | null): void {
    this.map = map
    this.ItemId = row.id
    this.RefreshItem()
    if (!map) return
    this.AddGround()
    this.ShowGround()
    this.ShowArrowNode()
  }

  /** Sets up a unit on a visited island. */
  UpdateJsonItem({ Id }: PTData): void {
    this.ItemId = Number(Id)
    this.RefreshItem()
  }

  RefreshItem(): void {
    // The redraw is deferred until the progress bar finishes.
    if (this.AnimeRunning) return
    const row = TABLE.getTableDataById('army', this.ItemId)
    const model = GameTools.getABTestModelData(this.ItemId)
    if (!row || !model) return
    this.ItemData = row
    this.GroupId = row.type
    this.Width = row.width
    this.Height = row.height
    this.PointType = row.point_type
    this.WorkerOffset = model.worker_offset
    this.UpdateItemNodePos(this.ItemNode)
    this.showFigure(GameTools.getABTestResFullPath(this.ItemId), model.scale_home)
    if (!this.ArmyData) return
    this._ItemName = LOCAL.getText(row.name)
    this._ItemLevel = LOCAL.getText('name_001', row.level)
    this.setMergecost(row)
    this.showState(this.ArmyData)
  }

  private showState(this: ArmyItem, { State }: ArmyData) {
    const text = this.isProducing ? '100246' : this.isMarching ? '100245' : ''
    this.ItemNode.opacity = text ? PALE : 255
    if (text) this.ArmyStateNode ??= this.NodeByKey('ArmyStateNode')
    const label = this.ArmyStateNode?.find('Label')?.getComponent(Label)
    if (label && text) label.text = LOCAL.getText(text)
    if (this.Injured) this.InjuredNode ??= this.NodeByKey('ArmyInjuredNode')
    this.NodeActive(this.ArmyStateNode, text !== '')
    this.NodeActive(this.InjuredNode, this.Injured)
    this.showTrainingButtons()
    this.watchHospital()
    if (this.state === ArmyState.Injured && State === ArmyState.Normal) this.showRecovered()
    this.state = State
  }

  override figureShown(): void {
    if (!this.IsPlayClickAni) return
    this.IsPlayClickAni = false
    if (this.ItemData?.click_sound) SOUND.playClip(this.ItemData.click_sound)
  }

  override AnimeCallBack(): void {
    super.AnimeCallBack()
    this.RefreshItem()
  }

  // ── tutorial ──

  override cpnEnable(): void {
    super.cpnEnable()
    if (!hasReached(GuideState.ProductArmy)) this.node.opacity = UNSEEN
  }

  onShowItem(): void {
    this.node.scale = 1
    this.node.opacity = 255
  }

  onShowItemWithPosition(pos: number): void {
    if (this.RealPos === pos) this.onShowItem()
  }

  // ── place ──

  /** Moves the unit to the position in its record. */
  override resetPos(withoutAnime = false): void {
    const record = DATA.UserData.getArmyByArmyUuid(this.ID)
    if (record) moveHome(this, record.Pos, !withoutAnime)
  }

  /** Hook for a unit that flies into the bag; does nothing here. */
  SimplifyItem(): void {}

  // ── taps ──

  ArmyItemClick(): void {
    if (this.Injured) return this.ArmyRecover()
    if (this.Hospitaled) return UI.OpenUI('HospitalPanel')
    const sound = GameTools.getABTestModelData(this.ItemId)?.click_sound
    if (sound) SOUND.playClip(sound)
    this.hop()
    this.HoldingUp()
  }

  override EventDelegateCall(action: string): void {
    if (action === EventDelegateAction.BaseItemDelete) this.OnDeleteClick()
    else if (action === EventDelegateAction.BaseItemSpeedUp) this.OnSpeedCDClick()
    else if (action === EventDelegateAction.BaseItemCancle) this.OnCancelBuildClick()
    else if (action === EventDelegateAction.HospitalClick) this.ArmyItemClick()
  }

  OnDeleteClick(): void {
    SOUND.playClip(SoundPath.Button_CommonYes)
    this.map?.DeleteArmy(this)
  }

  // ── dragging ──

  override HoldingUp(): void {
    if (!hasReached(GuideState.ProductArmy)) return
    service('tutorial').setAutoOpen(false)
    super.HoldingUp()
    this.showTrainingButtons()
  }

  override HoldingDown(): void {
    const wasHeld = this.Holding
    super.HoldingDown()
    if (!wasHeld) return
    service('tutorial').setAutoOpen(true)
    this.showTrainingButtons()
  }

  override LongHoldingUp(): void {
    const isBusy = this.ArmyData !== null && (this.isMarching || !this.Normal)
    if (!service('tutorial').IsInGuide && !isBusy) super.LongHoldingUp()
  }

  // ── merging ──

  setMergecost(row: RowOf<'army'>): void {
    const next =
      row.level < row.max_level
        ? TABLE.getTableByKey('army', 'type', row.type, 'level', row.level + 1)?.[0]
        : undefined
    setNextLevel(this, row, next, ({ id }) => GameTools.getABTestResFullPath(id))
  }

  /** Only a unit hides its figure behind the preview; a building keeps its own. */
  override dragMergeIntersect(isEnter: boolean): void {
    super.dragMergeIntersect(isEnter)
    this.NodeActive(this.ItemNode, !isEnter)
  }

  override isMaxLevel(): boolean {
    return this.ItemData !== null && this.ItemData.level >= this.ItemData.max_level
  }

  override isLogicCanMerge(): boolean {
    return !this.ArmyData || this.ArmyData.CanBattle
  }

  override enoughMergeCost(): boolean {
    return true
  }

  override mergeLevelLimit(): number {
    return missingLevel(this)
  }

  override isInServer(): boolean {
    return this.ArmyData !== null
  }
}

takeMethods(ArmyItem, PARTS)
