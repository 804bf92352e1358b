/*
 * Shows who invites the player to move his city and whether he owns the item for it, and passes
 * his acceptance to the alliance service. It keeps no state: each `InitItem` reads the invitation
 * and the item count afresh from the store.
 */
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { Color, type Node, type Sprite } from '@/engine'
import { service } from '@/framework/service'
import { Banner } from './Banner'
import { LACKING } from './ChatExchangeItem'

/** A member's invitation to move the city beside his, with the item that the move costs. */
export class AllianceInviteNode extends Banner {
  AllianceInviteItemIcon!: Sprite
  AllianceMoveItemNum!: Node

  InitItem(): void {
    const inviter = DATA.UserData.MoveInviteData.PlayerInfo
    this.showPlayer(inviter)
    this.LabContent.text = LOCAL.getText('league_move_002', inviter.getDisplayName())
    const item = GameTools.getAllianceMoveInviteItem()
    UpdateSpriteFrame(TABLE.getTableDataById('item', item)?.icon, this.AllianceInviteItemIcon)
    // One item is enough for white. The colour is only as fresh as the last `InitItem`, and the
    // accept button does not depend on it.
    this.AllianceMoveItemNum.color = DATA.UserData.getItemAmount(item) > 0 ? Color.WHITE : LACKING
  }

  onAcceptAllianceInviteClick(): void {
    service('alliance').AcceptAllianceMoveInvite()
  }
}
