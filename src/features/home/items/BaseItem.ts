import { EventId, GameConst, GameDefine } from '@/core/const'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Node, Point } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { type Hears, hear, hearing, hearNoMore } from '@/framework/events'
import { type AllOf, takeFields, takeMethods } from '@/framework/tool'
import type { HomeMap } from '../map/HomeMap'
import { ItemFigure } from './ItemFigure'
import type { ItemGrid } from './ItemGrid'
import { ItemGround } from './ItemGround'
import { ItemHints } from './ItemHints'
import { ItemHolding } from './ItemHolding'
import { ItemMergeShow } from './ItemMergeShow'
import { ItemMerging } from './ItemMerging'
import { ItemNodes } from './ItemNodes'
import { ItemPress } from './ItemPress'
import { isLockedLand } from './places'

const { HOLDING_ZINDEX_OFFSET } = GameConst
const { Obstacle } = GameDefine.MapPointType

const PARTS = [
  ItemNodes,
  ItemFigure,
  ItemGround,
  ItemHolding,
  ItemPress,
  ItemHints,
  ItemMerging,
  ItemMergeShow,
] as const
const NOWHERE = -1
/** Things in a locked area lie below its cover. */
const LOCKED_DEPTH = 100

export interface BaseItem extends AllOf<typeof PARTS> {}

/**
 * What stands on the home grid: a building, a unit or an obstacle. It shows itself and knows its place; the map decides
 * about moves and merges, and asks the server. Cells are position ids, and an item's own is the top one of those that it
 * covers.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor takes over the fields of all parts
export class BaseItem extends ComponentBase {
  static readonly hears: Hears = hearing<BaseItem>({
    [EventId.BaseItemHoldDown]: 'HoldingDown',
    [EventId.Area_Update]: 'AreaUpdate',
    [EventId.StopMergeAni]: 'stopWillMerge',
    [EventId.BaseItemSameGroundShow]: 'BaseItemSameGroundShow',
    [EventId.BaseItemSameGroundHide]: 'BaseItemSameGroundHide',
  })

  /** Holds the figure, in the middle of the cells. */
  ItemNode!: Node
  map: HomeMap | null = null
  /** Set while the map finds the item by its cells. */
  grid: ItemGrid | null = null
  /** Items that came earlier are found first. */
  order = 0

  /** The server's id; empty until the server knows the item. */
  ID = ''
  /** Its row of the table of its kind. */
  ItemId = -1
  ItemType?: GameDefine.BaseItemType
  /** A building's family, or a unit's type. */
  GroupId = -1
  /** Its kind, for the question what may stand with what; -1 for most buildings. */
  ItemMPType: number = -1
  /** The kind of ground that all its cells need. */
  PointType = 0
  /** It is a floor tile. */
  IsGround = false
  Width = 1
  Height = 1
  _ItemName = ''
  _ItemLevel = ''
  /** Where the worker stands, by the way he faces; see `workerStands` of the tables. */
  WorkerOffset = ''
  /** It has just been built or put down: its sound and effect play when its figure is there. */
  IsPlayClickAni = false

  private _Pos = NOWHERE
  private _OriginalPos = NOWHERE
  private _RealPos = NOWHERE

  constructor() {
    super()
    takeFields(this, PARTS)
  }

  override cpnEnable(): void {
    hear(this, this.hears)
  }

  override cpnDisable(): void {
    hearNoMore(this, this.hears)
  }

  private get hears(): Hears {
    return (this.constructor as typeof BaseItem).hears
  }

  /** What a button of the item asks for: an `EventDelegateAction`. */
  EventDelegateCall(_action: string): void {}

  // ── cells ──

  /** Where it stands; while it is dragged, the cell under the finger. */
  get Pos(): number {
    return this._Pos
  }

  set Pos(pos: number) {
    this._Pos = pos
    this.grid?.update(this)
  }

  /** Where it returns to. */
  get OriginalPos(): number {
    return this._OriginalPos
  }

  set OriginalPos(pos: number) {
    this._OriginalPos = pos
    this.grid?.update(this)
  }

  /** Where the server has it. One that the server doesn't know keeps the place of the first call. */
  get RealPos(): number {
    if (this._RealPos === NOWHERE) this._RealPos = this._Pos
    return this._RealPos
  }

  set RealPos(pos: number) {
    this._RealPos = pos
    this.grid?.update(this)
  }

  /** The cells that it would cover with its top cell there. */
  cellsAt(pos: number): number[] {
    const { x, y } = GameTools.getMapPosByPosId(pos)
    return GameTools.getMapPosList(x, y, this.Width, this.Height)
  }

  CheckItemInPoint(pos: number): boolean {
    return this.cellsAt(this.Pos).includes(pos)
  }

  CheckItemInRealPos(pos: number): boolean {
    return this.cellsAt(this.RealPos).includes(pos)
  }

  CheckObstacleInPoint(pos: number): boolean {
    return this.CheckItemInPoint(pos)
  }

  /**
   * Takes the item to a cell; its node stays, for the caller to move. False when it was there already, unless it is an
   * obstacle. While it is dragged, this also looks what it may do there.
   */
  UpdatePos(x: number, y: number, isDrag = false): boolean {
    const pos = GameTools.getPosIdByMapPos(x, y)
    if (pos === this.Pos && this.ItemMPType !== Obstacle) return false
    this.Pos = pos
    if (this.OriginalPos === NOWHERE) this.OriginalPos = pos
    this.UpdateZindex(x, y)
    this.resetDragMergeData()
    if (isDrag) this.lookAround()
    return true
  }

  // ── depth ──

  /** What stands further down the screen is drawn over what stands further up, and a held item over all. */
  UpdateZindex(x: number, y: number): void {
    this.node.zIndex = this.depthAt(x, y) + (this.Holding ? HOLDING_ZINDEX_OFFSET : 0)
  }

  private depthAt(x: number, y: number): number {
    if (this.IsGround) return 0
    const isLocked = this.ItemMPType === Obstacle && isLockedLand(GameTools.getPosIdByMapPos(x, y))
    return GameTools.getBaseItemZIndexByMapPos({ x, y }) - (isLocked ? LOCKED_DEPTH : 0)
  }

  /** An area was unlocked: what stood below its cover comes up. */
  AreaUpdate(): void {
    if (this.ItemMPType !== Obstacle) return
    const { x, y } = GameTools.getMapPosByPosId(this.Pos)
    this.UpdatePos(x, y)
  }

  // ── what the kinds of items answer in their own ways ──

  isMaxLevel(): boolean {
    return true
  }

  /** Nothing keeps it from merging right now. */
  isLogicCanMerge(): boolean {
    return true
  }

  enoughMergeCost(): boolean {
    return false
  }

  /** The player's level that the next merge needs, or 0. */
  mergeLevelLimit(): number {
    return 0
  }

  enoughBuildingAndMergeCost(): boolean {
    return false
  }

  isArmyBuildingAndProducting(): boolean {
    return false
  }

  setMergeCostShow(_isShow: boolean, _isBuildingAndMerge: boolean): void {}

  /** Goes to where the record has it. */
  resetPos(): void {}

  /** The server has a record of it. */
  isInServer(): boolean {
    return false
  }
}

takeMethods(BaseItem, PARTS)

export type ItemRow = RowOf<'building'> | RowOf<'army'>
export type { Point }
