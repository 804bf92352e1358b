/*
 * Pitches a single alliance, given at opening, with buttons to join it or look at its details.
 * Joining sends the application and enters the alliance if the answer brings one.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { type AllianceData, badgePath, taggedName } from '@/data/alliance'
import type { Label, Sprite } from '@/engine'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI } from '@/ui'
import { Asker } from '@/ui/controls'
import { provinceLimitText } from '../words'

/** Presents one alliance to join. Nothing in the game opens it yet. */
export class AllianceRecommendPopup extends BaseUI {
  icon!: Sprite
  nameLabel!: Label
  dialogLabel!: Label

  private alliance!: AllianceData
  private readonly asker = new Asker(this)

  override onShow(para: [alliance: AllianceData]): void {
    super.onShow(para)
    this.alliance = para[0]
    GameTools.setSpriteFrame(badgePath(this.alliance.SymbolTotem), this.icon)
    this.nameLabel.text = taggedName(this.alliance)
    // Names the player's own province, not the one the alliance is limited to.
    this.dialogLabel.text = LOCAL.getText(
      'alliance_pitch',
      provinceLimitText(DATA.UserData.WorldId, '101056'),
    )
  }

  onJoinBtnClick(): void {
    this.asker
      .send(RequestId.ALLIANCE_APPLY, { allianceId: this.alliance.Aid })
      .always(({ data }) => data?.allianceInfo && service('alliance').enterAlliance(data.allianceInfo))
      .draw(({ data }) => data && this.close())
  }

  onInfoBtnClick(): void {
    service('alliance').tryOpenOtherAllianceInfoView(this.alliance.Aid)
  }
}
