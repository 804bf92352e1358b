import { GameConst } from '@/core/const'
import { GameTools } from '@/core/tools'
import {
  type Action,
  Animation,
  backOut,
  moveTo,
  Node,
  type Point,
  parallel,
  picture,
  point,
  rotateTo,
  runAction,
  Sprite,
  scaleTo,
  stopAction,
  stopAllActions,
} from '@/engine'
import type { BaseItem } from './BaseItem'

/** The look of a lifted item. */
const LIFTED = { scale: 1.12, angle: 5, up: 26, seconds: 0.1 }
const SHADOW = { size: 1.5, opacity: 200, depth: -1 }

/** Selecting, lifting and dropping an item, with its arrows and name label. */
export class ItemHolding {
  /** True while the item is selected, which lasts until the player touches something else. */
  Holding = false
  /** Whether the item can be picked up; false while it moves on its own. */
  SelectEnable = true
  /** True while the item takes part in a merge. */
  merging = false
  private arrows: Node | null = null
  private handShadow: Node | null = null
  private lifting: Action | null = null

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
    this.placeMarks()
    if (!this.GroundShow) return
    this.GroundShow = false
    this.putDown()
    if (!this.merging) this.ItemPutDownEffect()
  }

  /** Hook for a touch on an item that is already selected. */
  HoldingClick(): void {}
  showSpeedCDBtn(): void {}

  private updateDepth(this: BaseItem) {
    const { x, y } = GameTools.getMapPosByPosId(this.Pos)
    this.UpdateZindex(x, y)
  }

  // ── off the ground ──

  /** The figure's resting position on its node, raised while the item is lifted. */
  restPoint(this: BaseItem): Point {
    const { x, y } = this._modelOriganPos
    return point(x, y + (this.GroundShow ? LIFTED.up : 0))
  }

  lift(this: BaseItem): void {
    this.handShadow ??= this.addHandShadow()
    this.handShadow.active = true
    this.turnFigure(LIFTED.scale, LIFTED.angle)
  }

  private putDown(this: BaseItem) {
    this.NodeActive(this.handShadow, false)
    this.turnFigure(1, 0)
  }

  private turnFigure(this: BaseItem, scale: number, angle: number) {
    const { ModelNode: figure, lifting } = this
    if (!figure) return
    if (lifting) stopAction(figure, lifting)
    const { seconds } = LIFTED
    const turn = parallel(
      moveTo(seconds, this.restPoint()),
      scaleTo(seconds, scale),
      rotateTo(seconds, angle),
    )
    this.lifting = runAction(figure, turn.easing(backOut))
  }

  /** Creates the shadow that a lifted item casts on whatever is below it. */
  private addHandShadow(this: BaseItem): Node {
    const shadow = new Node('handShadow')
    shadow.addComponent(Sprite).spriteFrame = picture('effect/shadow')
    Object.assign(shadow, { position: this._modelOriganPos, zIndex: SHADOW.depth, opacity: SHADOW.opacity })
    shadow.setScale(SHADOW.size * this.Width, SHADOW.size * this.Height)
    this.node.addChild(shadow)
    return shadow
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

  /** Hides the arrows and the name label without a fade. */
  hideSigns(this: BaseItem): void {
    this.NodeActive(this.arrows, false)
    this.NodeActive(this.ItemNameNode, false)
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
