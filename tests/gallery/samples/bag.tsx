/*
 * Samples for the bag and the shops. Where a panel shows an item that the player may lack, the
 * sample adds it first; the rest pass an id or a tab.
 */
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { UI } from '@/ui'

export default {
  'Item shop': () => UI.OpenUI('GiftShopPanel', { tabType: GameDefine.GiftShopTabType.ITEM_SHOP }),
  Bag() {
    // Makes sure that the bag has something in it before it opens at the details of another item.
    DATA.UserData.UpdateItem({ itemId: ITEM.rose, amount: 7 }, true)
    service('bag').ShowView_Detail(SIZES.coins)
  },
  'Bag: buildings': () => UI.OpenUI('BagPanel', 2),
  'Discard from the bag'() {
    // The panel takes a stored item, so the metal must be in the list before find looks for it.
    DATA.UserData.UpdateItem({ itemId: SIZES.metal, amount: 25_000 })
    UI.OpenUI(
      'BagDeleteItemPanel',
      DATA.UserData.getItemList().find(({ ItemId }) => ItemId === SIZES.metal),
    )
  },
  'Choose an army': () => UI.OpenUI('BagSelectArmyPanel', { itemId: ITEM.lineChooser, itemCount: 1 }),
  'Treasure shop': () => UI.OpenUI('ShoppingMallPanel'),
  'Opening a treasure box': () => UI.OpenUI('TreasurePanel', ITEM.royalBox, 1),
  'Buy energy': () => UI.OpenUI('BuyEnergyPanel'),
  'How many to buy': () => service('shop').showByItemIdAndCounts(ITEM.enhancementBox, 12),
}
