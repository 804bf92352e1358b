/*
 * Draws one daily reward box and answers taps on it. The owner calls init with the box's number,
 * threshold and state, and the tap handler then works from the number and state kept there. A
 * claimable box requests its reward, an unfinished one previews it, and a finished one does
 * nothing.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import { QuestController } from '../QuestController'

const { UN_FINISHED, CAN_REWARD, FINISHED } = GameDefine.DailyQuestBoxState
const LAST_BOX = 4

/** One of the boxes that open after so many daily quests. */
export class DailyQuestBoxCellComponent extends ComponentBase {
  picture!: Sprite
  countLabel!: Label
  glowNode!: Node

  private boxId = 1
  private state: GameDefine.DailyQuestBoxState = UN_FINISHED

  /**
   * Both defaults also cover undefined, which the owner passes when its arrays have no entry for
   * this box.
   */
  init(boxId: number, counts = 0, state: GameDefine.DailyQuestBoxState = UN_FINISHED): void {
    this.boxId = boxId
    this.state = state
    this.countLabel.text = String(counts)
    this.glowNode.active = state === CAN_REWARD
    // The suffix is 2 only for a claimed box: box 3 gives DailyBox_3_2 once finished and
    // DailyBox_3_1 before.
    GameTools.setSpriteFrame(`UI/ko_texture/DailyBox_${boxId}_${state === FINISHED ? 2 : 1}`, this.picture)
  }

  boxBtnClick(): void {
    const { boxId, state } = this
    if (state === CAN_REWARD) return QuestController.Instance.requestGetDailyQuestBoxRewawrd(boxId)
    // Box numbers start at 1, the array at 0.
    const rewardId = QuestController.Instance.dailyQuestBoxRewardIdArray[boxId - 1]
    if (state !== UN_FINISHED || rewardId === undefined) return
    UI.OpenUI('RewardPreviewPanel', {
      rewardId,
      tips: boxId === LAST_BOX ? LOCAL.getText('daily_task008') : '',
    })
  }
}
