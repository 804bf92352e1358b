import type { AllianceMember } from '#/protocol/alliance'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { rankIconPath } from '@/data/alliance'
import { sameId } from '@/data/store'
import type { Button, Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT, hearing } from '@/framework/events'
import { RequestId } from '@/net'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { AllianceMemberCell } from './AllianceMemberCell'
import { MemberView } from './memberActions'

declare module '@/framework/events' {
  interface EventValues {
    /** The title of this rank's group was tapped. */
    AllianceMemberStatus: [rank: number]
    /** Scrolling may have given his row to another cell. */
    MemberInvited: []
  }
}

/** The title of a rank's group; `up` while the group is unfolded. */
export interface TitleItem {
  TRank: number
  cnt: number
  up: boolean
}

export interface MemberItem {
  member: AllianceMember
  /** The listed alliance is the player's own. */
  bSelf: boolean
  viewType: MemberView
}

/** A row of the member list: a group's title, or a member, who may also be invited to move. */
export class AllianceMemberNewCell extends ComponentBase {
  static override readonly hears = hearing<AllianceMemberNewCell>({ MemberInvited: 'showInvited' })

  /** Who was invited to move since the client has started, on whichever server. Nobody is invited twice. */
  private static readonly InviteUidCache = new Set<number>()

  titleNode!: Node
  titleLabel!: Label
  rankIcon!: Sprite
  foldedArrow!: Node
  unfoldedArrow!: Node
  row!: AllianceMemberCell
  inviteBtn!: Button

  private rank = 0
  private uid = 0
  private buildId = ''
  private readonly asker = new Asker(this)

  UpdateItem(item: TitleItem | MemberItem, buildId: number | string): void {
    const isTitle = 'TRank' in item
    this.titleNode.active = isTitle
    this.row.node.active = !isTitle
    this.buildId = String(buildId)
    if (isTitle) this.showTitle(item)
    else this.showMember(item)
  }

  ClickTitle(): void {
    EVENT.emit('AllianceMemberStatus', this.rank)
  }

  onInviteClick(): void {
    const { uid, buildId } = this
    this.asker.send(RequestId.ALLIANCE_MOVE_INVITE, { buildId, uid: String(uid) }).always(({ data }) => {
      if (data?.ret !== 1) return
      tip('league_move_010')
      AllianceMemberNewCell.InviteUidCache.add(uid)
      EVENT.emit('MemberInvited')
    })
  }

  showInvited(): void {
    this.inviteBtn.interactable = !AllianceMemberNewCell.InviteUidCache.has(this.uid)
  }

  private showTitle({ TRank, cnt, up }: TitleItem) {
    this.rank = TRank
    this.foldedArrow.active = !up
    this.unfoldedArrow.active = up
    this.titleLabel.text = `  ${cnt}${LOCAL.getText('100334')}`
    GameTools.setSpriteFrame(rankIconPath(TRank), this.rankIcon)
  }

  private showMember({ member, bSelf, viewType }: MemberItem) {
    this.uid = member.uid
    this.row.init(member, bSelf, viewType)
    this.inviteBtn.node.active =
      viewType === MemberView.InviteToMove && !sameId(member.uid, DATA.UserData.UID)
    this.showInvited()
  }
}
