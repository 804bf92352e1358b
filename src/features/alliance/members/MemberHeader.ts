/*
 * Fills a popup's header from one member record, taking the avatar from the profile text and the
 * name from `nameOf`.
 */
import { GameTools } from '@/core/tools'
import { rankIconPath } from '@/data/alliance'
import { PlayerInfo } from '@/data/profile'
import type { Label, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { Avatar } from '@/ui/widgets/Avatar'
import { type Member, nameOf } from './memberActions'

/** Head, name and rank of the member whom a popup is about. */
export class MemberHeader extends ComponentBase {
  head!: Avatar
  nameLabel!: Label
  rankSpr!: Sprite

  show(member: Member): void {
    this.head.show(new PlayerInfo(member.playerInfo).getDisplayAvatarUrl())
    this.nameLabel.text = nameOf(member)
    // A rank of 0 is unknown, so the icon is hidden and no picture is looked up for it.
    this.rankSpr.node.active = member.rank > 0
    if (member.rank > 0) GameTools.setSpriteFrame(rankIconPath(member.rank), this.rankSpr)
  }
}
