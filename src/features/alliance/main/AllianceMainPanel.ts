import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { badgePath } from '@/data/alliance'
import { sameId } from '@/data/store'
import type { Label, Node, Sprite } from '@/engine'
import { hearing } from '@/framework/events'
import { service, withService } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { BaseUI, LoadManager, UI } from '@/ui'
import { addPage } from '@/ui/frame/awaitPictures'
import { memberCount } from '../words'
import { type FunctionGrid, mayMailAll } from './FunctionGrid'
import type { NoticeBoard } from './NoticeBoard'
import type { StarTaskStrip } from './StarTaskStrip'

const PALE = 120
const SETTINGS = 'ko_prefab/alliance/AllianceMainSetting'

/** The home screen of the player's alliance: its header, the notice or the star task, and the grid of functions. */
export class AllianceMainPanel extends BaseUI {
  static override readonly hears = hearing<AllianceMainPanel>({
    AllianceDataUpdate: 'UpdateView',
    StoreRenewed: 'fetch',
  })

  LabAllianceName!: Label
  LabAllianceBoss!: Label
  LabPower!: Label
  LabMember!: Label
  AllianceIcon!: Sprite
  /** Holds the settings page, which loads at its first use. */
  AllianceSettingNode!: Node
  /** Writes to all members. Whoever may not is told so, and sees it pale. */
  mailNode!: Node
  notice!: NoticeBoard
  starTask!: StarTaskStrip
  grid!: FunctionGrid

  /** The members of the last star task shown; -1 to fetch it in any case. */
  private membersShown?: number = -1

  override onShow(para: []): void {
    super.onShow(para)
    this.fetch()
  }

  /** Pushes tell of all changes. Only a login may have missed some. */
  override renew(): void {
    this.UpdateView()
  }

  fetch(): void {
    this.membersShown = -1
    if (DATA.UserData.Alliance.isInAlliance()) this.UpdateAllianceData()
    this.UpdateView()
  }

  UpdateView(): void {
    const { Alliance } = DATA.UserData
    if (!Alliance.isInAlliance()) return this.close()
    this.LabAllianceName.text = Alliance.Name ?? ''
    this.LabAllianceBoss.text = Alliance.LeaderName
    this.LabPower.text = GameTools.GetLargeNumberShow(Alliance.Power ?? 0)
    this.LabMember.text = memberCount(Alliance)
    this.mailNode.opacity = mayMailAll() ? 255 : PALE
    GameTools.setSpriteFrame(badgePath(Alliance.SymbolTotem), this.AllianceIcon)
    this.notice.UpdateNotice()
    this.grid.UpdateRedPoints()
    // The first star task counts the members.
    if (this.membersShown !== Alliance.MemberCount) this.starTask.getAllianceStarTaskData()
    this.membersShown = Alliance.MemberCount
  }

  /** Fetches what the grid's red points and the panels behind them show. */
  private UpdateAllianceData() {
    service('alliance').checkPopFirstJoinReward()
    withService('allianceHelp', help => help.getHelpList())
    withService('allianceScience', science => {
      science.getScienceData()
      science.getDiamondDonateNum()
    })
    withService('allianceShop', shop => shop.getShopData())
    DATA.UserData.UpdateAlliacneAssemly()
    service('alliance').getTerritoryInfo()
  }

  // ── the bar ──

  onChatClick(): void {
    const chat = service('chatTools')
    chat.DefaultOpenView = GameDefine.ChatTab.Alliance
    chat.showView()
  }

  onMemberClick(): void {
    UI.OpenUI('AllianceMemberPopup', DATA.UserData.Alliance.Aid)
  }

  onSettingClick(): void {
    const holder = this.AllianceSettingNode
    holder.active = true
    if (holder.childCount > 0) return
    LoadManager.loadPrefabSync(SETTINGS, (_, prefab) => prefab && addPage(holder, prefab), this)
  }

  // ── messages ──

  onFMessage_AllianceMsgRefreshMainView(): boolean {
    NET.send(RequestId.ALLIANCE_GET_INFO, {}, ({ data }) => {
      // An answer that arrives after the player has left must not bring the alliance back.
      if (!data?.allianceInfo || !sameId(data.allianceInfo.aid, DATA.UserData.Alliance.Aid)) return
      DATA.UserData.UpdateAllianceInfo(data.allianceInfo)
      if (this.isLive()) this.UpdateView()
    })
    return true
  }

  onFMessage_AllianceMsgRefreshApplyView(): boolean {
    this.grid.UpdateRedPoints()
    return true
  }

  onFMessage_AllianceMsgCloseMainView(): boolean {
    this.close()
    return true
  }
}
