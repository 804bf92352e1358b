/*
 * Connects the activities to the rest of the program through registrations that run when the
 * module loads. It provides the controller, has the activity data fetched after login and stored
 * there, names the panels and the views with their prefabs, and adds three buttons to the main
 * screen. Data flows from the login reply into the controller, which the conditions of the two
 * activity buttons then ask. A tap opens a panel by a name from the table here.
 */
import { SceneName } from '@/boot/scenes'
import { EventId, GameDefine } from '@/core/const'
import { provide, service } from '@/framework/service'
import { fetchAfterLogin, RequestId } from '@/net'
import { UI } from '@/ui'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType, UIType } from '@/ui/panels'
import { addActivityViews, addToMainScreen } from '@/ui/slots'
import type { IntroductingPanel } from './banners/IntroductingPanel'
import type { ExchangeNumSelectComponent } from './exchange/ExchangeNumSelectComponent'
import type { ActivityComponent } from './hub/ActivityComponent'
import type { FestivalHub } from './hub/FestivalHub'
import { tabsOf } from './hub/tabs'
import { ActivityController } from './model/ActivityController'
import { hasAccountTab } from './model/visibility'
import type { ActivityDetail } from './ranks/ActivityDetail'
import type { ActivityRankListCompent } from './ranks/ActivityRankListCompent'
import type { ActivityRewardRankListCompent } from './ranks/ActivityRewardRankListCompent'
import type { ActivityAddUpCharge } from './recharge/ActivityAddUpCharge'
import { showsAddUpCharge } from './recharge/addUpButton'
import type { FriendInviteDetail } from './sharing/FriendInviteDetail'
import type { FavWxPanel, PublicAddressPanel } from './sharing/howToPanels'
import type { ShareFailTip } from './sharing/ShareFailTip'

provide('activity', () => new ActivityController())

// The request carries no parameters. The service is looked up only when the reply is handed over,
// not while this module loads.
fetchAfterLogin(
  RequestId.GET_ACTIVITY_DATA,
  () => ({}),
  data => service('activity').storeActivityData(data),
)

/**
 * The panel classes are imported as types only, so this table ties each name to its class without
 * loading that class at run time.
 */
const panels = describePanels({
  PublicAddressPanel: panel<PublicAddressPanel>('ui/PublicAddressPanel'),
  FavWxPanel: panel<FavWxPanel>('ui/FavWxPanel'),
  ActivityRankPanel: panel<ActivityRankListCompent>({
    prefab: 'activity/prefabActivityRankListNode',
    isSnapshot: true,
  }),
  ActivityRewardRankPanel: panel<ActivityRewardRankListCompent>('activity/prefabActivityRewardRankListNode'),
  ActivityDeatilPanel: panel<ActivityDetail>('activity/prefabActivityDetail'),
  ActivityExchangeSelectPanel: panel<ExchangeNumSelectComponent>('activity/prefabExchangeNumSelect'),
  ActivityPanel: panel<ActivityComponent>({
    prefab: 'activity/prefabActivity',
    initType: 1,
  }),
  AddUpChargePanel: panel<ActivityAddUpCharge>('__subpack/activity/prefabAddUpChargePop'),
  IntroductingPanel: panel<IntroductingPanel>({
    prefab: '__subpack/IntroductingPanel',
    uiType: UIType.TYPE_TOP,
    openAnime: OpenAnime.None,
  }),
  ActivityPanelNew: panel<FestivalHub>({
    prefab: 'activity/prefabActivityNew',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen, icon: 'lantern' },
  }),
  ShareFailTip: panel<ShareFailTip>('__subpack/prefabShareFailTip'),
  FriendInviteDetail: panel<FriendInviteDetail>({
    prefab: '__subpack/prefabFriendInviteDetail',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'recruit_mission002', width: 596, height: 950 },
  }),
})

/**
 * Derives the entries from the table above, so a new panel is added in one place and its name and
 * type can't drift apart.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

// Maps the names of views to prefabs. Names may share one: `ActivityDailyPurchace` and
// `ActivityDailyRank` both use the target list. The spelling belongs to the key, so changing it
// registers another name.
addActivityViews({
  ActivityDailyPurchace: 'activity/prefabActivityTargetListNode',
  ActivityDailyRank: 'activity/prefabActivityTargetListNode',
  ActivitySevenPurchace: 'activity/prefabActivitySevenDayRechargeNode',
  SevenDayReward: 'activity/prefabActivitySevenDayReward',
  RechargeDouble: 'activity/prefabActivityRechargeDouble',
  ActivityShow: 'activity/prefabActivityShow',
  ActivityExchange: 'activity/prefabActivityExchangeNode',
  ActivityRecallTask: 'activity/ActivityRecallTask',
  ActivityRecallExchange: 'activity/ActivityRecallExchange',
  ActivityKingTask: 'activity/ActivityKingTask',
  ActivitySummerDailyPurchace: 'activity/ActivitySummerPrefab',
  ActivitySummerBoss: 'activity/ActivityMasterHagenPrefab',
  ActivityShareBox: 'activity/prefabActivityShareBox',
  ActivityFriendIncite: 'activity/prefabActivityFriendInvite',
  ActivityEveryReward: '__subpack/prefabActivityEveryDayReward',
  PublicAddress: 'activity/prefabActivityAddressPanel',
  FavWx: 'activity/prefabActivityFavWxPanel',
  ThroneBattle: '__subpack/prefabActivityThrone',
})

/**
 * All three buttons list this event; `addUpChargeNode` adds two more to it.
 */
const events = [EventId.ACTIVITY_ICON_UPDATE] as const

addToMainScreen({
  activityBtnNode: {
    slot: 'right',
    order: 10,
    icon: 'icon/trophy',
    text: 'main_events',
    events,
    // An account tab is enough to show the button, even while no activity is open.
    when: () => service('activity').isActivityOpen() || hasAccountTab(),
    onTap: () => UI.OpenUI('ActivityPanel', null, '0'),
  },
  addUpChargeNode: {
    slot: 'offers',
    order: 25,
    icon: 'icon/chest2',
    text: 'main_gold_trail',
    scene: SceneName.HOME,
    switch: GameDefine.FunctionKey.new_player_icon_show,
    events: [...events, EventId.Exchange_Update, 'FIRSTCHARGEBENEFITDATACHANGE'],
    when: showsAddUpCharge,
    onTap: () => UI.OpenUI('AddUpChargePanel'),
  },
  activity1BtnNode: {
    slot: 'right',
    order: 11,
    icon: 'icon/lantern',
    text: 'festivalActivities',
    events,
    // Both parts must hold: if activities are open but `tabsOf(1)` finds no tab, this button stays
    // hidden while the one for `ActivityPanel` shows.
    when: () => service('activity').isActivityOpen() && tabsOf(1).length > 0,
    // Passes as text the same number that the condition gives to `tabsOf`; the other activity
    // button passes '0' in this place.
    onTap: () => UI.OpenUI('ActivityPanelNew', null, '1'),
  },
})
