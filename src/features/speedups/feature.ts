/*
 * Describes the two speed-up panels by prefab and options, and merges their types into Panels so
 * that other code can name them with type checking.
 */
import { type Described, describePanels, panel } from '@/ui/panels'
import type { ArmySpeedPopup } from './ArmySpeedPopup'
import type { SpeedCDPanel } from './SpeedCDPanel'

const panels = describePanels({
  SpeedCDPanel: panel<SpeedCDPanel>({ prefab: 'ui/SpeedCDPanel', isSnapshot: true }),
  ArmySpeedPopup: panel<ArmySpeedPopup>({ prefab: 'ui/ArmySpeedPopup', initType: 1 }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
