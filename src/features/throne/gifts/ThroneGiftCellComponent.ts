/*
 * Draws one gift from the tables and sends the request that gives a copy of it. `refresh` stores
 * the gift and the receiver, which the click handlers read later. The server's answer goes into
 * `THRONE`, and the redraw counts the remaining copies from there.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { THRONE } from '../ThroneController'

/** One kind of gift: what it holds, and the copies left. */
export class ThroneGiftCellComponent extends ComponentBase {
  giftName!: Label
  giftCnt!: Label
  giftSpr!: Sprite
  rewardsContent!: Node
  BtnGive!: Node

  private giftId = 0
  /** The receiver's player id; empty when the list is only for looking. */
  private target = ''
  private readonly asker = new Asker(this, () => this.giftId)

  refresh(giftId: number, target: string): void {
    const gift = TABLE.getTableDataById('throne_gift', giftId)
    const item = gift && TABLE.getTableDataById('item', gift.item)
    if (!gift || !item) return
    // The rewards are rebuilt only when the cell gets a different gift, so a redraw after giving
    // changes just the count.
    if (giftId !== this.giftId) {
      this.rewardsContent.destroyChildren()
      GameTools.AddRewardToNode(this.rewardsContent, item.para1, 0, true, true)
    }
    this.giftId = giftId
    this.node.name = `gift${giftId}`
    this.target = target
    const given = THRONE.getThroneGiftDataByGiftId(giftId)?.PlayerNum ?? 0
    this.giftName.text = LOCAL.getText(item.name)
    // With `item_num` 10 and 3 given this reads "7/10"; a gift without a record counts as 0 given.
    this.giftCnt.text = `${gift.item_num - given}/${gift.item_num}`
    GameTools.UpdateItemIcon(item.id, this.giftSpr)
    this.BtnGive.active = target !== ''
  }

  onGiftRecordClick(): void {
    UI.OpenUI('ThroneGiftRecordPopup', this.giftId)
  }

  onAwardClick(): void {
    // Taken before sending, so that the redraw uses the gift and receiver the request was made
    // for.
    const { giftId, target } = this
    this.asker
      .send(RequestId.THRONE_GIVE_GIFT, { id: giftId, uid: target })
      .always(({ data }) => {
        if (!data) return
        tip('kingdom_042')
        THRONE.UpdateOneThroneGiftData(data)
      })
      .draw(({ data }) => data && this.refresh(giftId, target))
  }
}
