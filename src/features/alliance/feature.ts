import type { UserData } from '@/data'
import { type Described, describePanels, OpenAnime, panel, UIType } from '@/ui/panels'

const panels = describePanels({
  AllianceMainOtherPopup: 'alliance/AllianceMainOtherPopup',
  AllianceJoinPopup: 'alliance/AllianceJoinPopup',
  AllianceApplyPopup: 'alliance/AllianceApplyPopup',
  AllianceMemberPopup: 'alliance/AllianceMemberPopup',
  AllianceMemberManagePopup: 'alliance/AllianceMemberManagePopup',
  AllianceMemberRankPopup: 'alliance/AllianceMemberRankPopup',
  AllianceChangeRankPopup: 'alliance/AllianceChangeRankPopup',
  AllianceSelectIconPopup: 'alliance/AllianceSelectIconPopup',
  AllianceChangeInfoPopup: 'alliance/AllianceChangeInfoPopup',
  AlliancePermissionPopup: 'alliance/AlliancePermissionPopup',
  AllianceFirstJoinRewardPopup: 'alliance/AllianceFirstJoinRewardPopup',
  AllianceAssemlbyPanel: 'alliance/AllianceAssemlbyPanel',
  AllianceAssemlbyDetailPanel: panel<[rally: UserData['AllianceAssemlbyDatas'][number]]>(
    'alliance/AllianceAssemblyDetailPanel',
  ),
  AllianceHelpPanel: 'alliance/AllianceHelpPanel_New',
  AllianceColorPanel: 'alliance/AllianceColorPanel',
  AllianceAssistanceRecordPanel: 'alliance/AllianceAssistanceRecordPanel',
  AllianceAssistancesPanel: 'alliance/AllianceAssistancesPanel',
  AssemblyBattleRecordPanel: 'alliance/AssemblyBattleRecordPanel',
  AllianceWelfarePanel: 'alliance/AllianceWelfarePanel',
  AllianceSciencePanel: 'alliance/AllianceSciencePanel',
  AllianceSciencePopup: 'alliance/AllianceSciencePopup',
  AllianceShopPanel: 'alliance/AllianceShopPanel',
  AllianceTerritoryMainPanel: 'alliance/AllianceTerritoryMainPanel',
  AllianceFortressTroopPanel: 'alliance/AllianceFortressTroopPanel',
  AllianceBuildingPanel: 'alliance/AllianceBuildingPanel',
  AllianceBossPopup: 'alliance/AllianceBossPopup',
  AllianceMainPanel: { prefab: 'alliance/AllianceMainPanel', openAnime: OpenAnime.None },
  AllianceRecommendPopup: { prefab: 'alliance/AllianceRecommendPopup', openAnime: OpenAnime.None },
  AllianceInvitePanel: '__subpack/AllianceInvitePanel',
  AllianceDonateConfirmPanel: {
    prefab: 'ui/AllianceDonateConfirmPanel',
    uiType: UIType.TYPE_TIPS,
    openAnime: OpenAnime.GrowOnly,
  },
})

declare module '@/ui/panels' {
  interface Panels extends Described<typeof panels> {}
}
