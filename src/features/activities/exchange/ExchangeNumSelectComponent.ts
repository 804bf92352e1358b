/*
 * Takes a trade on show, offers a count up to its `max`, and sends the exchange once `payAsShown`
 * runs the callback. The panel closes right after sending, without waiting for the reply.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import type { Label } from '@/engine'
import { service } from '@/framework/service'
import { BaseUI } from '@/ui'
import { payAsShown } from '@/ui/confirm/spendGold'
import type { CountPicker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'

export interface Trade {
  aid: number
  tid: number
  max: number
  /** The item that the picker shows. */
  itemId: number
}

/** Asks how often to make an exchange, and sends it. */
export class ExchangeNumSelectComponent extends BaseUI {
  item!: PropItem
  nameLabel!: Label
  picker!: CountPicker

  private trade!: Trade

  override onShow(para: [trade: Trade]): void {
    super.onShow(para)
    this.trade = para[0]
    const { max, itemId } = this.trade
    this.item.UpdateItem(itemId)
    this.nameLabel.text = LOCAL.getText(TABLE.getTableDataById('item', itemId)?.name ?? '')
    // The count starts at 1 but may be lowered to 0, which `exchangeBtnClick` ignores.
    this.picker.offer({ value: 1, min: 0, max })
  }

  exchangeBtnClick(): void {
    const { aid, tid } = this.trade
    if (this.picker.value === 0) return
    payAsShown(() => {
      // The count is read inside the callback, so it is the picker's value at that moment.
      service('activity').requestExchangeActivity(aid, tid, this.picker.value)
      this.close()
    })
  }
}
