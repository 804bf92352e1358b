import { type Described, describePanels } from '@/ui/panels'

const panels = describePanels({
  ArmyEquipListPopup: 'ui/ArmyEquipListPopup',
  ArmyEquipUpgradePopup: 'ui/ArmyEquipUpgradePopup',
  ArmyEquipComposePopup: 'ui/ArmyEquipComposePopup',
  ArmyEquipInstalledPopup: 'ui/ArmyEquipInstalledPopup',
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
