import { GameDefine, MvcMsgs } from '@/core/const'
import { ComponentBase } from '@/framework/component'

const { GiftType } = GameDefine

/** A tab of the gift shop that follows the catalogue while it shows. */
export class OfferTab extends ComponentBase {
  /** The kind that the tab fetches for itself, if any. */
  protected _giftType: GameDefine.GiftType | undefined

  onFMessage_MVC_EXCHANGE_LIST_UPDATE(): boolean {
    this.offersChanged()
    return true
  }

  onFMessage_MVC_EXCHANGE_DYNAMIC_UPDATE({ data }: MvcMsgs.Message<'MVC_EXCHANGE_DYNAMIC_UPDATE'>): boolean {
    if ([this._giftType, GiftType.HERO_GIFT, GiftType.HERO_FRAG_GIFT].includes(data)) this.offersChanged()
    return true
  }

  /** Has the shop rebuild its tabs, which fills this one anew if it is still offered. */
  protected offersChanged(): void {
    MvcMsgs.send(MvcMsgs.Names.MVC_GIFT_SHOP_TAB_UPDATE, {})
  }
}
