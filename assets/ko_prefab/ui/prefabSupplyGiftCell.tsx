/*
 * Provides a bare column, 544 wide, with SupplyGiftCellComponent and no rows of its own.
 */
import { Column } from '#/assets/kit'
import { prefab } from '@/engine'
import { SupplyGiftCellComponent } from '@/features/gifts/supply/SupplyGiftCellComponent'

export default prefab(() => (
  <Column name="SupplyGiftCell" width={544} gap={14}>
    <SupplyGiftCellComponent />
  </Column>
))
