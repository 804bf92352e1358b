/*
 * Registers the panel of the grow road and puts its button on the main screen. The badge of the
 * button uses the same two counts as the badges on the panel's tabs, so the numbers agree.
 */
import { EventId, GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { UI } from '@/ui'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import { addToMainScreen, levelFromSetting } from '@/ui/slots'
import type { GrowRoadPrefab } from './GrowRoadPrefab'
import { waitingStages, waitingTasks } from './waiting'

const panels = describePanels({
  growRoadPrefab: panel<GrowRoadPrefab>({
    prefab: '__subpack/GrowRoad/growRoadPrefab',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, icon: 'trophy' },
    isSnapshot: true,
  }),
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  growRoadNode: {
    slot: 'left',
    order: 30,
    icon: 'icon/flag',
    text: 'grow_003',
    level: levelFromSetting(SETTING.growRoadLevel, 5),
    switch: GameDefine.FunctionKey.grow_road,
    events: [EventId.PlayerLevelUp],
    everySecond: true,
    // A stage whose free reward and pass reward are both waiting counts twice: with one such stage
    // and two waiting tasks the sum is 4.
    redPoint: () => waitingTasks() + waitingStages(),
    onTap: () => UI.OpenUI('growRoadPrefab'),
  },
})
