import { provideLazily } from '@/framework/service'
import { type Described, describePanels, panel } from '@/ui/panels'
import type { AllianceShopPanel } from './AllianceShopPanel'

provideLazily(
  'allianceShop',
  () => import('./AllianceShopNet'),
  code => new code.AllianceShopNet(),
)

const panels = describePanels({
  AllianceShopPanel: panel<AllianceShopPanel>('alliance/AllianceShopPanel'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
