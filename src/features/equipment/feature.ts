/*
 * Hooks the equipment feature into the program: it provides `equipmentHints` as a service, so that
 * other features can ask for hints without importing the rules, and describes the four popups with
 * their prefabs.
 */
import { provide } from '@/framework/service'
import { type Described, describePanels, panel } from '@/ui/panels'
import type { ArmyEquipComposePopup } from './popups/ArmyEquipComposePopup'
import type { ArmyEquipInstalledPopup } from './popups/ArmyEquipInstalledPopup'
import type { ArmyEquipListPopup } from './popups/ArmyEquipListPopup'
import type { ArmyEquipUpgradePopup } from './popups/ArmyEquipUpgradePopup'
import { equipmentHints } from './rules'

provide('equipmentHints', () => equipmentHints)

const panels = describePanels({
  ArmyEquipListPopup: panel<ArmyEquipListPopup>('ui/ArmyEquipListPopup'),
  ArmyEquipUpgradePopup: panel<ArmyEquipUpgradePopup>('ui/ArmyEquipUpgradePopup'),
  ArmyEquipComposePopup: panel<ArmyEquipComposePopup>('ui/ArmyEquipComposePopup'),
  ArmyEquipInstalledPopup: panel<ArmyEquipInstalledPopup>('ui/ArmyEquipInstalledPopup'),
})

/**
 * Merges the popups described above into the shared `Panels` type under the same names.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
