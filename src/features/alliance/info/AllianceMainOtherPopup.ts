/*
 * Shows an alliance's public details from the `AllianceData` it is opened with, which may be the
 * player's own or another. The same object is kept for the buttons: joining, the member list and
 * the rankings all work on it. Saving an edited introduction writes the text back into that object
 * once the server has confirmed it.
 */
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { AllianceAuthorityType, type AllianceData, badgePath } from '@/data/alliance'
import type { Label, Node, Sprite } from '@/engine'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { applyTo } from '../joining/applyTo'
import { memberCount, powerCaption } from '../words'
import type { EditableText } from './EditableText'

/** The public card of an alliance. Officers edit their own alliance's introduction here. */
export class AllianceMainOtherPopup extends BaseUI {
  nameLabel!: Label
  shortNameLabel!: Label
  leaderNameLabel!: Label
  powerLabel!: Label
  memberNumLabel!: Label
  icon!: Sprite
  intro!: EditableText
  applyBtn!: Node

  private alliance!: AllianceData
  private readonly asker = new Asker(this)

  override onShow(para: [alliance: AllianceData]): void {
    super.onShow(para)
    this.alliance = para[0]
    this.refreshView()
  }

  private refreshView() {
    const { alliance } = this
    const own = DATA.UserData.Alliance
    GameTools.setSpriteFrame(badgePath(alliance.SymbolTotem), this.icon)
    this.nameLabel.text = alliance.Name ?? ''
    this.shortNameLabel.text = alliance.Tag ?? ''
    this.leaderNameLabel.text = `${LOCAL.getText('100383')} ${alliance.LeaderName}`
    this.powerLabel.text = powerCaption(alliance.Power)
    this.memberNumLabel.text = `${LOCAL.getText('100384')} ${memberCount(alliance)}`
    const mayEdit = service('alliance').isHasPermission(AllianceAuthorityType.EditNotice)
    // The permission concerns the player's own alliance, so the ids must match too. Without that
    // test an officer would get the edit button on other alliances' cards.
    this.intro.show(alliance.Manifesto ?? '', mayEdit && alliance.Aid === own.Aid)
    // A player who is already in an alliance, this one or another, gets no apply button.
    this.applyBtn.active = !own.isInAlliance()
  }

  onEditSureClick(): void {
    const { alliance } = this
    // Read once before sending, so that what is stored and shown later is the text that was sent,
    // even if the box has changed meanwhile.
    const manifesto = this.intro.box.text
    this.asker
      .send(RequestId.ALLIANCE_CHANGE_MANIFESTO, { manifesto, allianceId: alliance.Aid })
      .always(({ data }) => {
        // An answer without an alliance id changes nothing, and the edit box stays open with the
        // typed text.
        if (!data?.allianceId) return
        tip('100385')
        alliance.Manifesto = manifesto
      })
      .draw(({ data }) => data?.allianceId && this.intro.endEditing(manifesto))
  }

  onJoinBtnClick(): void {
    applyTo(this.alliance, this.asker)
  }

  onMemberListBtnClick(): void {
    UI.OpenUI('AllianceMemberPopup', this.alliance.Aid)
  }

  onRankListBtnClick(): void {
    UI.OpenUI('AllianceMemberRankPopup', this.alliance.Aid)
  }

  /** The player has entered an alliance, from this card or because an application was accepted. */
  onFMessage_AllianceMsgCloseJoinView(): boolean {
    this.close()
    return true
  }
}
