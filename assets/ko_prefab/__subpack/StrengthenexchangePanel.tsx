/*
 * Configures the shared swap form with four ore cells and spreads the parts it supplies into the
 * panel component.
 */
import { SwapForm } from '#/assets/kit/swap'
import { prefab } from '@/engine'
import { StrengthenexchangePanel } from '@/features/mining/exchange/StrengthenexchangePanel'

export default prefab(() => (
  <SwapForm
    name="StrengthenexchangePanel"
    panel={parts => <StrengthenexchangePanel {...parts} />}
    cells={4}
    cellName="ore"
    heading="mining_owned"
  />
))
