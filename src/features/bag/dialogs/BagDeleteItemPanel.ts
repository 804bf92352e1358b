/*
 * Lets the player pick how many of one bag entry to throw away, asks him to confirm, and sends the
 * deletion. onShow keeps the entry and sets the picker; onDeleteClick reads both, so it does
 * nothing before an entry has been shown. The server's answer decides whether the dialog closes.
 */
import { LOCAL } from '@/core/local'
import type { BagEntry } from '@/data/bag'
import { DialogContentComponent } from '@/display/component'
import type { Label } from '@/engine'
import { RequestId } from '@/net'
import { CONFIRM, tip, UI } from '@/ui'
import { Asker, type CountPicker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import { drawEntry } from '../panel/BagItem'
import { describeEntry, SLIDER_REACH } from '../panel/entries'

/** Throws away some of one bag entry. */
export class BagDeleteItemPanel extends DialogContentComponent {
  widget!: PropItem
  itemName!: Label
  itemDes!: Label
  picker!: CountPicker

  private itemData: BagEntry | null = null
  private readonly asker = new Asker(this)

  override onShow([entry]: [entry?: BagEntry]): void {
    // Without an entry there is nothing to delete, so the dialog closes itself before it touches
    // the picker or the cell.
    if (!entry) return void UI.CloseUI('BagDeleteItemPanel')
    this.itemData = entry
    drawEntry(this.widget, entry, entry.Amount)
    this.widget.SetClick(false)
    describeEntry(entry, this.itemName, this.itemDes)
    // The choice starts at 1 and ends at what the player owns: with 12 pieces he can pick up to
    // 12.
    this.picker.offer({ value: 1, max: entry.Amount, sliderReach: SLIDER_REACH })
  }

  /** A second tap opens no second question: `CONFIRM` drops it. */
  onDeleteClick(): void {
    if (!this.itemData || this.asker.holdsBackAll()) return
    // Taken before the question is asked, so what is sent is the amount that was set when the
    // player tapped.
    const params = { itemid: this.itemData.ItemId, amount: this.picker.value, type: this.itemData.Type }
    // Runs after the player has agreed. Both the tip and the closing depend on ok, so a refused
    // request brings neither.
    const discard = () =>
      this.asker
        .send(RequestId.ITEM_DELETE, params)
        .always(({ ok }) => ok && tip('pubilc172'))
        .draw(({ ok }) => ok && UI.CloseUI('BagDeleteItemPanel'))
    CONFIRM.ask({
      content: LOCAL.getText('pubilc167'),
      title: LOCAL.getText('102052'),
      delegate: this,
      sureCallBack: discard,
      cancelCallBack: () => {},
    })
  }
}
