import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import type { RewardBaseItem } from '@/data/rewards'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { PropItem } from '@/ui/items'
import { drawRewardPart } from '@/ui/rewards/rewardParts'

const { ResourceType } = GameDefine

/** These are counted in plain digits, and resources in the short form. */
const PIECES: number[] = [ResourceType.Item, ResourceType.Army, ResourceType.Building]

/** A row with one thing of a pack: its picture, name and count. */
export class PackEntry extends ComponentBase {
  cell!: PropItem
  realnameLabel!: Label
  countLabel!: Label

  show(thing: RewardBaseItem): void {
    const { rewardType, count } = thing
    this.realnameLabel.text = drawRewardPart(this.cell, { ...thing, count: 0 })
    this.countLabel.text = PIECES.includes(rewardType) ? String(count) : GameTools.GetLargeNumberShow(count)
  }
}
