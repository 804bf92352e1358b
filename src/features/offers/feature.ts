/*
 * Ties the offers to the rest of the game as soon as the module is imported: services first, then
 * the panels, and last the buttons and pop-ups of the screen. The `exchange` controller is the
 * hub, as the login hook has it request the offers, and the purchase flow gets it as its
 * catalogue. The panel classes are imported as types only, so this module doesn't load them
 * itself.
 */
import { provide, provideLazily, service } from '@/framework/service'
import { callAfterLogin } from '@/net'
import { addToCanvas } from '@/ui'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType, UIType } from '@/ui/panels'
import { addToMainScreen } from '@/ui/slots'
import { ExchangeController } from './ExchangeController'
import type { FirstChargeBenefitPanel } from './firstCharge/FirstChargeBenefitPanel'
import type { GoToApp } from './firstCharge/GoToApp'
import { OfferPopups } from './hud/OfferPopups'
import { offerButtons } from './hud/offerButtons'
import type { ChoosePayChannel } from './pay/ChoosePayChannel'
import { DevConfigController } from './pay/DevConfigController'
import type { StoreSheet } from './pay/StoreSheet'
import type { GiftShopComponent } from './shop/GiftShopComponent'

/**
 * Built outside the factory given to `provide`, which therefore hands back this same object
 * however often it runs; a factory like that of `exchange` would make a new one with its switches
 * off.
 */
const devConfig = new DevConfigController()

provide('exchange', () => new ExchangeController())
callAfterLogin(ended => service('exchange').requestServerExchange(ended))
// The dynamic import keeps the payment code out of the start; it is fetched when the service is
// first needed.
provideLazily(
  'purchase',
  () => import('./pay/PurchaseFlow'),
  ({ PurchaseFlow }) => new PurchaseFlow(service('exchange')),
)
provide('devConfig', () => devConfig)

const panels = describePanels({
  GiftShopPanel: panel<GiftShopComponent>({ prefab: 'ui/prefabGiftShop', initType: 1, isSnapshot: true }),
  GoToAppPanel: panel<GoToApp>({ prefab: '__subpack/prefabIOSDownloader', initType: 1 }),
  ChoosePayChannel: panel<ChoosePayChannel>({
    prefab: '__subpack/ChoosePayChannel',
    uiType: UIType.TYPE_TOP,
    openAnime: OpenAnime.None,
  }),
  StoreSheet: panel<StoreSheet>({
    prefab: 'giftshop/StoreSheet',
    uiType: UIType.TYPE_TOP,
    openAnime: OpenAnime.None,
  }),
  firstChargeBenefitPanel: panel<FirstChargeBenefitPanel>({
    prefab: '__subpack/firstChargeBenefitPanel',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'first_purchase_008', width: 594, height: 950 },
  }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen(offerButtons)
addToCanvas(OfferPopups)
