import {
  Button,
  backOut,
  bezierTo,
  type Node,
  point,
  runAction,
  scaleTo,
  screen,
  sequence,
  stopAllActions,
  TouchEvent,
  toLocal,
  toWorld,
  worldToScreen,
} from '@/engine'
import { ComponentBase } from '@/framework/component'

const TOUCHES = ['touch-start', 'touch-end', 'touch-cancel'] as const
const CLICK_AREA = 100
/** The arrow's curve bends by this much. */
const BEND = 50

/** What `TaskGuide` draws: the finger with its arrow and ring, and the mask of a forced step. */
export class FingerView extends ComponentBase {
  BaseNode!: Node
  Hand!: Node
  /** The hand for a button that needs many taps. */
  Hand2!: Node
  /** Stands at the finger's tip, and holds the arrow, the ring and the click area. */
  tip!: Node
  arrowNode!: Node
  circelNode!: Node
  handClick!: Node
  mask!: Node

  private target: Node | null = null

  override cpnEnable(): void {
    for (const type of TOUCHES) this.cpnNodeOn(this.handClick, type, this.onHandClick, this)
  }

  override cpnDisable(): void {
    for (const type of TOUCHES) this.cpnNodeOff(type, this.onHandClick, this)
  }

  /** Prepares one of the hands, or only the arrow with its ring, for a new target; `follow` shows it. */
  begin(target: Node, { hand, clickWidth = CLICK_AREA }: { hand: Node | null; clickWidth?: number }): void {
    this.target = target
    for (const one of [this.Hand, this.Hand2]) one.active = one === hand
    this.handClick.setSize(clickWidth, CLICK_AREA)
    stopAllActions(this.arrowNode)
    this.arrowNode.active = this.circelNode.active = false
  }

  follow(raise: number): void {
    const { target, BaseNode } = this
    if (!target) return
    const middle = point((0.5 - target.anchorX) * target.width, (0.5 - target.anchorY) * target.height)
    const { x, y } = toLocal(BaseNode, worldToScreen(target, toWorld(target, middle)))
    for (const node of [this.Hand, this.Hand2, this.tip]) node.setPosition(x, y + raise)
    BaseNode.active = true
  }

  /** Lets touches reach nothing but the target. */
  block(isBlocked: boolean): void {
    this.mask.active = this.handClick.active = isBlocked
  }

  /** Hides the finger for good. A target that it kept would keep the whole scene of the target in memory. */
  letGo(): void {
    this.target = null
    this.hide()
  }

  hide(): void {
    this.BaseNode.active = false
  }

  /** The arrow flies from the middle of the screen to the finger, where it leaves a ring. */
  showArrowAni(): void {
    const { arrowNode, circelNode } = this
    const from = toLocal(this.tip, point(screen.visible.width / 2, screen.visible.height / 2))
    Object.assign(arrowNode, { active: true, position: from, angle: 0, scale: 0.1 })
    const land = this.cpnCallFunc(() => {
      arrowNode.active = false
      circelNode.active = true
    })
    const flight = bezierTo(1, from, point(from.x + BEND, from.y + BEND), point())
    runAction(arrowNode, sequence(scaleTo(0.2, 1).easing(backOut), flight, land))
  }

  /** The mask covers the target too, so the click area hands its touches on. */
  onHandClick({ type, touch }: TouchEvent): void {
    if (!this.target?.isValid) return
    const node = this.target.getComponentInChildren(Button)?.node ?? this.target
    const event = new TouchEvent(type, node, touch)
    for (const component of [...node.components]) component.onTouch?.(event)
    node.emit(type, event)
  }
}
