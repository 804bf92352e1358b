import type { Label, Node, Prefab } from '@/engine'
import { BaseUI } from '../base'
import { RewardController } from './RewardController'

/** What `RewardPreviewPanel` is opened with. */
export interface RewardPreview {
  /** A row of the table "reward". */
  rewardId?: number | string
  /** Stands below the cells. */
  tips?: string | number
}

const IN_ROW = 4
const ROW = 113
/** Further rows have to be scrolled to. */
const MOST_ROWS = 4
/** Height of the frame without cells. */
const HEIGHT = 208
const TIPS = 64

/** Shows what a reward will bring. */
export class RewardPreviewComponent extends BaseUI {
  frameNode!: Node
  containerNode!: Node
  PropItemPrefab!: Prefab
  tipsLabel!: Label
  private rewardId: number | string = -1
  private tips = ''

  override onShow(args: [preview?: RewardPreview]): void {
    super.onShow(args)
    const { rewardId = -1, tips = '' } = args[0] ?? {}
    this.rewardId = rewardId
    this.tips = String(tips)
    const count = RewardController.Instance.getRewardsArrById(rewardId).length
    const rows = Math.min(Math.max(Math.ceil(count / IN_ROW), 1), MOST_ROWS)
    this.tipsLabel.node.active = this.tips !== ''
    this.frameNode.height = HEIGHT + rows * ROW + (this.tips ? TIPS : 0)
  }

  /** The cells are built after the opening animation, which they would otherwise stall. */
  override onScaleShowFinished(): void {
    const { containerNode, PropItemPrefab } = this
    containerNode.destroyChildren()
    const rewards = RewardController.Instance
    const reward = rewards.convertClientConfigRewardToCommonRewardById(this.rewardId)
    if (reward) rewards.setRewardComponent(containerNode, PropItemPrefab, reward, 1)
    this.tipsLabel.text = this.tips
  }
}
