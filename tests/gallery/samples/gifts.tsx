/*
 * Opens the gift shop at a chosen tab, and the separate gift panels. Two samples need an offer
 * that is on sale, so they call `putOnSale` first, which changes the exchange service's data, and
 * then open their view. Nothing here takes the offer off again.
 */
import { Dialog } from '#/assets/kit'
import SecondGift from '#/assets/ko_prefab/giftshop/prefabSecondGiftNode'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { instantiate, prefab } from '@/engine'
import { SecondGiftComponent } from '@/features/gifts/packs/SecondGiftComponent'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { Holder } from '../Holder'

const { GiftShopTabType: Tab } = GameDefine

/**
 * Returns the function that opens the shop, so each map entry below fixes its tab when the map is
 * built.
 */
const shopAt = (tabType: GameDefine.GiftShopTabType) => () => UI.OpenUI('GiftShopPanel', { tabType })

/** Puts an offer on sale for two hours, in the client alone. */
function putOnSale(id: number) {
  const offers = service('exchange')
  // Gathers the offers of each gift type first, so that the list pushed below names them along
  // with the new one.
  const listed = Object.values(GameDefine.GiftType).flatMap(type =>
    offers.getCanPayExchangeConfigArrayByType(Number(type)),
  )
  // The end time is set on the offer's config before the list is pushed. An id without a config
  // throws here.
  offers.getExchangeConfigById(id)!.serverEndTime = DATA.ServerTime + 7200
  offers.serverExchangeListPush({ exchange: [...listed, { id }] })
}

export default {
  'Gift shop: supplies': shopAt(Tab.SUPPLY_GIFT),
  'Gift shop: limited shop': shopAt(Tab.LIMITED_SHOP),
  'Gift shop: special offers': shopAt(Tab.PREFERENTIAL_GIFT),
  'Gift shop: daily packs': shopAt(Tab.DAILY_BAG),
  'Gift shop: hero': shopAt(Tab.HERO_GIFT),
  'Gift shop: hero’s skin': shopAt(Tab.HEROSKIN_GIFT),
  'Gift shop: event': shopAt(Tab.ACTIVITY_GIFT),
  'Hero gift': () => UI.OpenUI('HeroGiftSSRPanel'),
  'Skin gift': () => UI.OpenUI('SkinGiftPanel', 17101),
  'Time-limited gift'() {
    putOnSale(16001)
    UI.OpenUI('LimitTimePanel')
  },
  'Second purchase'() {
    putOnSale(190114101)
    // The second purchase is a bare node, so a dialog is built around it to give it a title and a
    // frame.
    const sheet = prefab(() => (
      <Dialog title="exchange_name_3" width={608} height={730}>
        <Holder />
        {instantiate(SecondGift)}
      </Dialog>
    )).instantiate()
    UI.popLayer.addChild(sheet)
    // The component is looked up in the new sheet, not in the prefab, and filled once the sheet is
    // in the layer.
    sheet.getComponentInChildren(SecondGiftComponent)!.init()
  },
}
