import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import type { ExchangeConfig } from '@/data/offers'
import { instantiate, Label, type Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import type { PropItem } from '@/ui/items'

const NO_SPECIAL_LINE = '-1'

/** What a monthly card brings: a special line, the daily box and a list of lines. */
export class CardDescription extends ComponentBase {
  monthlyCard2Desc!: Label
  everyDayBoxNode!: Node
  boxCell!: PropItem
  boxNameLabel!: Label
  layoutNode!: Node
  /** The template of a line. */
  descNode!: Node
  private _everyDayBoxItemId = -1

  /** The offer's `desc` is "special line|item id|line|line|…". A line may name {0} the gold at once, {1} a day's. */
  setDesc(offer: ExchangeConfig | null): void {
    this.layoutNode.destroyChildren()
    if (!offer?.desc) return
    const [special, box, ...lines] = offer.desc.split('|')
    this.monthlyCard2Desc.node.active = special !== NO_SPECIAL_LINE
    if (special !== NO_SPECIAL_LINE) this.monthlyCard2Desc.text = LOCAL.getText(special!)
    if (box !== undefined) this.showBox(Number.parseInt(box, 10))
    for (const line of lines) {
      const copy = instantiate(this.descNode)
      copy.active = true
      this.layoutNode.addChild(copy)
      copy.getComponentInChildren(Label)!.text = LOCAL.getText(line, offer.gold, offer.default_gold)
    }
  }

  everyDayBoxClick(): void {
    if (this._everyDayBoxItemId > 0)
      UI.OpenUI(
        'PropDetailPanel',
        this.everyDayBoxNode,
        this._everyDayBoxItemId,
        GameDefine.ResourceType.Item,
      )
  }

  private showBox(itemId: number) {
    const item = itemId > 0 ? TABLE.getTableDataById('item', itemId) : undefined
    this.everyDayBoxNode.active = !!item
    if (!item) return
    this._everyDayBoxItemId = itemId
    this.boxNameLabel.text = LOCAL.getText(item.name)
    this.boxCell.UpdateItem(itemId)
    this.boxCell.SetClickDel(this.everyDayBoxClick, this)
  }
}
