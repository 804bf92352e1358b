/*
 * Builds the advance gift offer, with AdvanceGiftSection and the SupplyOffer around it sharing one
 * set of refs from supplyParts.
 */
import { SupplyOffer, supplyParts } from '#/assets/kit/gifts/supply'
import { prefab } from '@/engine'
import { AdvanceGiftSection } from '@/features/gifts/supply/paidSections'

export default prefab(() => {
  const parts = supplyParts()
  return (
    <SupplyOffer name="advanceGift" parts={parts} picture="exchange/advance">
      <AdvanceGiftSection {...parts} />
    </SupplyOffer>
  )
})
