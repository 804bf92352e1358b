/*
 * Builds the luxury gift offer from the same kit pieces, but passes SupplyOffer no picture.
 */
import { SupplyOffer, supplyParts } from '#/assets/kit/gifts/supply'
import { prefab } from '@/engine'
import { LuxuryGiftSection } from '@/features/gifts/supply/paidSections'

export default prefab(() => {
  const parts = supplyParts()
  return (
    <SupplyOffer name="luxuryGift" parts={parts}>
      <LuxuryGiftSection {...parts} />
    </SupplyOffer>
  )
})
