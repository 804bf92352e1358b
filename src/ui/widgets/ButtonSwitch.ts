import { EventId, GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'

/** Shows its node from a level on, or once a main quest is done, or both. */
export class ButtonSwitch extends ComponentBase {
  /** 0 for any. */
  level = 0
  /** 0 for none. */
  taskID = 0

  /** Listens until its end, also while it hides its own node. */
  override cpnLoad(): void {
    EVENT.on(EventId.Quest_Update, this.RefreshBtn, this)
    EVENT.on(EventId.Exp_Update, this.RefreshBtn, this)
    this.RefreshBtn()
  }

  override cpnDestroy(): void {
    EVENT.off(EventId.Quest_Update, this.RefreshBtn, this)
    EVENT.off(EventId.Exp_Update, this.RefreshBtn, this)
  }

  RefreshBtn(): void {
    const { level, taskID } = this
    if (level === 0 && taskID === 0) return
    const { Level, Quests } = DATA.UserData
    const quest = Quests.findLast(({ Id }) => Id === taskID)
    const isDone = taskID === 0 || quest?.State === GameDefine.QuestState.FINISHED
    this.node.active = isDone && Level >= level
  }
}
