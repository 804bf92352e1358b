/*
 * Registers what the event features bring to the UI as the module loads: a component on the canvas
 * and a table of panels. It has to be imported before anything opens one of these panels by name.
 */
import { addToCanvas } from '@/ui'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType } from '@/ui/panels'
import { RoseBroadcast } from './roses/RoseBroadcast'

addToCanvas(RoseBroadcast)

/**
 * A key is the name that callers pass to `UI.OpenUI`. The tuple in `panel<...>` types the
 * arguments, such as the uid that opens ActivityValentineGivePanel.
 */
const panels = describePanels({
  ActivityValentineRankPanel: 'activity/prefabActivityValentineRank',
  ActivityValentineGivePanel: panel<[uid: string]>('activity/prefabActivityValentineGive'),
  ActivityValentineRankRewardPanel: 'activity/prefabActivityValentineRankReward',
  ActivityWarhammerDetail: '__subpack/prefabActivityWarhammerDetailPanel',
  PrefabActivityRefugeePop: panel<[itemId?: number]>('__subpack/prefabActivityRefugeePop'),
  ActivityReverseRewardPopupPanel: {
    prefab: '__subpack/activity/prefabACGetReversePop',
    openAnime: OpenAnime.None,
  },
  ChildrenDayExchangePanel: {
    prefab: '__subpack/ChildrenDayExchangePanel',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'mining009', height: 655 },
  },
  ActivityReverseCardTaskPanel: {
    prefab: '__subpack/activity/prefabActivityReverseCardTask',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'turn_card_pannel002', width: 592, height: 950 },
  },
  ActivityReverseCardRewards: {
    prefab: '__subpack/activity/prefabActivityReverseCardRewards',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'turn_card_pannel001', width: 592, height: 950 },
  },
})

/**
 * Derives the names and argument types from the table above, so a new panel needs no second entry
 * here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
