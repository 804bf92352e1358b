import { SceneName } from '@/boot/scenes'
import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { type Node, screen } from '@/engine'
import { service } from '@/framework/service'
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

  /**
   * Fits the right columns to the screen, whose shape may change: they are smaller on tablets. With many offers and events
   * on a short screen, the upper right one shrinks further rather than reach the one below it.
   */
  fitColumns(this: MainUI): void {
    const { rightIconsNode: upper, rightBottomIconsNode: lower, slots } = this
    const arrange = () => {
      const usual = GameTools.tabletScale()
      this.scaleAtEdge(lower, usual)
      const room = upper.y - lower.y - slots.lowerRight.height * usual
      this.scaleAtEdge(upper, room > 0 ? Math.min(usual, room / upper.height) : usual)
    }
    for (const column of [upper, slots.lowerRight]) column.on('size-changed', arrange, this)
    // The columns follow a new screen size only after their parent has.
    lower.parent!.on('size-changed', () => this.cpnSetTimeout(arrange, 0), this)
    screen.on('resize', this.keepOffNotch, this)
    arrange()
  }

  keepOffNotch(this: MainUI): void {
    this.questY = null
    GameTools.AutoFixPanelForIphoneX(this.node)
  }

  settingChangeCallBack(): void {
    this.slots.followSettings()
  }

  checkShowAllNodeByGuide(this: MainUI): void {
    const tutorial = service('tutorial')
    if (tutorial.GuideStep === GameDefine.GuideState.None) return
    this.Top.active = !tutorial.IsInGuide
    this.slots.refresh(tutorial.IsInGuide)
    this.powerNode.active = isAt(SceneName.HOME) || isAt(SceneName.WORLD)
    this.ProgressEnergy.node.active = isAt(SceneName.WORLD)
  }
}
