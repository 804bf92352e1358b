import type { PanelName } from '@/ui/panels'

/** What only members may use. These panels close when the player leaves the alliance, however deep he is in them. */
export const MEMBERS_PANELS: readonly PanelName[] = [
  'AllianceChangeInfoPopup',
  'AllianceSelectIconPopup',
  'AllianceColorPanel',
  'AlliancePermissionPopup',
  'AllianceChangeRankPopup',
  'MailAllianceSendToAllPanel',
  'AllianceAssemlbyPanel',
  'AssemblyBattleRecordPanel',
  'AllianceHelpPanel',
  'AllianceShopPanel',
  'AllianceSciencePanel',
  'AllianceDonateConfirmPanel',
  'AllianceTerritoryMainPanel',
  'AllianceBuildingPanel',
  'AllianceFortressTroopPanel',
  'AllianceBossPopup',
  'WorldFunctionTile',
]
