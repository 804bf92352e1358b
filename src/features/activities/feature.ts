import { provide } from '@/framework/service'
import { UI } from '@/ui'
import { type Described, describePanels, OpenAnime, panel, UIDataFrameType, UIType } from '@/ui/panels'
import { addToMainScreen } from '@/ui/slots'
import { ActivityController } from './model/ActivityController'

provide('activity', () => new ActivityController())

const panels = describePanels({
  SignPanel: 'ui/SignPanel',
  WelcomeRewardPanel: 'ui/prefabWelcomeReward',
  PublicAddressPanel: 'ui/PublicAddressPanel',
  FavWxPanel: 'ui/FavWxPanel',
  ActivityRankPanel: panel<[places: object[], title: string, counted: string]>(
    'activity/prefabActivityRankListNode',
  ),
  ActivityRewardRankPanel: 'activity/prefabActivityRewardRankListNode',
  ActivityDeatilPanel: panel<[activityId: number, standing: object]>('activity/prefabActivityDetail'),
  ActivityExchangeSelectPanel: 'activity/prefabExchangeNumSelect',
  ActivityPanel: panel<[tab?: { activityId: number }, group?: string]>({
    prefab: 'activity/prefabActivity',
    initType: 1,
  }),
  AddUpChargePanel: '__subpack/activity/prefabAddUpChargePop',
  IntroductingPanel: {
    prefab: '__subpack/IntroductingPanel',
    uiType: UIType.TYPE_TOP,
    openAnime: OpenAnime.None,
  },
  ActivityPanelNew: {
    prefab: 'activity/prefabActivityNew',
    openAnime: OpenAnime.None,
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Screen },
  },
  FriendInviteDetail: {
    prefab: '__subpack/prefabFriendInviteDetail',
    initType: 1,
    frameOptions: { frame: UIDataFrameType.Dialog, title: 'recruit_mission002', width: 596, height: 950 },
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  activityBtnNode: {
    slot: 'right',
    order: 10,
    icon: 'icon/trophy',
    text: 'main_events',
    onTap: () => UI.OpenUI('ActivityPanel', undefined, '2'),
  },
})
