/*
 * Provides the growthFund service and describes the panels of the fund and of the financial
 * building.
 */
import { provide } from '@/framework/service'
import { type Described, describePanels, panel } from '@/ui/panels'
import type { FinancialCenterComponent } from './FinancialCenterComponent'
import { GrowthFundController } from './GrowthFundController'
import type { GrowthFundPanelComponent } from './GrowthFundPanelComponent'
import type { GrowthFundUnBuyTipsComponent } from './GrowthFundUnBuyTipsComponent'

// The key must match the one declared in Services, since callers ask for the controller by it.
provide('growthFund', () => new GrowthFundController())

const panels = describePanels({
  GrowthFundUnBuyTips: panel<GrowthFundUnBuyTipsComponent>('ui/prefabGrowthFundUnBuyTips'),
  FinancialCenterPanel: panel<FinancialCenterComponent>({
    prefab: 'ui/prefabFinancialCenter',
    isSnapshot: true,
  }),
  GrowthFundPanel: panel<GrowthFundPanelComponent>('ui/prefabGrowthFundPanel'),
})

/**
 * Derived from the descriptions above, so a panel added there is typed without a change here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
