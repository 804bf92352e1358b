/*
 * Draws a player's basic facts from a row's record and the profile text inside it, and remembers
 * the id so that a tap can open that player's panel. A row that is shown again for someone else
 * overwrites both.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { PlayerInfo } from '@/data/profile'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import type { Avatar } from '@/ui/widgets/Avatar'
import { powerCaption } from '../words'

const { Male, Female } = GameDefine.TPlayerGender

/** The left part of a member's or an applicant's row: head, name, gender, level and power. */
export class PlayerFace extends ComponentBase {
  head!: Avatar
  nameLabel!: Label
  levelLabel!: Label
  powerLabel!: Label
  boy!: Node
  girl!: Node

  private uid = 0

  show(player: { uid: number; playerInfo?: string; level?: number; power?: number }): void {
    const profile = new PlayerInfo(player.playerInfo)
    this.uid = player.uid
    this.head.show(profile.getDisplayAvatarUrl())
    this.nameLabel.text = profile.getDisplayName(LOCAL.getText('102115'))
    // A level that is missing or 0 gives way to the one in the profile.
    this.levelLabel.text = LOCAL.getText('100337') + (player.level || profile.level)
    this.powerLabel.text = powerCaption(player.power)
    // Both signs stay hidden when the gender is neither of the two.
    this.boy.active = profile.gender === Male
    this.girl.active = profile.gender === Female
  }

  onPlayerClick(): void {
    UI.OpenUI('PlayerInfoPanel', String(this.uid))
  }
}
