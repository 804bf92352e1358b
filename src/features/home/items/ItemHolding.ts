import { GameConst } from '@/core/const'
import { GameTools } from '@/core/tools'
import { Animation, type Node, type Point, point, stopAllActions } from '@/engine'
import type { BaseItem } from './BaseItem'

/** Pixels by which a dragged item's figure is raised. */
const LIFTED = 5

/** Selecting, lifting and dropping an item, with its arrows and name label. */
export class ItemHolding {
  /** True while the item is selected, which lasts until the player touches something else. */
  Holding = false
  /** Whether the item can be picked up; false while it moves on its own. */
  SelectEnable = true
  /** True while the item takes part in a merge. */
  merging = false
  private arrows: Node | null = null

  /** While the item is held or merging, record updates don't move it; the drag or the merge does. */
  isTaken(this: BaseItem): boolean {
    return this.merging || this.map?.HoldingItem === this
  }

  HoldingUp(this: BaseItem): void {
    if (this.Holding) return
    this.AddGround()
    this.Holding = true
    this.OriginalPos = this.Pos
    this.updateDepth()
    if (this.IsGround) this.node.zIndex = GameConst.HOLDING_ZINDEX_OFFSET - 1
    this.ShowArrowNode()
    this.UpdateItemNameNode()
    if (this.ItemNameNode) stopAllActions(this.ItemNameNode)
    this.NodeFadeIn(this.ItemNameNode)
    this.showSpeedCDBtn()
  }

  /** Deselects the item. Called on all items for every touch of the map, so it must be cheap. */
  HoldingDown(this: BaseItem): void {
    this.LongHoldingDown()
    this.stopWillMerge()
    if (!this.Holding) return
    this.Holding = false
    this.OriginalPos = this.Pos
    this.NodeActive(this.RedNode, false)
    this.onShowCoincideAni(false)
    this.updateDepth()
    this.HideArrowNode()
    this.NodeFadeOut(this.ItemNameNode)
    if (this.GroundShow) {
      this.GroundShow = false
      this.restFigure()
    }
    this.placeMarks()
    this.ItemPutDownEffect()
  }

  /** Hook for a touch on an item that is already selected. */
  HoldingClick(): void {}
  showSpeedCDBtn(): void {}

  private updateDepth(this: BaseItem) {
    const { x, y } = GameTools.getMapPosByPosId(this.Pos)
    this.UpdateZindex(x, y)
  }

  // ── off the ground ──

  /** The figure's resting position on its node, raised while the item is dragged. */
  restPoint(this: BaseItem): Point {
    const { x, y } = this._modelOriganPos
    return point(x, y + (this.GroundShow ? LIFTED : 0))
  }

  /** Plays the dust effect of a drop. */
  ItemPutDownEffect(this: BaseItem): void {
    const effect = this.NodeByKey('EffectNode')
    if (!effect) return
    effect.position = this._modelOriganPos
    effect.scale = this.Width / 2
    effect.find('anime')?.getComponent(Animation)?.play('A_yidongjianzhu')
  }

  // ── arrows ──

  ShowArrowNode(this: BaseItem): void {
    this.arrows ??= this.layArrows()
    if (!this.arrows) return
    stopAllActions(this.arrows)
    this.NodeFadeIn(this.arrows)
  }

  HideArrowNode(this: BaseItem): void {
    this.NodeFadeOut(this.arrows)
  }

  /** Places an arrow at the middle of each of the four edges. */
  private layArrows(this: BaseItem): Node | null {
    const arrows = this.NodeByKey('ArrowNode')
    if (!arrows) return null
    arrows.position = this._modelOriganPos
    const { Width, Height } = this
    const [x, y] = [GameConst.BW / 4, GameConst.BH / 4]
    const places = [
      [-x * Width, y * Width],
      [x * Height, y * Height],
      [x * Width, -y * Width],
      [-x * Height, -y * Height],
    ] as const
    for (const [i, place] of places.entries()) {
      const arrow = arrows.find(String(i + 1))
      if (!arrow) continue
      arrow.setPosition(...place)
      arrow.scale = Width === 1 && Height === 1 ? 0.5 : 1
    }
    return arrows
  }
}
