/*
 * Shows a speed-up item with the amount that the player owns, and lets him use or buy it. Both
 * ways end in `marchUp`, which sends one and the same request; the buttons and the check of the
 * amount keep the two apart. `init` has to run first, as it supplies the item and the function
 * that finds the march. Each `Item_Update` draws the amount and the buttons anew.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { agreeOnPrice, CONFIRM, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { PropItem } from '@/ui/items'
import { WorldMarchController as rules } from '../WorldMarchController'
import type { Hurried } from './WorldMarchSpeedUp'

/** One kind of speed-up: used out of the bag, or bought for gold when the player has none. */
export class WorldMarchSpeedUpItem extends ComponentBase {
  /**
   * The handler is given by name, so renaming `ShowRes` means changing this string too.
   */
  static override readonly hears = hearing<WorldMarchSpeedUpItem>({ Item_Update: 'ShowRes' })

  cell!: PropItem
  itemName!: Label
  descName!: Label
  priceText!: Label
  btnBuy!: Node
  btnSpeedUp!: Node
  private itemId = 0
  /**
   * Before `init` there is no march, and `marchUp` would only show its tip.
   */
  private march: () => Hurried | undefined = () => undefined
  private readonly asker = new Asker(this)

  private get owned() {
    return DATA.UserData.getItemAmount(this.itemId)
  }

  init(itemId: number, march: () => Hurried | undefined): void {
    this.itemId = itemId
    this.march = march
    const { name = '', desc = '' } = TABLE.getTableDataById('item', itemId) ?? {}
    this.itemName.text = LOCAL.getText(name)
    this.descName.text = LOCAL.getText(desc)
    this.priceText.text = String(service('shop').getGoldShopConfigByItemId(itemId)?.price_shop ?? '')
    this.ShowRes()
  }

  ShowRes(): void {
    const { itemId, owned } = this
    this.cell.UpdateItem(itemId, owned)
    this.btnSpeedUp.active = owned > 0
    // The two buttons are never shown together. With 2 owned the player can use one, with 0 he can
    // buy it, and if the shop doesn't sell it either, neither button appears.
    this.btnBuy.active = owned <= 0 && service('shop').getGoldShopConfigByItemId(itemId) !== undefined
  }

  /** The same request buys an item that the player lacks, so it must not leave once the last one is gone. */
  onSpeedUpClick(): void {
    if (this.owned > 0) this.marchUp()
  }

  onBuyClick(): void {
    const price = service('shop').getGoldShopConfigByItemId(this.itemId)?.price_shop ?? 0
    // Gold equal to the price is enough: 50 pays for 50, while 49 ends here before any question is
    // asked.
    if (DATA.UserData.Resource.Gold < price) return tip('100400')
    // The first argument isn't needed, as the text takes `price` from the enclosing method.
    // `agree` runs when the player confirms.
    const ask = (_: number, agree: () => void) =>
      CONFIRM.ask({
        content: LOCAL.getText('100591', price, this.itemName.text),
        title: LOCAL.getText('102075'),
        delegate: this,
        sureCallBack: agree,
        btnSureString: LOCAL.getText('100600'),
      })
    agreeOnPrice(
      () => price,
      ask,
      () => this.marchUp(),
    )
  }

  private marchUp() {
    // Looked up only now, because the march may have arrived while the player was still deciding.
    // In that case nothing is sent.
    const march = this.march()
    if (!march || !rules.CanSpeedUp(march.marchState)) return tip('100593')
    // The march isn't changed here. Its new times reach the panel through
    // `WorldMapUIMyMarchUpdate`.
    this.asker
      .send(RequestId.MARCH_SPEED_UP, { marchId: march.marchId, itemId: this.itemId })
      .always(reply => {
        reply.explain('100595')
        if (reply.ok) tip('110018')
      })
  }
}
