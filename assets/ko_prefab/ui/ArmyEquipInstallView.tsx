/*
 * Builds the equipment page for the install positions, with an advice key in place of notes.
 */
import { EquipmentPage } from '#/assets/kit/equipment'
import { prefab } from '@/engine'
import { INSTALL_POSITIONS } from '@/features/equipment/rules'

export default prefab(() => (
  <EquipmentPage
    name="ArmyEquipInstallView"
    positions={INSTALL_POSITIONS}
    advice="e_PeltoEventType_ScienceEquip"
  />
))
