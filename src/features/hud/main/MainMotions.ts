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

/** The main screen's animations: sliding aside for other UI, and the attack warning. */
export class MainMotions {
  /** Shown while the player is under attack. */
  UIAlert!: Node
  private _quest_node_base_pos = point()

  keepQuestPlace(this: MainUI): void {
    this._quest_node_base_pos = this.QuestNode.position
  }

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

  /** Where the columns stand, and to which side they leave. */
  private columns(this: MainUI) {
    return [
      { node: this.leftIconsNode, x: -319, side: -1 },
      { node: this.rightIconsNode, x: 266, side: 1 },
      { node: this.rightBottomIconsNode, x: 253, side: 1 },
    ]
  }

  /** The quest makes room for the build bar. */
  questUpDown(this: MainUI, isUp: boolean): void {
    const { QuestNode, _quest_node_base_pos: base } = this
    const to = point(QuestNode.x, base.y + (isUp ? RAISED : 0))
    runAction(QuestNode, sequence(delay(0.1), moveTo(0.1, to)))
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
