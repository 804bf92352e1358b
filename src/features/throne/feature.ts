/*
 * Hooks the throne into the rest of the program: its tiles into the world map, the attack as a
 * lazy service, and its popups into the panel table. The popup classes are imported as types only,
 * and the map code and controller come through dynamic imports, so none of them is loaded just by
 * running these registrations.
 */
import { extendWorldMap } from '@/features/world'
import { provideLazily } from '@/framework/service'
import type { BaseUI } from '@/ui'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import type { ThroneGiftPopup } from './gifts/ThroneGiftPopup'
import type { ThroneGiftRecordPopup } from './gifts/ThroneGiftRecordPopup'
import type { ThronePastKingsPopup } from './history/ThronePastKingsPopup'
import type { ThroneBuffListPopup } from './kingdom/ThroneBuffListPopup'
import type { ThroneGetBuffPopup } from './kingdom/ThroneGetBuffPopup'
import type { ThroneManagePopup } from './kingdom/ThroneManagePopup'
import type { ThroneOfficialInfoPopup } from './officials/ThroneOfficialInfoPopup'
import type { ThroneOfficialPopup } from './officials/ThroneOfficialPopup'
import type { ThroneRankPopup } from './war/ThroneRankPopup'
import type { WorldThronePopup } from './war/WorldThronePopup'

extendWorldMap(() => import('./map/onMap'))
// The name has to match the key declared in `LazyServices` in contract.ts. The last function picks
// the service out of the module once that has loaded.
provideLazily(
  'attackThrone',
  () => import('./ThroneController'),
  code => code.THRONE.doAttack,
)

/**
 * Each type argument is the class that the panel's prefab carries; the help popup has no class of
 * its own and uses `BaseUI`.
 */
const panels = describePanels({
  ThroneOfficialPopup: panel<ThroneOfficialPopup>('__subpack/throne/ThroneOfficialPopup'),
  ThroneOfficialInfoPopup: panel<ThroneOfficialInfoPopup>('__subpack/throne/ThroneOfficialInfoPopup'),
  ThroneRankPopup: panel<ThroneRankPopup>({ prefab: '__subpack/throne/ThroneRankPopup', isSnapshot: true }),
  ThroneGiftPopup: panel<ThroneGiftPopup>('__subpack/throne/ThroneGiftPopup'),
  ThroneGiftRecordPopup: panel<ThroneGiftRecordPopup>('__subpack/throne/ThroneGiftRecordPopup'),
  ThroneManagePopup: panel<ThroneManagePopup>('__subpack/throne/ThroneManagePopup'),
  ThroneBuffListPopup: panel<ThroneBuffListPopup>('__subpack/throne/ThroneBuffListPopup'),
  ThroneGetBuffPopup: panel<ThroneGetBuffPopup>('__subpack/throne/ThroneGetBuffPopup'),
  ThronePastKingsPopup: panel<ThronePastKingsPopup>('__subpack/throne/ThronePastKingsPopup'),
  ThroneHelpPopup: panel<BaseUI>('__subpack/throne/ThroneHelpPopup'),
  WorldThronePopup: panel<WorldThronePopup>({
    prefab: '__subpack/throne/WorldThronePopup',
    openAnime: OpenAnime.GrowFast,
  }),
})

declare module '@/ui/panels' {
  // Declaration merging puts the names above into the shared `Panels`, so an entry added to
  // `panels` needs no second declaration here.
  interface Panels extends Described<typeof panels> {}
}
