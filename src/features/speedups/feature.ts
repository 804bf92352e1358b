import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'

const panels = describePanels({
  SpeedCDPanel: 'ui/SpeedCDPanel',
  ArmySpeedPopup: panel<[unitId: number | string]>({ prefab: 'ui/ArmySpeedPopup', initType: 1 }),
  ProductionArmyPanel: { prefab: 'ui/ProductionArmyPanel', openAnime: OpenAnime.None },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
