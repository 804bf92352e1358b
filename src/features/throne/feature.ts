import { extendWorldMap, type TilePanel } from '@/features/world'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'

extendWorldMap(() => import('./map/onMap'))

const panels = describePanels({
  ThroneOfficialPopup: panel<[uid?: number, profile?: { nickname: string; avatarurl: string }]>(
    '__subpack/throne/ThroneOfficialPopup',
  ),
  ThroneOfficialInfoPopup: '__subpack/throne/ThroneOfficialInfoPopup',
  ThroneRankPopup: '__subpack/throne/ThroneRankPopup',
  ThroneGiftPopup: panel<[uid?: number]>('__subpack/throne/ThroneGiftPopup'),
  ThroneGiftRecordPopup: '__subpack/throne/ThroneGiftRecordPopup',
  ThroneManagePopup: '__subpack/throne/ThroneManagePopup',
  ThroneBuffListPopup: '__subpack/throne/ThroneBuffListPopup',
  ThroneGetBuffPopup: '__subpack/throne/ThroneGetBuffPopup',
  ThronePastKingsPopup: '__subpack/throne/ThronePastKingsPopup',
  ThroneHelpPopup: '__subpack/throne/ThroneHelpPopup',
  WorldThronePopup: panel<[...TilePanel, throneId?: number]>({
    prefab: '__subpack/throne/WorldThronePopup',
    openAnime: OpenAnime.GrowFast,
  }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
