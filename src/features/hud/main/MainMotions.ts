import { DATA } from '@/data'
import {
  backIn,
  backOut,
  delay,
  fadeIn,
  fadeOut,
  moveBy,
  moveTo,
  type Node,
  point,
  repeatForever,
  runAction,
  sequence,
  stopAllActions,
} from '@/engine'
import type { MainUI } from './MainUI'

const WAY = 250
const SECONDS = 0.3
const RAISED = 120
/** Pixels from the middle of the canvas to its side. */
const EDGE = 320
/** Pixels from the canvas's side to the origins of the right columns at full size. */
const INSET = { upper: 54, lower: 67 }

/** The main screen's animations: sliding aside for other UI, and the attack warning. */
export class MainMotions {
  /** Shown while the player is under attack. */
  UIAlert!: Node
  /** The height at which the quest rests on this screen; it is known from its first rise on. */
  protected questY: number | null = null

  playHideIcons(this: MainUI): void {
    for (const { node, x, side } of this.columns()) {
      stopAllActions(node)
      node.x = x
      runAction(node, moveBy(SECONDS, point(side * WAY, 0)).easing(backIn))
    }
  }

  playShowIcons(this: MainUI): void {
    for (const { node, x, side } of this.columns()) {
      stopAllActions(node)
      node.x = x + side * WAY
      runAction(node, moveBy(SECONDS, point(-side * WAY, 0)).easing(backOut))
    }
  }

  /** Scales a right column and keeps its distance from the screen's edge in proportion, also while it is away. */
  scaleAtEdge(this: MainUI, column: Node, scale: number): void {
    const inset = column === this.rightIconsNode ? INSET.upper : INSET.lower
    column.x += inset * (column.scale - scale)
    column.scale = scale
  }

  /** Where the columns stand, and to which side they leave. */
  private columns(this: MainUI) {
    const { leftIconsNode, rightIconsNode, rightBottomIconsNode } = this
    return [
      { node: leftIconsNode, x: -EDGE + 1, side: -1 },
      { node: rightIconsNode, x: EDGE - INSET.upper * rightIconsNode.scale, side: 1 },
      { node: rightBottomIconsNode, x: EDGE - INSET.lower * rightBottomIconsNode.scale, side: 1 },
    ]
  }

  /** The quest makes room for the build bar. */
  questUpDown(this: MainUI, isUp: boolean): void {
    const { QuestNode } = this
    this.questY ??= QuestNode.y
    const to = point(QuestNode.x, this.questY + (isUp ? RAISED : 0))
    runAction(QuestNode, sequence(delay(0.1), moveTo(0.1, to)))
  }

  /** By the attacks that the store knows. */
  showAlert(): void {
    if (DATA.UserData.AttackArmies.length > 0) this.startAlert()
    else this.stopAlert()
  }

  startAlert(): void {
    stopAllActions(this.UIAlert)
    this.UIAlert.active = true
    this.UIAlert.opacity = 255
    runAction(this.UIAlert, repeatForever(sequence(fadeOut(1), fadeIn(1))))
  }

  stopAlert(): void {
    stopAllActions(this.UIAlert)
    this.UIAlert.active = false
  }
}
