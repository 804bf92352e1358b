import { EventId, GameConst, GameDefine } from '@/core/const'
import type { RowOf } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Node, Point } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT, type Hears, hearing } from '@/framework/events'
import { serviceInUse } from '@/framework/service'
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
 * Base of everything on the home grid: buildings, units and obstacles. An item draws itself and knows its position; the
 * map decides on moves and merges and calls the server. Cells are position ids, and an item's position is the top cell
 * that it covers.
 */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor takes over the fields of all parts
export class BaseItem extends ComponentBase {
  static override readonly hears: Hears = hearing<BaseItem>({
    [EventId.BaseItemHoldDown]: 'HoldingDown',
    [EventId.Area_Update]: 'AreaUpdate',
    [EventId.StopMergeAni]: 'stopWillMerge',
    [EventId.BaseItemSameGroundShow]: 'BaseItemSameGroundShow',
    [EventId.BaseItemSameGroundHide]: 'BaseItemSameGroundHide',
  })

  /** Holds the figure, in the middle of the cells. */
  ItemNode!: Node
  map: HomeMap | null = null
  /** The grid that indexes this item; null while it is not indexed. */
  grid: ItemGrid | null = null
  /** Creation order: lookups return earlier items first. */
  order = 0

  /** The server's id; empty until the server knows the item. */
  ID = ''
  /** Row id in the table of the item's kind. */
  ItemId = -1
  ItemType?: GameDefine.BaseItemType
  /** A building's family, or a unit's type. */
  GroupId = -1
  /** The `MapPointType` that decides which items may share a cell; -1 for most buildings. */
  ItemMPType: number = -1
  /** The kind of ground that all its cells need. */
  PointType = 0
  /** True for a floor tile. */
  IsGround = false
  Width = 1
  Height = 1
  _ItemName = ''
  _ItemLevel = ''
  /** Where the worker stands, by facing direction; see `workerStands` of the tables. */
  WorkerOffset = ''
  /** Set after building or placing: the sound and effect play once the figure has loaded. */
  IsPlayClickAni = false

  private _Pos = NOWHERE
  private _OriginalPos = NOWHERE
  private _RealPos = NOWHERE

  constructor() {
    super()
    takeFields(this, PARTS)
  }

  /** Handles a tap on one of the item's buttons; the argument is an `EventDelegateAction`. */
  EventDelegateCall(_action: string): void {}

  /** Plays the tap animation. */
  hop(): void {
    GameTools.PlayClickAni(this.ItemNode.children[0])
  }

  override cpnDisable(): void {
    super.cpnDisable()
    serviceInUse('itemMerge')?.forget(this)
    // It may be taken away in the middle of a drag.
    if (this.GroundShow && this.ID) EVENT.emit(EventId.BaseItemSameGroundHide, this.ItemId)
  }

  // ── cells ──

  /** The current cell; during a drag, the cell under the finger. */
  get Pos(): number {
    return this._Pos
  }

  set Pos(pos: number) {
    this._Pos = pos
    this.grid?.update(this)
  }

  /** The cell that the item returns to if a drag is abandoned. */
  get OriginalPos(): number {
    return this._OriginalPos
  }

  set OriginalPos(pos: number) {
    this._OriginalPos = pos
    this.grid?.update(this)
  }

  /** The position known to the server. An item without a server record keeps the position of the first read. */
  get RealPos(): number {
    if (this._RealPos === NOWHERE) this._RealPos = this._Pos
    return this._RealPos
  }

  set RealPos(pos: number) {
    this._RealPos = pos
    this.grid?.update(this)
  }

  /** The cells that the item would cover with its top cell at `pos`. */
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
   * Sets the item's cell; the caller moves the node. Returns false if the cell is unchanged, except for obstacles.
   * During a drag this also checks whether the item can be dropped or merged there.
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

  /** Recomputes an obstacle's depth after an unlock, since the area's cover no longer lies over it. */
  AreaUpdate(): void {
    if (this.ItemMPType !== Obstacle) return
    const { x, y } = GameTools.getMapPosByPosId(this.Pos)
    this.UpdatePos(x, y)
  }

  // ── overridden by subclasses ──

  isMaxLevel(): boolean {
    return true
  }

  /** Whether the item's current state allows a merge. */
  isLogicCanMerge(): boolean {
    return true
  }

  /** Whether two of these make more than the one that they become. */
  earnsLessMerged(): boolean {
    return false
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

  /** Moves the item to the position in its record. */
  resetPos(): void {}

  /** Whether the server has a record of the item. */
  isInServer(): boolean {
    return false
  }
}

takeMethods(BaseItem, PARTS)

export type ItemRow = RowOf<'building'> | RowOf<'army'>
export type { Point }
