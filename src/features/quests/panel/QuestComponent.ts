/*
 * Switches between the main and the daily quests and keeps the daily tab shut below its level.
 * Every choice of tab ends in setCellShow, which remembers it and checks its toggle. The bodies
 * appear only once onScaleShowFinished has set isReady, and disabling the panel resets that for
 * the next opening.
 */
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { Node, Toggle } from '@/engine'
import { tip } from '@/ui'
import { BaseUI } from '@/ui/base'
import { QuestController } from '../QuestController'

const [MAIN, DAILY] = [0, 1]
const TIP_AFTER = 0.2

const dailyLevel = () => QuestController.Instance.getDailyQuestLimitLevel()

/** The quest panel: one tab for the main quests, one for those of the day. */
export class QuestComponent extends BaseUI {
  /**
   * Static, so it outlives a closed panel.
   */
  static SHOW_TAB = MAIN

  mainQuestToggle!: Toggle
  dailyQuestToggle!: Toggle
  mainNode!: Node
  dailyNode!: Node

  /** The tabs' bodies wait until the panel has grown. */
  private isReady = false

  override cpnEnable(): void {
    super.cpnEnable()
    this.cpnScheduleOnce(this, () => GameTools.showMiniProTip(this.node), TIP_AFTER)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.isReady = false
  }

  override onScaleShowFinished(): void {
    this.isReady = true
    // Shows the tab that was chosen while the panel was still growing.
    this.setCellShow(QuestComponent.SHOW_TAB)
  }

  /** The back key leaves this panel open. */
  override onKeyDown(): void {}

  override onShow(para: [options?: { showTab: number }]): void {
    super.onShow(para)
    const asked = para[0]?.showTab ?? MAIN
    // No options means the main tab; the remembered tab is used only for a number other than 0 or
    // 1.
    const tab = asked === MAIN || asked === DAILY ? asked : QuestComponent.SHOW_TAB
    this.setCellShow(DATA.UserData.Level < dailyLevel() ? MAIN : tab)
  }

  mainQuestToggleEvent(): void {
    this.setCellShow(MAIN)
  }

  dailyQuestToggleEvent(): void {
    const isOpen = DATA.UserData.Level >= dailyLevel()
    if (!isOpen) tip('100090', dailyLevel())
    // A refused tap goes through setCellShow too, which checks the main toggle again.
    this.setCellShow(isOpen ? DAILY : MAIN)
  }

  private setCellShow(tab: number) {
    QuestComponent.SHOW_TAB = tab
    const toggle = tab === MAIN ? this.mainQuestToggle : this.dailyQuestToggle
    toggle.isChecked = true
    this.mainNode.active = this.isReady && tab === MAIN
    this.dailyNode.active = this.isReady && tab === DAILY
  }
}
