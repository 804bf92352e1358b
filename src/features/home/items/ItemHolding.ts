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

/** How an item looks while it is off the ground. */
const LIFTED = { scale: 1.12, angle: 5, up: 26, seconds: 0.1 }
const SHADOW = { size: 1.5, opacity: 200, depth: -1 }

/** The item in the player's hand: picked up with arrows and name, lifted, put down. */
export class ItemHolding {
  /** The player has picked it. It stays so after his touch, until he touches something else. */
  Holding = false
  /** It may be picked up: it doesn't travel by itself. */
  SelectEnable = true
  /** A merge has it. */
  merging = false
  private arrows: Node | null = null
  private handShadow: Node | null = null
  private lifting: Action | null = null

  /** The player's hand or a merge has it: its records don't move it, whoever has it does. */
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

  /** All items hear this whenever the player touches the map: those that he has not picked have little to do. */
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
    if (!this.GroundShow) return
    this.GroundShow = false
    this.putDown()
    if (!this.merging) this.ItemPutDownEffect()
  }

  /** The player touches the item that he has picked already. */
  HoldingClick(): void {}
  showSpeedCDBtn(): void {}

  private updateDepth(this: BaseItem) {
    const { x, y } = GameTools.getMapPosByPosId(this.Pos)
    this.UpdateZindex(x, y)
  }

  // ── off the ground ──

  /** Where the figure belongs on its node now. */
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

  /** Falls on whatever the item is held over. */
  private addHandShadow(this: BaseItem): Node {
    const shadow = new Node('handShadow')
    shadow.addComponent(Sprite).spriteFrame = picture('effect/shadow')
    Object.assign(shadow, { position: this._modelOriganPos, zIndex: SHADOW.depth, opacity: SHADOW.opacity })
    shadow.setScale(SHADOW.size * this.Width, SHADOW.size * this.Height)
    this.node.addChild(shadow)
    return shadow
  }

  /** Dust. */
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

  /** At once, for an item that goes on its way. */
  hideSigns(this: BaseItem): void {
    this.NodeActive(this.arrows, false)
    this.NodeActive(this.ItemNameNode, false)
  }

  /** On the middles of the four edges. */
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
