/*
 * Fetches an alliance's member list, sorts the answer into one group per rank and draws the groups
 * as one flat list of title and member rows. Opening the popup and the refresh message both send a
 * request, and its answer rebuilds the groups. A tap on a title only flips that group's `up` flag
 * and redraws from what is already held.
 */
import type { AllianceMember } from '#/protocol/alliance'
import { DATA } from '@/data'
import { OFFICER_RANK, RANKS_FROM_TOP } from '@/data/alliance'
import type { Node } from '@/engine'
import { hearing } from '@/framework/events'
import { NET, RequestId } from '@/net'
import { BaseUI } from '@/ui'
import type { EntryList } from '@/ui/lists'
import { AllianceMemberNewCell, type MemberItem, type TitleItem } from './AllianceMemberNewCell'
import { MemberView } from './memberActions'

export const MEMBER_HEIGHT = 124
export const TITLE_HEIGHT = 44

/** The members of an alliance, in groups by rank that fold. */
export class AllianceMemberPopup extends BaseUI {
  static override readonly hears = hearing<AllianceMemberPopup>({ AllianceMemberStatus: 'toggleGroup' })

  list!: EntryList
  waitingNode!: Node

  private allianceId = 0
  private view = MemberView.Browse
  /** The building beside which members are invited to move. */
  private buildId: number | string = 0
  private groups: { title: TitleItem; members: AllianceMember[] }[] = []
  /** The ranks whose groups the next answer leaves folded. */
  private folded: number[] = []
  /** Counts the requests; only the answer to the last one is shown. */
  private asked = 0

  override onShow(para: [allianceId: number, view?: MemberView, buildId?: number | string]): void {
    super.onShow(para)
    ;[this.allianceId, this.view = MemberView.Browse, this.buildId = 0] = para
    const mayInvite = (DATA.UserData.Alliance.Rank ?? 0) >= OFFICER_RANK
    // A player below officer rank, or without a rank, gets the plain list even when the popup is
    // opened for invitations.
    if (this.view === MemberView.InviteToMove && !mayInvite) this.view = MemberView.Browse
    this.requestData()
  }

  /** Groups that the player has folded stay so. */
  override renew(): void {
    // Empty groups are skipped: their `up` is false without any tap, and they would stay folded
    // once members arrive.
    this.folded = this.groups
      .filter(({ title, members }) => members.length > 0 && !title.up)
      .map(({ title }) => title.TRank)
    super.renew()
  }

  toggleGroup(rank: number): void {
    for (const { title } of this.groups) if (title.TRank === rank) title.up = !title.up
    this.draw()
  }

  onFMessage_AllianceMsgRefreshMemberView(): boolean {
    this.requestData()
    return true
  }

  onFMessage_AllianceMsgCloseMemberView(): boolean {
    this.close()
    return true
  }

  private requestData() {
    const nth = ++this.asked
    // The folded ranks serve this one request. A refresh that doesn't come through `renew` opens
    // each group that has members.
    const { folded } = this
    this.folded = []
    NET.send(RequestId.ALLIANCE_GET_MEMBER_LIST, { allianceId: this.allianceId }, ({ data }) => {
      // With two requests out, `asked` is 2, so the answer numbered 1 is dropped before it touches
      // a node.
      if (!this.isLive() || nth !== this.asked) return
      this.waitingNode.active = false
      if (!data) return
      this.groups = RANKS_FROM_TOP.map(TRank => {
        const members = (data.members ?? []).filter(({ rank }) => rank === TRank)
        return {
          title: { TRank, cnt: members.length, up: members.length > 0 && !folded.includes(TRank) },
          members,
        }
      })
      this.draw()
    })
  }

  private draw() {
    const bSelf = this.allianceId === DATA.UserData.Alliance.Aid
    const items = this.groups.flatMap(({ title, members }): (TitleItem | MemberItem)[] => [
      title,
      ...(title.up ? members : []).map(member => ({ member, bSelf, viewType: this.view })),
    ])
    // The last function gives 124 - 44 = 80 for a member row and 0 for a title; the `member` key
    // tells them apart.
    this.list.show(
      items,
      AllianceMemberNewCell,
      (cell, item) => cell.UpdateItem(item, this.buildId),
      item => ('member' in item ? MEMBER_HEIGHT - TITLE_HEIGHT : 0),
    )
  }
}
