import type { AllianceInfo } from '#/protocol/alliance'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { AllianceData, badgePath, taggedName } from '@/data/alliance'
import type { Label, Node, Sprite, Toggle } from '@/engine'
import { BaseUI } from '@/ui'
import type { RankingList } from '@/ui/ranking'
import { openMemberRanking } from './memberRanking'
import type { PeriodRanking } from './PeriodRanking'

/** Ranks one alliance's members by power, contribution and boss damage. */
export class AllianceMemberRankPopup extends BaseUI {
  tabs!: Toggle[]
  powerRanking!: RankingList
  /** The pages of the second and third tab. */
  periodRankings!: PeriodRanking[]
  /** Stands in the place of the own row when the alliance isn't the player's. */
  allianceNode!: Node
  allianceIcon!: Sprite
  allianceName!: Label
  alliancePower!: Label

  private _allianceId = 0
  /** The power ranking has been asked for. */
  private _isRequest = false

  override onShow(para: [allianceId?: number, tab?: number]): void {
    super.onShow(para)
    const [allianceId = DATA.UserData.Alliance.Aid, tab = 0] = para
    this._allianceId = allianceId
    this._isRequest = false
    if (this.tabs[tab]) this.tabs[tab].isChecked = true
    this.showTab()
  }

  showTab(): void {
    const tab = this.tabs.findIndex(toggle => toggle.isChecked)
    const allianceId = this._allianceId
    for (const [i, page] of [this.powerRanking, ...this.periodRankings].entries())
      page.node.active = i === tab
    if (tab > 0) return this.periodRankings[tab - 1]!.showView(allianceId)
    if (this._isRequest) return this.powerRanking.reopen()
    this._isRequest = true
    openMemberRanking(this.powerRanking, {
      allianceId,
      showAlliance: info => this.setPanelAllianceInfo(info),
    })
  }

  private setPanelAllianceInfo(info: AllianceInfo) {
    const alliance = new AllianceData(info)
    this.allianceNode.active = true
    GameTools.setSpriteFrame(badgePath(alliance.SymbolTotem), this.allianceIcon)
    this.allianceName.text = taggedName(alliance)
    this.alliancePower.text = GameTools.GetLargeNumberShow(info.power)
  }
}
