/*
 * Builds a dialog frame around a FundList. The component gets no refs here, so the prefab itself
 * links the two by nothing.
 */
import { Dialog } from '#/assets/kit'
import { FundList } from '#/assets/kit/growthFund'
import { prefab } from '@/engine'
import { GrowthFundPanelComponent } from '@/features/growthFund/GrowthFundPanelComponent'

export default prefab(() => (
  <Dialog name="GrowthFundPanel" title="107203" icon="gold" width={604} height={940}>
    <GrowthFundPanelComponent />
    <FundList />
  </Dialog>
))
