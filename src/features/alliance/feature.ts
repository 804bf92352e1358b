/*
 * Plugs the alliance feature into the client as a side effect of being imported: it registers the
 * controller behind `service('alliance')`, a request for after login, the panels that can be
 * opened by name, and two entries of the main screen. The panel classes come in through `import
 * type`, so they serve type checking only and importing this module doesn't load their code. What
 * the main screen shows is decided in callbacks, which read the service and `DATA` when they are
 * called and not while this module loads.
 */
import { EventId } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { DATA } from '@/data'
import { provide, service } from '@/framework/service'
import { fetchAfterLogin, RequestId } from '@/net'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import { addToMainScreen, levelFromSetting } from '@/ui/slots'
import { AllianceController } from './AllianceController'
import type { AllianceChangeInfoPopup } from './form/AllianceChangeInfoPopup'
import type { AllianceColorPanel } from './form/AllianceColorPanel'
import type { AllianceSelectIconPopup } from './form/AllianceSelectIconPopup'
import type { AllianceMainOtherPopup } from './info/AllianceMainOtherPopup'
import type { AlliancePermissionPopup } from './info/AlliancePermissionPopup'
import type { AllianceApplyPopup } from './joining/AllianceApplyPopup'
import type { AllianceJoinPopup } from './joining/AllianceJoinPopup'
import type { AllianceRecommendPopup } from './joining/AllianceRecommendPopup'
import type { AllianceFirstJoinRewardPopup } from './main/AllianceFirstJoinRewardPopup'
import type { AllianceMainPanel } from './main/AllianceMainPanel'
import type { MailAllianceSendToAllPanel } from './main/MailAllianceSendToAllPanel'
import type { AllianceChangeRankPopup } from './members/AllianceChangeRankPopup'
import type { AllianceInvitePanel } from './members/AllianceInvitePanel'
import type { AllianceMemberManagePopup } from './members/AllianceMemberManagePopup'
import type { AllianceMemberPopup } from './members/AllianceMemberPopup'
import type { AllianceMemberRankPopup } from './rankings/AllianceMemberRankPopup'

// Passes a factory, so constructing the controller is left to the service registry.
provide('alliance', () => new AllianceController())

// Membership decides the parameters: an empty object inside an alliance, `null` outside one, where
// there is no reward list to ask for. The answer goes straight into the alliance data.
fetchAfterLogin(
  RequestId.Get_Alliance_Chat_Reward_List,
  () => (DATA.UserData.Alliance.isInAlliance() ? {} : null),
  ({ list }) => DATA.UserData.Alliance.UpdateChatRewardList(list),
)

/**
 * Each key is the name that callers open the panel by, and the type argument ties that name to its
 * class. Renaming a key therefore means changing the callers too. The prefab paths are plain
 * strings that the compiler can't check against the class, and not all of them start with
 * `alliance/`.
 */
const panels = describePanels({
  AllianceMainOtherPopup: panel<AllianceMainOtherPopup>('alliance/AllianceMainOtherPopup'),
  AllianceJoinPopup: panel<AllianceJoinPopup>('alliance/AllianceJoinPopup'),
  AllianceApplyPopup: panel<AllianceApplyPopup>('alliance/AllianceApplyPopup'),
  AllianceMemberPopup: panel<AllianceMemberPopup>('alliance/AllianceMemberPopup'),
  AllianceMemberManagePopup: panel<AllianceMemberManagePopup>('alliance/AllianceMemberManagePopup'),
  AllianceMemberRankPopup: panel<AllianceMemberRankPopup>({
    prefab: 'alliance/AllianceMemberRankPopup',
    isSnapshot: true,
  }),
  AllianceChangeRankPopup: panel<AllianceChangeRankPopup>('alliance/AllianceChangeRankPopup'),
  AllianceSelectIconPopup: panel<AllianceSelectIconPopup>('alliance/AllianceSelectIconPopup'),
  AllianceChangeInfoPopup: panel<AllianceChangeInfoPopup>('alliance/AllianceChangeInfoPopup'),
  AlliancePermissionPopup: panel<AlliancePermissionPopup>('alliance/AlliancePermissionPopup'),
  AllianceFirstJoinRewardPopup: panel<AllianceFirstJoinRewardPopup>('alliance/AllianceFirstJoinRewardPopup'),
  AllianceColorPanel: panel<AllianceColorPanel>('alliance/AllianceColorPanel'),
  AllianceMainPanel: panel<AllianceMainPanel>({
    prefab: 'alliance/AllianceMainPanel',
    openAnime: OpenAnime.None,
  }),
  AllianceRecommendPopup: panel<AllianceRecommendPopup>({
    prefab: 'alliance/AllianceRecommendPopup',
    openAnime: OpenAnime.None,
  }),
  MailAllianceSendToAllPanel: panel<MailAllianceSendToAllPanel>('ui/MailAllianceSendToAllPanel'),
  AllianceInvitePanel: panel<AllianceInvitePanel>('__subpack/AllianceInvitePanel'),
})

/**
 * Declaration merging adds the panels above to the shared `Panels` interface. Its content is
 * derived from `panels`, so a new entry there needs no second declaration here.
 */
declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

// The second entry refers to the first by its key, in `on`, so the two must be renamed together.
addToMainScreen({
  allianceBtn: {
    slot: 'foot',
    order: 3,
    icon: 'icon/shield',
    text: '101004',
    level: levelFromSetting(SETTING.alliancesLevel),
    when: () => service('alliance').isShowAllianceBtn(),
    redPoint: () => service('alliance').getAllianceTotalRedPoint(),
    events: [
      EventId.AllianceDataUpdate,
      EventId.AllianceHelpUpdate,
      EventId.AllianceShopStatus,
      EventId.AllianceScienceClick,
      EventId.AssemblyCreate,
      EventId.AssemblyDel,
      EventId.AssemblysUpdate,
    ],
    onTap: () => service('alliance').onAllianceBtnClick(),
  },
  allianceFirstJoinNode: {
    on: 'allianceBtn',
    prefab: 'hud/FirstJoinMark',
    // Tests whether the player has ever joined an alliance, not whether they are in one now, so
    // leaving an alliance doesn't by itself bring the mark back.
    when: () => !DATA.UserData.IsJoinedAllianceBefore,
  },
})
