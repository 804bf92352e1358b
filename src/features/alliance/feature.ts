import { EventId, GameDefine } from '@/core/const'
import { DATA } from '@/data'
import type { AllianceData } from '@/data/alliance'
import { provide, service } from '@/framework/service'
import { type Described, describePanels, OpenAnime, panel } from '@/ui/panels'
import { addToMainScreen, levelFromSetting } from '@/ui/slots'
import { AllianceController } from './AllianceController'

provide('alliance', () => new AllianceController())

const panels = describePanels({
  AllianceMainOtherPopup: panel<[alliance: AllianceData]>('alliance/AllianceMainOtherPopup'),
  AllianceJoinPopup: 'alliance/AllianceJoinPopup',
  AllianceApplyPopup: 'alliance/AllianceApplyPopup',
  AllianceMemberPopup: panel<[allianceId: number, view?: number, buildId?: number | string]>(
    'alliance/AllianceMemberPopup',
  ),
  AllianceMemberManagePopup: 'alliance/AllianceMemberManagePopup',
  AllianceMemberRankPopup: panel<[allianceId?: number, tab?: number]>('alliance/AllianceMemberRankPopup'),
  AllianceChangeRankPopup: 'alliance/AllianceChangeRankPopup',
  AllianceSelectIconPopup: 'alliance/AllianceSelectIconPopup',
  AllianceChangeInfoPopup: 'alliance/AllianceChangeInfoPopup',
  AlliancePermissionPopup: 'alliance/AlliancePermissionPopup',
  AllianceFirstJoinRewardPopup: 'alliance/AllianceFirstJoinRewardPopup',
  AllianceColorPanel: 'alliance/AllianceColorPanel',
  AllianceMainPanel: { prefab: 'alliance/AllianceMainPanel', openAnime: OpenAnime.None },
  AllianceRecommendPopup: { prefab: 'alliance/AllianceRecommendPopup', openAnime: OpenAnime.None },
  AllianceInvitePanel: '__subpack/AllianceInvitePanel',
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}

addToMainScreen({
  allianceBtn: {
    slot: 'foot',
    order: 3,
    icon: 'icon/shield',
    text: '101004',
    switch: GameDefine.FunctionKey.Alliance,
    level: levelFromSetting(9903),
    redPoint: () => !DATA.UserData.IsJoinedAllianceBefore || service('alliance').getAllianceTotalRedPoint(),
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
})
