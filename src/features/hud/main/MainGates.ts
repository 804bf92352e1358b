import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import type { Node } from '@/engine'
import { GuideData } from '@/features/guide'
import { isAt, isOpen, MainUiUnlockLv } from '@/ui/slots'
import type { MainSlots } from '../slots/MainSlots'
import type { MainUI } from './MainUI'

/** Which areas of the main screen show: by scene, level and the tutorial. Each entry in them has its own gate. */
export class MainGates {
  slots!: MainSlots
  rightIconsNode!: Node
  leftIconsNode!: Node
  rightBottomIconsNode!: Node
  Top!: Node
  QuestNode!: Node

  ShowBtnSign(): void {
    const { slots } = this
    this.Top.active = true
    slots.right.active = isOpen({ level: MainUiUnlockLv.rightIconsNode })
    slots.offers.active = isOpen({ level: MainUiUnlockLv.rightIconsNode2 })
    this.leftIconsNode.active = isOpen({ scene: SceneName.HOME, level: MainUiUnlockLv.leftIconsNode })
    slots.refresh()
  }

  /** With many offers and events on a short screen, the right column shrinks rather than reach the one below it. */
  keepColumnsApart(this: MainUI): void {
    const { rightIconsNode: upper, rightBottomIconsNode: lower, slots } = this
    const usual = upper.scale
    const fit = () => {
      const room = upper.y - lower.y - slots.lowerRight.height * lower.scale
      if (room > 0) upper.scale = Math.min(usual, room / upper.height)
    }
    for (const column of [upper, slots.lowerRight]) column.on('size-changed', fit, this)
    // The columns follow a new screen size only after their parent has.
    lower.parent!.on('size-changed', () => this.cpnSetTimeout(fit, 0), this)
  }

  checkShowAllNodeByGuide(this: MainUI): void {
    const guide = GuideData.getInst()
    if (guide.GuideStep === GameDefine.GuideState.None) return
    this.Top.active = !guide.IsInGuide
    this.slots.refresh()
    // Building and clearing on the island take energy as well as what the world offers.
    this.powerNode.active = this.ProgressEnergy.node.active = isAt(SceneName.HOME) || isAt(SceneName.WORLD)
  }
}
