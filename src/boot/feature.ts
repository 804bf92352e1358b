/*
 * Describes the restart panel, with its prefab and UI type, and adds it to the typed `Panels`.
 */
import { type Described, describePanels, panel, UIType } from '@/ui/panels'
import type { RestartGame } from './reset/RestartGame'

const panels = describePanels({
  RestartGame: panel<RestartGame>({ prefab: 'ui/RestartGame', uiType: UIType.TYPE_TIPS }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
