import { SceneName } from '@/boot/scenes'
import { EventId } from '@/core/const'
import { DATA } from '@/data'
import { findService, service } from '@/framework/service'
import type { ButtonEntry } from '@/ui/slots'
import { buildingList } from './buildingList'

/** The main screen's button that opens the build bar. */
export const buildButton: ButtonEntry = {
  slot: 'foot',
  order: 0,
  icon: 'icon/hammer',
  text: 'main_build',
  scene: SceneName.HOME,
  hiddenInTutorial: true,
  redPoint: () => hasNewBuilding() && 'new',
  events: [EventId.Building_Update],
  onTap() {
    const analytics = service('analytics')
    if (service('tutorial').UIGuideStep === 1) analytics.PostUserGuide({ guideid: '7501' })
    if (findService('taskGuide')?.CurrGuideData?.id === 3801) analytics.PostUserGuide({ guideid: '7600' })
    buildingList.ShowView()
  },
}

/** Whether a unique building is available at the player's level and not built yet. */
const hasNewBuilding = () =>
  buildingList.GetBuildingList().some(row => row.build_count === 1 && row.player_level <= DATA.UserData.Level)
