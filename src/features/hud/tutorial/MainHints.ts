import { EventId, GameDefine } from '@/core/const'
import { BuildingGroup } from '@/core/const/buildings'
import { TABLE } from '@/core/table'
import { Button, moveTo, type Node, point, runAction, toWorld } from '@/engine'
import { isCovered } from '@/features/tutorial'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { findService, provideInstance, service, withdrawInstance } from '@/framework/service'
import type { MainSlots } from '../slots/MainSlots'

/** The first row of the dialog that ends each tutorial. */
const VICTORY = { story: 209, classic: 10 }
/** The finger's row for the first house, and that building's group. */
const FIRST_HOUSE = { guide: 3801, group: BuildingGroup.HOUSE }
const RISE = { seconds: 0.3, locked: 0.5 }
const QUEST_HAND_SECONDS = 5

/** Leads from the end of the tutorial to the build button, and points an idle player at the current quest. */
export class MainHints extends ComponentBase {
  static override readonly hears = hearing<MainHints>({
    [EventId.GuideStepChange]: 'noticeByGuide',
    onShowTaskTips: 'onShowTaskTips',
  })

  slots!: MainSlots
  GuideHandNode!: Node
  private isRising = false

  override cpnEnable(): void {
    provideInstance('mainHints', this)
  }

  override cpnDisable(): void {
    withdrawInstance('mainHints', this)
  }

  coverQuest(isHidden: boolean): void {
    this.slots.quest.opacity = isHidden ? 0 : 255
  }

  noticeByGuide(): void {
    const tutorial = service('tutorial')
    if (tutorial.GuideStep !== GameDefine.GuideState.End) return
    this.slots.foot.active = false
    tutorial.UIGuideStep = 1
    tutorial.say(
      TABLE.getTableDataById('dialog', tutorial.playerNewGuide() ? VICTORY.story : VICTORY.classic),
    )
  }

  /** The dialog brings the foot bar back when it is tapped through; this covers every other way it can end. */
  override cpnUpdate1000MS(): void {
    if (!this.slots.foot.active && !service('tutorial').isTalking) this.playBuildBtnGuideAni()
  }

  playBuildBtnGuideAni(): void {
    const { foot } = this.slots
    foot.active = true
    if (this.isRising) return
    const rest = { ...foot.position }
    this.lockButtons(true)
    // A new player has no daily quests yet, only the quest above the foot.
    const above = this.slots.find('DailyQuestNode') ?? this.slots.quest
    foot.y -= toWorld(above, point()).y + above.height
    runAction(foot, moveTo(RISE.seconds, rest))
    this.cpnScheduleOnce(this, this.pointAtBuildButton, RISE.locked)
  }

  private lockButtons(isLocked: boolean) {
    this.isRising = isLocked
    for (const button of this.slots.foot.getComponentsInChildren(Button)) button.enabled = !isLocked
  }

  private pointAtBuildButton() {
    this.lockButtons(false)
    findService('taskGuide')?.StartSpecialGuide(FIRST_HOUSE.guide, FIRST_HOUSE.group)
  }

  /** Shows the hand that points at the quest; a `value` of 1 hides it. */
  onShowTaskTips(value?: number): void {
    if (value === 1) return this.hideHand()
    const { quest } = this.slots
    const hasQuest = quest.active && quest.children.some(({ active }) => active)
    if (findService('taskGuide')?.Guiding || this.GuideHandNode.active || !hasQuest) return
    this.GuideHandNode.active = true
    this.cpnScheduleOnce(this, this.hideHand, QUEST_HAND_SECONDS)
  }

  override cpnUpdate100MS(): void {
    if (this.GuideHandNode.active && isCovered(this.GuideHandNode)) this.hideHand()
  }

  private hideHand() {
    this.cpnUnschedule(this.hideHand)
    this.GuideHandNode.active = false
  }
}
