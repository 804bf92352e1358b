/*
 * Fills one row of a member list and handles its buttons. `init` may be called again with another
 * member, since rows are reused; it sets the online marks and picks the button by view and by
 * whether the alliance is the player's own. Handing over the lead takes two agreements before the
 * request is sent, and success lowers the player's own rank in the store.
 */
import type { AllianceMember } from '#/protocol/alliance'
import { AllianceMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { OFFICER_RANK } from '@/data/alliance'
import { sameId } from '@/data/store'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { confirm } from '../words'
import { chatWith, MemberView, nameOf } from './memberActions'
import type { PlayerFace } from './PlayerFace'

const { AllianceMsgCloseMemberView, AllianceMsgRefreshFuncView } = AllianceMsgs.Names

/** A member's row, with the button that fits the view: manage, chat or hand over the lead. */
export class AllianceMemberCell extends ComponentBase {
  face!: PlayerFace
  /** The online mark, and the time since he was last seen. */
  activeNode!: Node
  unactiveLabel!: Label
  manageBtn!: Node
  chatBtn!: Node
  changeLeaderBtn!: Node

  private member!: AllianceMember
  private readonly asker = new Asker(this)

  init(member: AllianceMember, isSelfAlliance: boolean, view: MemberView): void {
    this.member = member
    this.face.show(member)
    // Unlike an applicant's row, a member's always has a mark.
    this.face.boy.active = !this.face.girl.active
    // Only an exact 0 means away; a missing value counts as online.
    const isAway = member.isOnline === 0
    this.activeNode.active = isSelfAlliance && !isAway
    this.unactiveLabel.node.active = isSelfAlliance && isAway
    // Rounds up and never goes below 1: 60.2 seconds become 61, and a last sighting slightly ahead
    // of the server's time gives 1 rather than a negative span.
    const away = Math.max(1, Math.ceil(DATA.ServerTime - (member.lastShowTime ?? 0)))
    this.unactiveLabel.text = GameTools.getShortTimeShowSingle(away) + LOCAL.getText('100364')

    const isOther = !sameId(member.uid, DATA.UserData.UID)
    const browses = view === MemberView.Browse
    // When browsing, a fellow member gets the manage button, a member of another alliance the chat
    // button, and the player's own row none. Chat with a fellow member is reached through the
    // manage popup.
    this.manageBtn.active = browses && isSelfAlliance && isOther
    this.chatBtn.active = browses && !isSelfAlliance
    this.changeLeaderBtn.active = view === MemberView.HandOver
  }

  onManageBtnClick(): void {
    UI.OpenUI('AllianceMemberManagePopup', this.member)
  }

  onChatBtnClick(): void {
    chatWith(this.member, this.face.nameLabel.text)
  }

  onChangeLeaderBtnClick(): void {
    // The row may show another member by the time the player has agreed twice.
    const [{ uid }, name] = [this.member, nameOf(this.member, '100372')]
    // Runs on the first yes and carries the same `uid` and `name` on to the request.
    const askAgain = () => confirm(this, '100374', '101037', () => this.handOver(uid, name), name)
    confirm(this, '100373', '101036', askAgain, name)
  }

  private handOver(uid: number, name: string) {
    this.asker.send(RequestId.ALLIANCE_CHANGE_LEADER, { targetUid: String(uid) }).always(({ data }) => {
      if (!data) return
      confirm(this, '100375', '101038', closeMemberView, name)
      // Set as soon as the answer is in, without waiting for the player to close the message; the
      // member view closes only when he confirms it.
      DATA.UserData.Alliance.Rank = OFFICER_RANK
    })
  }
}

function closeMemberView() {
  AllianceMsgs.send(AllianceMsgCloseMemberView)
  AllianceMsgs.send(AllianceMsgRefreshFuncView)
}
