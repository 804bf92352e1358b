import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { Color, type Label, type Sprite } from '@/engine'
import { hearing } from '@/framework/events'
import { BaseUI } from '@/ui'
import type { Avatar } from '@/ui/widgets/Avatar'
import { AcceptAllianceMoveInvite } from './moveInvite'

const LACKING = new Color(250, 88, 43)

/** An officer invites the player to move his city beside one of the alliance's buildings. */
export class AllianceInvitePanel extends BaseUI {
  static override readonly hears = hearing<AllianceInvitePanel>({ AllianceMoveInviteUpdate: 'draw' })

  LabName!: Label
  PlayerIcon!: Avatar
  ItemIcon!: Sprite
  LabItemNum!: Label

  override onShow(para: []): void {
    super.onShow(para)
    this.draw()
  }

  /** An invitation ends with the player's membership, or with the building. */
  draw(): void {
    const { PlayerInfo: inviter, Uid } = DATA.UserData.MoveInviteData
    if (Uid <= 0) return this.close()
    const itemId = GameTools.getAllianceMoveInviteItem()
    this.PlayerIcon.show(inviter.getDisplayAvatarUrl())
    this.LabName.text = LOCAL.getText('league_move_002', inviter.getDisplayName())
    GameTools.UpdateItemIcon(itemId, this.ItemIcon)
    this.LabItemNum.node.color = DATA.UserData.getItemAmount(itemId) > 0 ? Color.WHITE : LACKING
  }

  onUseClick(): void {
    AcceptAllianceMoveInvite()
    this.close()
  }
}
