import { GameDefine } from '@/core/const'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { Component, type Sprite } from '@/engine'

/** A hero's shard: the portrait on a jigsaw piece coloured by quality. */
export class HeroPatchIconComponent extends Component {
  heroPatchIcon!: Sprite
  qualityIcon!: Sprite

  /** Draws nothing for an item of another kind. */
  init(itemId: number): void {
    const row = TABLE.getTableDataById('item', itemId)
    if (row?.type !== GameDefine.ItemType.HeroPatch) return
    UpdateSpriteFrame(row.icon, this.heroPatchIcon)
    UpdateSpriteFrame(`image/hero/hero_chip_${row.quality}`, this.qualityIcon)
  }
}
