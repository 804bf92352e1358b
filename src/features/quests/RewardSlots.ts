import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { RewardBaseItem } from '@/data/rewards'
import { Color, type Label, type Node, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { RewardController } from '@/ui/rewards/RewardController'

const { Army, Building, Item } = GameDefine.ResourceType

export type RewardPart = Pick<RewardBaseItem, 'rewardType' | 'configId' | 'count'>

const THINGS: GameDefine.ResourceType[] = [Item, Army, Building]

export const INK = Color.fromHex('014c7d')

/** The parts of a row of "reward", in the order in which quests show them. */
export function partsOf(rewardId: number | undefined): RewardPart[] {
  const reward = RewardController.Instance.convertClientConfigRewardToCommonRewardById(rewardId)
  if (!reward) return []
  const { coin, wood, oil, gold, energy, exp, items, armys, buildings } = reward
  return [coin, wood, oil, gold, energy, exp, ...items, ...armys, ...buildings]
}

/** The first parts of a quest's reward, each as a small picture with its amount. */
export class RewardSlots extends ComponentBase {
  slots!: Node[]
  icons!: Sprite[]
  amounts!: Label[]

  /** `color` is that of resources. */
  show(parts: RewardPart[], color = INK, colorOfThings = color): void {
    const given = parts.filter(({ count }) => count > 0)
    for (const [i, slot] of this.slots.entries()) {
      const part = given[i]
      slot.active = part !== undefined
      if (!part) continue
      draw(part, this.icons[i]!)
      this.amounts[i]!.text = GameTools.GetLargeNumberShow(Math.ceil(part.count))
      this.amounts[i]!.node.color = THINGS.includes(part.rewardType) ? colorOfThings : color
    }
  }
}

function draw({ rewardType, configId }: RewardPart, icon: Sprite) {
  // Units and buildings bring a place and a scale of their own.
  icon.node.scale = 1
  icon.node.setPosition(0, 0)
  if (rewardType === Item) GameTools.UpdateItemIcon(configId, icon)
  else if (rewardType === Army) GameTools.UpdateArmyIcon(TABLE.getTableDataById('army', configId), icon)
  else if (rewardType === Building)
    GameTools.UpdateBuildingIcon(TABLE.getTableDataById('building', configId), icon)
  else GameTools.setSpriteFrame(GameTools.getResourceIcon(rewardType), icon)
}
