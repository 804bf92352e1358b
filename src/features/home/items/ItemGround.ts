import { EventId, GameConst, GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { instantiate, type Node, type Point, Sprite } from '@/engine'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { HomePropertyItem } from '../widgets/HomePropertyItem'
import type { BaseItem } from './BaseItem'

declare module '@/framework/events' {
  interface EventValues {
    BaseItemSameGroundShow: [itemId: number]
    [EventId.BaseItemSameGroundHide]: [itemId: number]
  }
}

const { Army, Board, Decorations } = GameDefine.MapPointType
const FREE = -1
const NO_NEED = -1
/** Pictures of the green mark by the item's height in cells. */
const GREEN = ['item_g_2', 'item_g_2', 'item_g_1', 'item_g_3']

/** May the item be put down here? A green or red mark on the ground tells the player. */
export class ItemGround {
  /** True when nothing blocks the item's cells. */
  BoxEnable = true
  /** The kind of ground that the item needs and doesn't have here, or -1. */
  ItemNeedType = NO_NEED
  /** Whether the item may look for a merge partner. */
  MergeEnable = true
  /** True while the item is over an equal one, whose id is `MergeTargetID`. */
  DragCanMerge = false
  MergeTargetID = ''
  /** True once the held item has started to move and its ground marks show. */
  GroundShow = false
  RedNode: Node | null = null
  GreenNode: Node | null = null

  get PutEnable(): boolean {
    return this.BoxEnable && this.ItemNeedType === NO_NEED
  }

  resetDragMergeData(): void {
    this.DragCanMerge = false
    this.MergeTargetID = ''
  }

  /** Rechecks placement and merging when the dragged item enters another cell. It shows itself until it finds a partner. */
  lookAround(this: BaseItem): void {
    findService('itemMerge')?.mergeIntersectExit(this)
    this.checkItemPutEnable()
    this.markGround()
  }

  private markGround(this: BaseItem) {
    const isFit = this.PutEnable || this.DragCanMerge
    const isBlocked = !isFit && this.GroundShow
    if (isBlocked) this.addRedCells()
    this.NodeActive(this.RedNode, isBlocked)
    this.onShowCoincideAni(isBlocked)
    this.NodeActive(this.GreenNode, isFit && this.GroundShow)
  }

  checkItemPutEnable(this: BaseItem): void {
    const cells = this.cellsToTest()
    // The first cell that doesn't suit the item decides.
    const bad = cells.find(cell => !this.fitsOn(cell))
    this.BoxEnable = bad === undefined || !this.isBlocked(bad)
    this.ItemNeedType = bad === undefined || !this.BoxEnable ? NO_NEED : this.PointType
    this.lookForMerge(cells)
  }

  /** The cells to check. A held item's previous cells are skipped, including those the server still records. */
  private cellsToTest(this: BaseItem): number[] {
    const cells = this.cellsAt(this.Pos)
    if (!this.Holding) return cells
    const own = [...this.cellsAt(this.OriginalPos), ...this.cellsAt(this.RealPos)]
    return cells.filter(cell => !own.includes(cell))
  }

  fitsOn(this: BaseItem, cell: number): boolean {
    return !this.isBlocked(cell) && this.isRightGround(cell)
  }

  private isBlocked(this: BaseItem, cell: number): boolean {
    const legal = (sharedWith: number) => GameTools.checkPointLegal(cell, sharedWith)
    if (this.ItemMPType === Board) return !legal(Decorations) && !legal(Army)
    return !legal(this.ItemMPType === Army || this.ItemMPType === Decorations ? Board : FREE)
  }

  private isRightGround(this: BaseItem, cell: number): boolean {
    return GameTools.checkPointTypeLegal(cell, this.PointType)
  }

  private lookForMerge(this: BaseItem, cells: readonly number[]) {
    const mayMerge = this.isLogicCanMerge() && !this.IsGround
    const isUnfit = this.Holding ? !this.PutEnable : !this.BoxEnable
    if (mayMerge && !this.isMaxLevel() && isUnfit && this.MergeEnable)
      findService('itemMerge')?.checkItemMerge(this, cells)
    else if (mayMerge && this.Holding) findService('itemMerge')?.checkItemCanMerge(this)
    else this.hideCanMergeAni()
  }

  // ── marks ──

  /** Called when a held item starts to move: lifts it and highlights the items equal to it. */
  ShowGround(this: BaseItem): void {
    if (this.GroundShow) return
    this.GroundShow = true
    this.restFigure()
    this.placeMarks()
    if (this.ID) EVENT.emit(EventId.BaseItemSameGroundShow, this.ItemId)
  }

  /** Makes the marks, hidden. */
  AddGround(this: BaseItem): void {
    if (this.RedNode) return
    const ground = this.NodeByKey('ItemGround')
    this.RedNode = ground?.find('Red') ?? null
    this.GreenNode = ground?.find('Green') ?? null
    if (!this.RedNode || !this.GreenNode) return
    this.updateGreenTileSpr()
    this.GreenNode.position = this._modelOriganPos
    this.RedNode.active = this.GreenNode.active = false
  }

  /** Creates the red cells lazily, since only dragged items need them. */
  private addRedCells(this: BaseItem) {
    const red = HomePropertyItem.NodeByKey('GroundRedItem')
    if (!red || !this.RedNode || this.RedNode.childCount > 0) return
    for (const cell of GameTools.getMapVecPosList(0, 0, this.Width, this.Height))
      this.AddOneGround(cell, red, this.RedNode)
    if (this.Width === 1 && this.Height === 1) this.RedNode.scale = 1.15
  }

  /** A red cell, so many steps to the right and down from the top one. */
  AddOneGround({ x, y }: Point, template: Node, parent: Node): void {
    const mark = instantiate(template)
    mark.active = true
    mark.setPosition((x * GameConst.BW) / 2, (-y * GameConst.BH) / 2)
    parent.addChild(mark)
  }

  updateGreenTileSpr(this: BaseItem): void {
    if (!this.GreenNode) return
    const name = GREEN[this.Height] ?? GREEN[0]!
    GameTools.setSpriteFrameFromAtlas('texture/building_new', name, this.GreenNode.getComponent(Sprite))
    this.GreenNode.scale = 1.1
  }

  BaseItemSameGroundShow(this: BaseItem, itemId: number): void {
    if (itemId !== this.ItemId || !this.isLogicCanMerge()) return
    this.AddGround()
    this.NodeActive(this.GreenNode, true)
  }

  BaseItemSameGroundHide(this: BaseItem, itemId: number): void {
    if (itemId !== this.ItemId) return
    this.AddGround()
    this.NodeActive(this.GreenNode, false)
  }
}
