import { GameDefine } from '@/core/const'
import { type Animation, type Node, runAction, scaleTo, sequence, stopAllActions } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** On a counter: icons of its kind fly here. A panel's counter takes over from the main screen's while it is there. */
export class ResFlyTarget extends ComponentBase {
  private static targets: ResFlyTarget[] = []

  resType: GameDefine.ResourceType = GameDefine.ResourceType.Coin
  /** Pops when an icon lands. */
  scaleNode: Node | null = null
  /** Plays then, too. */
  effAnimation: Animation | null = null

  /** The latest that can be seen. */
  static of(kind: number): ResFlyTarget | undefined {
    return ResFlyTarget.targets.findLast(
      ({ resType, node }) => resType === kind && node?.isValid && node.activeInHierarchy,
    )
  }

  override cpnLoad(): void {
    ResFlyTarget.targets.push(this)
  }

  override cpnDestroy(): void {
    ResFlyTarget.targets = ResFlyTarget.targets.filter(target => target !== this)
  }

  land(): void {
    const { scaleNode } = this
    if (scaleNode) {
      stopAllActions(scaleNode)
      runAction(scaleNode, sequence(scaleTo(0.04, 1.2), scaleTo(0.08, 0.9), scaleTo(0.04, 1)))
    }
    this.onShowEffect()
  }

  onShowEffect(): void {
    this.effAnimation?.play('A_bingying_shanguang02')
  }
}
