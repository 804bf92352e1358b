/*
 * Opens the panels around paying: two shop tabs, the first purchase, a store sheet and the choice
 * of channels. The store sheet gets an empty callback, so its outcome changes nothing here.
 */
import { GameDefine } from '@/core/const'
import { UI } from '@/ui'

const { GiftShopTabType: Tab } = GameDefine

export default {
  'Gift shop: gold': () => UI.OpenUI('GiftShopPanel', { tabType: Tab.BASE_GIFT }),
  'Gift shop: crystals': () => UI.OpenUI('GiftShopPanel', { tabType: Tab.CRYSTAL_GIFT }),
  'First purchase': () => UI.OpenUI('firstChargeBenefitPanel'),
  'Stand-in store': () => UI.OpenUI('StoreSheet', 8002, () => {}),
  'Pay channels': () => UI.OpenUI('ChoosePayChannel', { showArr: ['alipay', 'wx'] }),
  'Invitation to the app': () => UI.OpenUI('GoToAppPanel'),
}
