/*
 * Registers the territory feature with the rest of the game when it is loaded: two extensions of
 * the world map, a request after login and five panels. The panel classes are imported as types
 * and the extensions through functions, so loading this module doesn't load their code.
 */
import { DATA } from '@/data'
import { extendWorldMap } from '@/features/world'
import { callAfterLogin } from '@/net'
import { type Described, describePanels, panel } from '@/ui/panels'
import type { AllianceBossPopup } from './boss/AllianceBossPopup'
import type { AllianceBuildingPanel } from './building/AllianceBuildingPanel'
import type { AllianceFortressTroopPanel } from './building/AllianceFortressTroopPanel'
import type { AllianceTerritoryMainPanel } from './list/AllianceTerritoryMainPanel'
import type { WorldFunctionTile } from './map/WorldFunctionTile'

extendWorldMap(() => import('./map/onMap'))
extendWorldMap(() => import('./placing/onMap'))

// `ended` has to be passed on both ways: handed to the request, or called at once for a player
// without an alliance.
callAfterLogin(ended => {
  const { Alliance } = DATA.UserData
  if (Alliance.isInAlliance()) Alliance.territoryData.sendCmdGetTerritoryInfo(ended)
  else ended()
})

const panels = describePanels({
  AllianceTerritoryMainPanel: panel<AllianceTerritoryMainPanel>('alliance/AllianceTerritoryMainPanel'),
  AllianceBuildingPanel: panel<AllianceBuildingPanel>('alliance/AllianceBuildingPanel'),
  AllianceFortressTroopPanel: panel<AllianceFortressTroopPanel>('alliance/AllianceFortressTroopPanel'),
  AllianceBossPopup: panel<AllianceBossPopup>('alliance/AllianceBossPopup'),
  WorldFunctionTile: panel<WorldFunctionTile>('world/WorldFunctionTile'),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
