import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import type { Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** The badge over the city of a player who holds one of the king's titles. */
export class WICity extends ComponentBase {
  UINode!: Node
  OfficialIcon!: Sprite
  private lastTitle = -1

  /** A reused badge with the same title stays where it is. */
  UpdateItem({ title = 0, skinId = 0 }: { title?: number; skinId?: number }): void {
    if (title === this.lastTitle) return
    this.lastTitle = title
    const row = title > 0 ? TABLE.getTableDataById('throne_title', title) : undefined
    this.UINode.active = row !== undefined
    if (!row) return
    this.UINode.y = skinId > 0 && TABLE.getTableDataById('skin', skinId) ? 140 : 90
    UpdateSpriteFrame(`image/throne/${row.icon}`, this.OfficialIcon)
  }
}
