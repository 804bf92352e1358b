/*
 * Fills the shared swap form with nine piece cells and passes the parts it supplies on to
 * ChildrenDayExchangePanel.
 */
import { SwapForm } from '#/assets/kit/swap'
import { prefab } from '@/engine'
import { ChildrenDayExchangePanel } from '@/features/eventGames/fragments/ChildrenDayExchangePanel'

export default prefab(() => (
  <SwapForm
    name="ChildrenDayExchangePanel"
    panel={parts => <ChildrenDayExchangePanel {...parts} />}
    cells={9}
    cellName="piece"
    heading="fragment_owned"
  />
))
