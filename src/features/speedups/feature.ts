import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import type { ArmySpeedPopup } from './ArmySpeedPopup'
import type { SpeedCDPanel } from './SpeedCDPanel'

const panels = describePanels({
  SpeedCDPanel: panel<SpeedCDPanel>('ui/SpeedCDPanel'),
  ArmySpeedPopup: panel<ArmySpeedPopup>({ prefab: 'ui/ArmySpeedPopup', initType: 1 }),
  ProductionArmyPanel: { prefab: 'ui/ProductionArmyPanel', openAnime: OpenAnime.None },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
