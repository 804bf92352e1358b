import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { RewardBaseItem } from '@/data/rewards'
import type { Label, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'

const { ResourceType } = GameDefine
const RESOURCES: readonly number[] = [
  ResourceType.Coin,
  ResourceType.Gold,
  ResourceType.Wood,
  ResourceType.Oil,
  ResourceType.Energy,
  ResourceType.Exp,
]

/** One entry of a reward as a picture and a number. */
export class RewardCellComponent extends ComponentBase {
  iconSprite!: Sprite
  numberLabel!: Label

  /** False when the tables lack what the picture needs. Kinds without a picture keep the one that is there. */
  init({ rewardType, configId, count }: RewardBaseItem): boolean {
    const picture = this.pictureOf(rewardType, configId)
    if (picture === null) return false
    if (picture) GameTools.setSpriteFrame(picture, this.iconSprite)
    this.numberLabel.text = GameTools.GetLargeNumberShow(count)
    return true
  }

  isResource(type: number): boolean {
    return RESOURCES.includes(type)
  }

  /** The picture's path; null if its row is missing, undefined if the kind has no picture. */
  private pictureOf(type: number, id: number): string | null | undefined {
    if (this.isResource(type)) return GameTools.getResourceIcon(type)
    if (type === ResourceType.Item) return TABLE.getTableDataById('item', id)?.icon || null
    if (type !== ResourceType.Army) return undefined
    const army = TABLE.getTableDataById('army', id)
    const icon = army && TABLE.getTableDataById('model', army.model_id)?.icon
    return icon ? `image/mainui_old/${icon}` : null
  }
}
