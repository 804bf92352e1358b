import type { Label, Node, Prefab } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { RewardController } from '@/ui/rewards/RewardController'
import type { BossReward } from './bossLevels'

/** One of the alliance boss's rewards, with what it is given for. */
export class BossRewardRow extends ComponentBase {
  title!: Label
  rewards!: Node
  cell!: Prefab

  /** Without a reward the row hides. */
  show(entry: BossReward | undefined): void {
    this.node.active = entry !== undefined
    this.rewards.destroyChildren()
    if (!entry) return
    this.title.text = entry.title
    const reward = RewardController.Instance.convertClientConfigRewardToCommonRewardById(entry.rewardId)
    if (reward) RewardController.Instance.setRewardComponent(this.rewards, this.cell, reward)
  }
}
