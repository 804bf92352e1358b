import { GameDefine } from '@/core/const'
import { type Animation, type Node, runAction, scaleTo, sequence, stopAllActions } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** Marks a counter as the goal for icons of its kind. An open panel's counter overrides the main screen's. */
export class ResFlyTarget extends ComponentBase {
  private static targets: ResFlyTarget[] = []

  resType: GameDefine.ResourceType = GameDefine.ResourceType.Coin
  /** Pops when an icon lands. */
  scaleNode: Node | null = null
  /** Played when an icon lands. */
  effAnimation: Animation | null = null

  /** The most recently registered visible target for the kind. */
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
      runAction(scaleNode, sequence(scaleTo(0.04, 1.2), scaleTo(0.08, 0.8), scaleTo(0.04, 1)))
    }
    this.onShowEffect()
  }

  onShowEffect(): void {
    this.effAnimation?.play('A_bingying_shanguang02')
  }
}
