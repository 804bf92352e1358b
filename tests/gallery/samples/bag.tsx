import { Dialog } from '#/assets/kit'
import shelf from '#/assets/ko_prefab/ui/prefabShopNode'
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import { DATA } from '@/data'
import { instantiate, prefab } from '@/engine'
import { ShopComponent } from '@/features/shop/shelf/ShopComponent'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { Holder } from '../Holder'

/** Stands in for the gift shop, which holds the shelf as a tab. */
const itemShop = prefab(() => (
  <Dialog name="itemShop" title="102075" width={600} height={940}>
    <Holder />
    {instantiate(shelf)}
  </Dialog>
))

export default {
  'Item shop'() {
    const dialog = itemShop.instantiate()
    UI.popLayer.addChild(dialog)
    dialog.getComponentInChildren(ShopComponent)!.init()
  },
  Bag() {
    DATA.UserData.UpdateItem({ itemId: ITEM.rose, amount: 7 }, true)
    service('bag').ShowView_Detail(SIZES.coins)
  },
  'Bag: buildings': () => UI.OpenUI('BagPanel', 2),
  'Discard from the bag'() {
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
