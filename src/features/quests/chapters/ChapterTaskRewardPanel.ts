import type { RowOf } from '@/core/table'
import { DATA } from '@/data'
import type { Node, Prefab } from '@/engine'
import { UI } from '@/ui'
import { BaseUI } from '@/ui/base'
import { GetRewardToPanel_New } from '@/ui/rewards/GetRewardToPanel'

/** Shows what a chapter has brought. A tap leads on to the banner of the next one. */
export class ChapterTaskRewardPanel extends BaseUI {
  rewardNode!: Node
  rewardCell!: Prefab

  override onShow(para: [reward?: RowOf<'reward'>]): void {
    super.onShow(para)
    if (para[0]) GetRewardToPanel_New(this.rewardNode, para[0], this.rewardCell)
  }

  onClickcClose(): void {
    this.close()
    const next = DATA.UserData.getChapterData()
    if (next) UI.OpenUI('ChapterAnimationPanel', next)
  }
}
