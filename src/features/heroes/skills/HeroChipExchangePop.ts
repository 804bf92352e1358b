/*
 * Lists the trades of a table and carries out the one that is tapped. Each table row is parsed
 * into a needed and a rewarded item, and a list row only draws its trade and passes the tap back.
 * The popup then compares the price with the chips, sends the request, and shows the reward and
 * the new chip count.
 */
import { KnownItem } from '@/core/const/items'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { DialogContentComponent } from '@/display/component'
import { Component, type Label, type Sprite } from '@/engine'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'

const SKILL_CHIP = KnownItem.skillChip

type Counted = { item: RowOf<'item'>; count: number }
type Trade = { need: Counted; reward: Counted }

/** Reads "item id|count". */
function counted(column: string): Counted | undefined {
  // "12|3" gives item 12 and count 3. An empty column gives id 0 and no count, and a count that is
  // missing, zero or not a number makes the whole entry undefined.
  const [id = 0, count] = String(column ?? '')
    .split('|')
    .map(Number)
  const item = TABLE.getTableDataById('item', id)
  return item && count ? { item, count } : undefined
}

const chips = () => DATA.UserData.getItemAmount(SKILL_CHIP)

export class ChipTradeRow extends Component {
  icon!: Sprite
  title!: Label
  desc!: Label
  priceIcon!: Sprite
  price!: Label
  private onTap = () => {}

  show({ need, reward }: Trade, onTap: () => void): void {
    this.onTap = onTap
    UpdateSpriteFrame(reward.item.icon, this.icon)
    UpdateSpriteFrame(need.item.icon, this.priceIcon)
    this.title.text = LOCAL.getText(reward.item.name)
    this.desc.text = LOCAL.getText(reward.item.desc)
    this.price.text = String(need.count)
  }

  goBtnClick(): void {
    this.onTap()
  }
}

/** Trades skill chips for boxes of skill books. */
export class HeroChipExchangePop extends DialogContentComponent {
  numLabel!: Label
  list!: EntryList
  private readonly asker = new Asker(this)

  override onShow(_: []): void {
    const trades = Object.values(TABLE.getTableGroup('skill_box_convert') ?? {}).map(row => ({
      need: counted(row.needItem),
      reward: counted(row.rewardItem),
    }))
    // A single unreadable trade closes the popup. Leaving it out instead would shift the places of
    // the later ones, and the request names a trade by its place.
    if (!trades.every((trade): trade is Trade => !!trade.need && !!trade.reward))
      return void UI.CloseUI('heroChipExchangePop')
    // Places count from zero and the ids sent from one, so the first row asks for trade 1.
    this.list.show(trades, ChipTradeRow, (row, trade, i) =>
      row.show(trade, () => this.exchange(trade, i + 1)),
    )
    this.numLabel.text = String(chips())
  }

  private exchange({ need, reward }: Trade, id: number) {
    // The chips are counted again at the tap, since an earlier trade may have used some up.
    if (need.count > chips()) return tip('hero_too_few')
    this.asker
      .send(RequestId.CONVERT_HERO_SKILL_BOX, { id })
      .always(({ data }) => {
        // The reward shown comes from the table row. The reply only decides whether it is shown.
        const items = [{ itemId: reward.item.id, itemCount: reward.count }]
        if (data) UI.OpenUI('CommonRewardPanel', { serverReward: { items }, isPay: false })
      })
      .draw(() => (this.numLabel.text = String(chips())))
  }
}
