import { LOCAL } from '@/core/local'
import type { RowOf } from '@/core/table'
import { DATA } from '@/data'
import type { Label, Node, Prefab } from '@/engine'
import { UI } from '@/ui'
import { BaseUI } from '@/ui/base'
import { GetRewardToPanel_New } from '@/ui/rewards/GetRewardToPanel'

/** Shows how a chapter ended, and what it has brought. A tap leads on to the banner of the next one. */
export class ChapterTaskRewardPanel extends BaseUI {
  rewardNode!: Node
  rewardCell!: Prefab
  endLabel!: Label

  override onShow(para: [reward?: RowOf<'reward'>, chapter?: number]): void {
    super.onShow(para)
    const [reward, chapter] = para
    if (reward) GetRewardToPanel_New(this.rewardNode, reward, this.rewardCell)
    this.endLabel.text = chapter ? LOCAL.getText(`chapter_end${chapter}`) : ''
  }

  onClickcClose(): void {
    this.close()
    const next = DATA.UserData.getChapterData()
    if (next) UI.OpenUI('ChapterAnimationPanel', next)
  }
}
