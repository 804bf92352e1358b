/*
 * Makes the event games known to the rest of the program: a service, a component on the canvas,
 * the activity views and the panels. All of this happens as a side effect of loading the module,
 * so it must be loaded before any of these are asked for by name. The panel classes are imported
 * as types only and therefore add no run-time import here, while the two rose classes are needed
 * as values.
 */
import { provide } from '@/framework/service'
import { addToCanvas } from '@/ui'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import { addActivityViews } from '@/ui/slots'
import type { ActivityReverseCardRewards } from './cards/ActivityReverseCardRewards'
import type { ActivityReverseCardTaskPanel } from './cards/ActivityReverseCardTaskPanel'
import type { ActivityReverseRewardPopupPanel } from './cards/ActivityReverseRewardPopupPanel'
import type { ChildrenDayExchangePanel } from './fragments/ChildrenDayExchangePanel'
import type { ActivityWarhammerDetailPanel } from './rallyBoss/ActivityWarhammerDetailPanel'
import type { ActivityValentineGivePanel } from './roses/ActivityValentineGivePanel'
import type { ActivityValentineRankComponent } from './roses/ActivityValentineRankComponent'
import type { ActivityValentineRankReward } from './roses/ActivityValentineRankReward'
import { BroadcastChoice } from './roses/BroadcastChoice'
import { RoseBroadcast } from './roses/RoseBroadcast'
import type { PrefabActivityRefugeePop } from './wheel/PrefabActivityRefugeePop'

// The name and the type must agree with the entry in `Services` that contract.ts declares. It
// takes a factory, so no instance is built on this line itself.
provide('valentineGifts', () => new BroadcastChoice())
addToCanvas(RoseBroadcast)

// Pairs the name of each activity view with the path of its prefab. Two of the names share
// prefabActivitySuperHero, so a change to that prefab affects both.
addActivityViews({
  ActivityLuckySpin: '__subpack/prefabActivityCasino',
  ActivityReverseCard: '__subpack/activity/prefabActivityReverseCard',
  ActivityValentine: 'activity/prefabActivityValentineNode',
  ActivityHammerBoss: '__subpack/prefabActivityWarhammerPanel',
  ActivitySummerExchange: 'activity/ActivitySummerExchangePrefab',
  ActivityChildrenDay: '__subpack/prefabActivityChildrenDay',
  ActivityAirDrop: '__subpack/prefabActivityAirDrop',
  ActivityRefugee: '__subpack/activity/prefabActivityRefugee',
  ActivitySuperHero: '__subpack/prefabActivitySuperHero',
  ActivityCrystle: '__subpack/prefabActivitySuperHero',
})

/**
 * The keys are the names that other code passes to `UI.OpenUI` and `UI.CloseUI`, so renaming one
 * means changing those calls too. A key may differ from its class, as with
 * ActivityValentineRankPanel; the type argument is what ties them together. A bare path serves for
 * a panel that needs no other options.
 */
const panels = describePanels({
  ActivityValentineRankPanel: panel<ActivityValentineRankComponent>({
    prefab: 'activity/prefabActivityValentineRank',
    isSnapshot: true,
  }),
  ActivityValentineGivePanel: panel<ActivityValentineGivePanel>('activity/prefabActivityValentineGive'),
  ActivityValentineRankRewardPanel: panel<ActivityValentineRankReward>(
    'activity/prefabActivityValentineRankReward',
  ),
  ActivityWarhammerDetail: panel<ActivityWarhammerDetailPanel>(
    '__subpack/prefabActivityWarhammerDetailPanel',
  ),
  PrefabActivityRefugeePop: panel<PrefabActivityRefugeePop>('__subpack/prefabActivityRefugeePop'),
  ActivityReverseRewardPopupPanel: panel<ActivityReverseRewardPopupPanel>({
    prefab: '__subpack/activity/prefabACGetReversePop',
    openAnime: OpenAnime.None,
  }),
  ChildrenDayExchangePanel: panel<ChildrenDayExchangePanel>({
    prefab: '__subpack/ChildrenDayExchangePanel',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'mining009', height: 655 },
  }),
  ActivityReverseCardTaskPanel: panel<ActivityReverseCardTaskPanel>({
    prefab: '__subpack/activity/prefabActivityReverseCardTask',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'turn_card_pannel002', width: 592, height: 950 },
  }),
  ActivityReverseCardRewards: panel<ActivityReverseCardRewards>({
    prefab: '__subpack/activity/prefabActivityReverseCardRewards',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'turn_card_pannel001', width: 592, height: 950 },
  }),
})

/**
 * Merges the panels described above into the shared interface. Its members are derived from the
 * constant, so a new entry there needs no second declaration here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
