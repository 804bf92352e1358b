/*
 * Fetches the reigns when shown and splits the answer: the first entry goes to the single item,
 * the rest to the list.
 */
import type { Reign } from '#/protocol/throne'
import { RequestId } from '@/net'
import { BaseUI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { EntryList } from '@/ui/lists'
import { ThroneKingItem } from './ThroneKingItem'

/** The kings of all reigns, numbered from the first. The latest stands above the list. */
export class ThronePastKingsPopup extends BaseUI {
  KingItem!: ThroneKingItem
  list!: EntryList

  override onShow(para: []): void {
    super.onShow(para)
    new Asker(this)
      .fetch(RequestId.THRONE_HISTORY_DATA, {})
      .draw(({ data }) => data?.historys && this.UpdateView(data.historys))
  }

  private UpdateView([latest, ...earlier]: Reign[]) {
    // An empty history leaves `latest` undefined, which hides the item.
    this.KingItem.node.active = latest !== undefined
    if (latest) this.KingItem.UpdateItem(earlier.length + 1, latest)
    // The reigns come newest first. Of 5, the latest gets number 5 and rows 0 to 3 get 4 down to
    // 1.
    this.list.show(earlier, ThroneKingItem, (row, reign, i) => row.UpdateItem(earlier.length - i, reign))
  }
}
