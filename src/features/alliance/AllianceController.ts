import type { AllianceInfo } from '#/protocol/alliance'
import { AllianceMsgs, EventId, GameDefine, SubPackMsgs } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { setting, TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { AllianceAuthorityType, AllianceData, badgePath, rankHolds } from '@/data/alliance'
import { EVENT } from '@/framework/events'
import { NET, type Reply, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { AcceptAllianceMoveInvite } from './members/moveInvite'
import { MEMBERS_PANELS } from './membersPanels'

const { FunctionKey, LocalDataKey } = GameDefine

/** The tips for the statuses with which the server refuses founding, applying and answering applications. */
const ERROR_TEXTS: Record<number, string | undefined> = {
  2201: '100401',
  2202: '100402',
  2203: '100403',
  2204: '100404',
  2205: '100405',
  2206: '100406',
  2207: '100398',
  2209: '100407',
  2210: '100408',
  2211: '100409',
  2215: '100410',
  2250: '100411',
  2251: '100412',
}

/** Opens alliances, enters and leaves one, and answers what the player may do and what waits for him in his own. */
export class AllianceController {
  readonly AcceptAllianceMoveInvite = AcceptAllianceMoveInvite

  /** How many applications wait. */
  get applyCount(): number {
    return DATA.UserData.AllianceApplyCount
  }

  // ── ways in and out ──

  isShowAllianceBtn(): boolean {
    const level = setting(SETTING.alliancesLevel, Infinity)
    return DATA.UserData.FunctionOn(FunctionKey.Alliance) && DATA.UserData.Level >= level
  }

  onAllianceBtnClick(): void {
    this.tryOpenMyAllianceMainView()
  }

  /** Opens the player's alliance, or the list of those that he may join. */
  tryOpenMyAllianceMainView(): void {
    NET.send(RequestId.ALLIANCE_GET_INFO, {}, ({ data }) => {
      if (!data) return
      DATA.UserData.UpdateAllianceInfo(data.allianceInfo)
      DATA.UserData.GetAllianceExchangesByTypeHandler()
      if (data.allianceInfo) UI.OpenUI('AllianceMainPanel')
      else UI.OpenUI('AllianceJoinPopup')
    })
  }

  /** Opens an alliance's card, or the main panel if it is the player's own. */
  tryOpenOtherAllianceInfoView(allianceId: number | string): void {
    NET.send(RequestId.ALLIANCE_GET_INFO, { allianceId }, ({ data }) => {
      if (!data?.allianceInfo) return
      const alliance = new AllianceData(data.allianceInfo)
      if (alliance.Aid === DATA.UserData.Alliance.Aid) UI.OpenUI('AllianceMainPanel')
      else this.showCard(alliance)
    })
  }

  /** In place of another alliance's card. A second tap on a row brings a second answer, which changes nothing. */
  private showCard(alliance: AllianceData) {
    const { topPanel } = UI
    const isOpen = topPanel?.node === UI.getUIByUIData('AllianceMainOtherPopup')
    if (!isOpen || topPanel?._para?.[0].Aid !== alliance.Aid) UI.openAnew('AllianceMainOtherPopup', alliance)
  }

  /** Joins or applies, and says nothing unless the player is let in. */
  JoinAlliance(allianceId: number | string): void {
    NET.send(RequestId.ALLIANCE_APPLY, { allianceId }, ({ data }) => {
      if (data?.allianceInfo) this.enterAlliance(data.allianceInfo)
    })
  }

  /** The player has joined or founded it just now. The tip takes the alliance's name. */
  enterAlliance(info: AllianceInfo, tipId = '100370'): void {
    this.becomeMember(info)
    tip(tipId, info.basic.name)
  }

  /** What all ways into an alliance have in common, an accepted application too. */
  becomeMember(info: AllianceInfo): void {
    const { UserData } = DATA
    UserData.UpdateAllianceInfo(info)
    UserData.UpdateAlliacneAssemly()
    AllianceMsgs.send(AllianceMsgs.Names.AllianceMsgCloseJoinView)
    UI.OpenUI('AllianceMainPanel')
    EVENT.emit(EventId.AllianceDataUpdate)
  }

  /** Lets the chat follow the player at once. After the other ways in it does so when its window opens. */
  joinChatRoom(): void {
    callChat('joinCountryAndAllianceChatRoom')
  }

  /** Every road out ends here: leaving, dissolving and being expelled, also while the player was offline. */
  leaveAlliance(): void {
    DATA.UserData.clearAllianceInfo()
    callChat('leaveAllianceRoom')
    AllianceMsgs.send(AllianceMsgs.Names.AllianceMsgCloseMainView)
    AllianceMsgs.send(AllianceMsgs.Names.AllianceMsgCloseMemberView)
    for (const panel of MEMBERS_PANELS) UI.CloseUI(panel)
    EVENT.emit(EventId.AllianceDataUpdate)
  }

  checkPopFirstJoinReward(): void {
    if (DATA.UserData.IsJoinedAllianceBefore) return
    DATA.UserData.IsJoinedAllianceBefore = true
    UI.OpenUI('AllianceFirstJoinRewardPopup')
    EVENT.emit(EventId.MainUI_Update)
  }

  /** Words the refusal of an application or a form by its status. */
  showErrorMsgById(reply: Reply<unknown>, otherwise?: string): void {
    reply.explain(ERROR_TEXTS[reply.status] ?? otherwise)
  }

  isHasPermission(id: AllianceAuthorityType): boolean {
    return rankHolds(TABLE.getTableDataById('league_rank', id), DATA.UserData.Alliance.Rank)
  }

  getTerritoryInfo(): void {
    const { Alliance } = DATA.UserData
    if (Alliance.isInAlliance()) Alliance.territoryData.sendCmdGetTerritoryInfo()
  }

  getIconPathByIdx(index: number): string {
    return badgePath(index)
  }

  // ── red points ──

  getAllianceTotalRedPoint(): number {
    return (
      this.applicationsToAnswer() +
      this.helpsWaiting() +
      DATA.UserData.AllianceAssemlbyDatas.length +
      Number(this.haveAllianceShopRefresh()) +
      Number(!this.isClickAllianceScienceToday())
    )
  }

  applicationsToAnswer(): number {
    return this.isHasPermission(AllianceAuthorityType.ManageApply) ? Math.max(this.applyCount, 0) : 0
  }

  /** The others' requests, and the player's own if its coins wait. */
  helpsWaiting(): number {
    return DATA.UserData.Alliance.AllianceHelpList.length + Number(this.haveAllianceHelp())
  }

  haveAllianceHelp(): boolean {
    return DATA.UserData.Alliance.haveAllianceHelp()
  }

  haveAllianceShopRefresh(): boolean {
    return DATA.UserData.FunctionOn(FunctionKey.AllianceShop) && DATA.UserData.Alliance.shopData.new
  }

  isClickAllianceScienceToday(): boolean {
    if (!DATA.UserData.FunctionOn(FunctionKey.AllianceScience)) return true
    return DATA.UserData.getLocalData(LocalDataKey.ClickAllianceScienceDay, 0) === GameTools.GetTimeOfDay()
  }

  /** The science popup calls this when it opens: the science's red point goes until tomorrow. */
  markScienceClickedToday(): void {
    if (this.isClickAllianceScienceToday()) return
    DATA.UserData.setLocalData(LocalDataKey.ClickAllianceScienceDay, GameTools.GetTimeOfDay())
    EVENT.emit(EventId.AllianceScienceClick)
  }

  // ── the gift for newcomers ──

  getAllianceFakeMemberIconPath(): string {
    return 'UI/ko_common/alliance_fake_member.png'
  }

  getAllianceFakeGiftRewardId(): number {
    return setting(SETTING.allianceWelcomeGift)
  }

  getAllianceFakeGiftPlayerLvLimit(): number {
    return setting(SETTING.allianceWelcomeGiftLevel, Infinity)
  }

  isReachAllianceFakeGiftPlayerLvLimit(): boolean {
    return DATA.UserData.Level >= this.getAllianceFakeGiftPlayerLvLimit()
  }

  haveReceiveAllianceFakeGift(): boolean {
    return DATA.UserData.HaveReceiveAllianceFakeGift === 1
  }

  haveAllianceFakeGift(): boolean {
    return DATA.UserData.FunctionOn(FunctionKey.AllianceFakeGift) && this.isFakeGiftDue()
  }

  checkPushAllianceFakeGift(): void {
    if (this.isFakeGiftDue()) EVENT.emit(EventId.AllianceFakeGiftUpdate)
  }

  private isFakeGiftDue() {
    return this.isReachAllianceFakeGiftPlayerLvLimit() && !this.haveReceiveAllianceFakeGift()
  }
}

const callChat = (name: string) => SubPackMsgs.send('SUBPACK_NEW_CHAT_WXINTERFACE_CALL', { name, args: [] })
