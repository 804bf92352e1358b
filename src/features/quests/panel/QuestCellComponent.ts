/*
 * Draws one quest, main or daily, and passes its buttons' taps on. UpdateItem stores the quest and
 * sets the whole row from it; the tap handlers then work from the stored quest. Claims and swaps
 * go to QuestController, while the go button starts the guiding finger. A daily row also listens
 * for changes to its own quest and redraws itself.
 */
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { QuestData } from '@/data/quests'
import { FWSComponent } from '@/display/component'
import { Color, type Label, type Node, type Sprite } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { findService } from '@/framework/service'
import { UI } from '@/ui'
import { QuestController } from '../QuestController'
import { INK, partsOf, type RewardPart, type RewardSlots } from '../RewardSlots'

const { QuestState, QuestType, ResourceType } = GameDefine

/** Colours of the description, keyed by the reward's multiple. */
const COLORS: Record<number, Color> = { 2: new Color(1, 88, 186), 5: new Color(224, 105, 0) }

/** A row of either quest list. */
export class QuestCellComponent extends FWSComponent {
  questDesc!: Label
  rewards!: RewardSlots
  goBtn!: Node
  getRewardBtn!: Node
  finishedNode!: Node
  /** Only main quests show these. */
  questIcon!: Sprite
  rewardLabel!: Node
  /** Only daily quests show these. */
  refreshBtn!: Node
  refreshCost!: Label
  activation!: Label
  multiple2Node!: Node
  multiple5Node!: Node

  /**
   * Null until the first UpdateItem, and until then taps do nothing.
   */
  private quest: QuestData | null = null

  UpdateItem(quest: QuestData): void {
    this.quest = quest
    const { State, Data: row } = quest
    const isDaily = quest.QuestType === QuestType.DAILY
    // Main quests, and daily ones with a missing or zero multiple, count as 1. That has no entry
    // in COLORS, so the text falls back to INK.
    const multiple: number = (isDaily && row?.reward_multiple) || 1
    const cost = QuestController.Instance.getRefreshCost()
    const isOpen = State === QuestState.UN_FINISHED
    this.goBtn.active = isOpen
    this.getRewardBtn.active = State === QuestState.CAN_REWARD
    this.finishedNode.active = State === QuestState.FINISHED
    this.rewardLabel.active = !isDaily
    this.refreshBtn.active = isDaily && isOpen
    this.questIcon.node.active = !isDaily
    this.refreshCost.text = String(cost)
    // The parent is switched, not just the label, so a free refresh hides everything that sits
    // around the price.
    this.refreshCost.node.parent!.active = cost > 0
    this.activation.node.parent!.active = isDaily
    // A missing row leaves the text blank, while an activation of 0 is still written.
    this.activation.text = String(row?.activation ?? '')
    this.multiple2Node.active = multiple === 2
    this.multiple5Node.active = multiple === 5
    this.questDesc.text = quest.discription
    this.questDesc.node.color = COLORS[multiple] ?? INK
    if (!isDaily) GameTools.setSpriteFrame(`UI/ko_common/${row?.icon}`, this.questIcon)
    // Daily quests list their coins and experience first, then the parts from the reward table;
    // main quests have only the latter.
    this.rewards.show([...(isDaily ? dailyPay(multiple) : []), ...partsOf(row?.reward_id)])
  }

  goBtnClick(): void {
    const { quest } = this
    if (quest?.State !== QuestState.UN_FINISHED) return
    const finger = findService('taskGuide')
    // Any earlier guidance is cleared before the new one starts.
    finger?.ResetGuide()
    if (quest.QuestType === QuestType.MAIN) finger?.StartTaskGuide(quest.Id)
    else finger?.StartDailyTaskGuide(quest.Id)
    // An event's page may have opened the quests: it would hide the way, too.
    UI.CloseAllUI()
  }

  getRewardBtnClick(): void {
    const { quest } = this
    // A main claim also hands over the button's node, while a daily one needs only the id.
    if (quest?.QuestType === QuestType.MAIN)
      QuestController.Instance.claimMainQuest(quest.Id, this.getRewardBtn)
    else if (quest) QuestController.Instance.requestGetDailyQuestReward(quest.Id)
  }

  refreshBtnClick(): void {
    if (this.quest?.QuestType === QuestType.DAILY)
      QuestController.Instance.requestRefreshDailyQuest(this.quest.Id)
  }

  onFMessage_MVC_UPDATE_DAILY_QUEST({ data }: FMessage<'MVC_UPDATE_DAILY_QUEST'>): boolean {
    // The message carries an index, not an id, so the quest is looked up first. An index without a
    // quest changes nothing.
    const changed = QuestController.Instance.getDailyQuestByIndex(data)
    // The type is checked as well as the id, so a main quest that shares the number isn't
    // overwritten.
    if (this.quest?.QuestType === QuestType.DAILY && changed?.Id === this.quest.Id) this.UpdateItem(changed)
    return true
  }
}

/** A daily quest pays by the player's level. */
function dailyPay(multiple: number): RewardPart[] {
  // With a dailyTask_gold of 300 and a multiple of 5 the row shows 1500 coins. A level without a
  // row adds no parts.
  const level = TABLE.getTableDataById('player_level', DATA.UserData.Level)
  if (!level) return []
  return [
    { rewardType: ResourceType.Coin, configId: -1, count: level.dailyTask_gold * multiple },
    { rewardType: ResourceType.Exp, configId: -1, count: level.dailyTask_exp * multiple },
  ]
}
