import { AllianceMsgs } from '@/core/const'
import { DATA } from '@/data'
import { AllianceAuthorityType } from '@/data/alliance'
import { PlayerInfo } from '@/data/profile'
import type { Node } from '@/engine'
import type { FMessage } from '@/framework/messages'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { confirm, NO_RIGHT } from '../words'
import type { MemberHeader } from './MemberHeader'
import { chatWith, type Member, nameOf } from './memberActions'

/** What the player can do with one member. The rights are checked at the tap. */
export class AllianceMemberManagePopup extends BaseUI {
  header!: MemberHeader
  /** Private chat, and what an officer may do. */
  usualBtns!: Node
  /** For a ruler: all that an officer may do, with appointments and gifts, in one row without the chat. */
  throneBtns!: Node

  private member!: Member
  private readonly asker = new Asker(this)

  override onShow(para: [member: Member]): void {
    super.onShow(para)
    this.member = para[0]
    this.header.show(this.member)
    this.throneBtns.active = DATA.UserData.mayHonour(this.member.uid)
    this.usualBtns.active = !this.throneBtns.active
  }

  onChangeRankBtnClick(): void {
    if (this.may(AllianceAuthorityType.UpMember)) UI.OpenUI('AllianceChangeRankPopup', this.member)
  }

  onKickBtnClick(): void {
    if (this.may(AllianceAuthorityType.ExpelMember))
      confirm(this, '100378', '101022', this.kick, nameOf(this.member))
  }

  onChatBtnClick(): void {
    chatWith(this.member, nameOf(this.member))
  }

  onOfficialBtnClick(): void {
    const profile = new PlayerInfo(this.member.playerInfo)
    const [nickname, avatarurl] = [profile.getDisplayName(), profile.getDisplayAvatarUrl()]
    UI.OpenUI('ThroneOfficialPopup', this.member.uid, { nickname, avatarurl })
  }

  onGiftClick(): void {
    UI.OpenUI('ThroneGiftPopup', this.member.uid)
  }

  onFMessage_AllianceMsgRefreshMemberManageView({
    data,
  }: FMessage<'AllianceMsgRefreshMemberManageView'>): boolean {
    this.member.rank = data.rank
    this.header.show(this.member)
    return true
  }

  onFMessage_AllianceMsgCloseMemberView(): boolean {
    this.close()
    return true
  }

  /** Whether the player has the right and a rank above the member's; a tip says what is lacking. */
  private may(right: AllianceAuthorityType): boolean {
    const may = service('alliance').isHasPermission(right) && DATA.UserData.Alliance.Rank! > this.member.rank
    if (!may) tip(NO_RIGHT)
    return may
  }

  private kick() {
    const { member } = this
    this.asker
      .send(RequestId.ALLIANCE_KICK_MEMBER, { targetUid: String(member.uid) })
      .always(({ data }) => {
        if (data?.statusCode !== 0) return
        tip('100379', nameOf(member))
        AllianceMsgs.send(AllianceMsgs.Names.AllianceMsgRefreshMemberView)
        AllianceMsgs.send(AllianceMsgs.Names.AllianceMsgRefreshMainView)
      })
      .draw(({ data }) => data?.statusCode === 0 && this.close())
  }
}
