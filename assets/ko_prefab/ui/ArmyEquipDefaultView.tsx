/*
 * Builds the equipment page for the upgrade positions, with three notes.
 */
import { EquipmentPage } from '#/assets/kit/equipment'
import { prefab } from '@/engine'
import { UPGRADE_POSITIONS } from '@/features/equipment/rules'

export default prefab(() => (
  <EquipmentPage
    name="ArmyEquipDefaultView"
    positions={UPGRADE_POSITIONS}
    notes={['112029', '112030', '112031']}
  />
))
