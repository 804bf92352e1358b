import { AllianceMsgs } from '@/core/const'
import { DATA } from '@/data'
import type { Toggle } from '@/engine'
import { RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { MemberHeader } from './MemberHeader'
import { type Member, nameOf } from './memberActions'

/** Gives a member one of the ranks below the player's own. */
export class AllianceChangeRankPopup extends BaseUI {
  header!: MemberHeader
  /** One toggle for each rank, from rank 1 on. The first is checked at the opening. */
  toggles!: Toggle[]

  private member!: Member
  private readonly asker = new Asker(this)

  override onShow(para: [member: Member]): void {
    super.onShow(para)
    this.member = para[0]
    this.header.show(this.member)
    const { Rank = 0 } = DATA.UserData.Alliance
    for (const [i, toggle] of this.toggles.entries()) toggle.node.active = i + 1 < Rank
  }

  onSureChangeBtnClick(): void {
    const { member } = this
    const rank = this.toggles.findIndex(toggle => toggle.isChecked) + 1
    if (rank === member.rank) return tip('100380')
    this.asker
      .send(RequestId.ALLIANCE_CHANGE_MEMBER_RANK, { targetUid: String(member.uid), rank })
      .always(({ data }) => {
        if (data?.statusCode !== 0) return
        tip('100381', nameOf(member))
        AllianceMsgs.send(AllianceMsgs.Names.AllianceMsgRefreshMemberView)
      })
      // Once this popup has closed, the one below it may be about another member.
      .draw(({ data }) => {
        if (data?.statusCode !== 0) return
        AllianceMsgs.send(AllianceMsgs.Names.AllianceMsgRefreshMemberManageView, { rank })
        this.close()
      })
  }
}
