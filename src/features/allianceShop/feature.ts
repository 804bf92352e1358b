/*
 * Registers the honour shop: its request service, created from lazily imported code, a fetch after
 * login for players who have the feature, and the panel.
 */
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { provideLazily } from '@/framework/service'
import { fetchAfterLogin, RequestId } from '@/net'
import { type Described, describePanels, panel } from '@/ui/panels'
import type { AllianceShopPanel } from './AllianceShopPanel'

provideLazily(
  'allianceShop',
  () => import('./AllianceShopNet'),
  code => new code.AllianceShopNet(),
)

// Fills the store without emitting AllianceShopData; the panel fetches again when it opens.
fetchAfterLogin(
  RequestId.ALLIANCE_SHOP,
  () => (DATA.UserData.hasAllianceFeature(GameDefine.FunctionKey.AllianceShop) ? {} : null),
  data => DATA.UserData.Alliance.shopData.initByData(data),
)

const panels = describePanels({
  AllianceShopPanel: panel<AllianceShopPanel>('alliance/AllianceShopPanel'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
