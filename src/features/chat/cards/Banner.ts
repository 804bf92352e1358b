import { GameDefine } from '@/core/const'
import type { PlayerInfo } from '@/data/profile'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { Avatar } from '@/ui/widgets/Avatar'

/** A card above the messages, with the player whom it comes from. */
export abstract class Banner extends ComponentBase {
  PlayerIcon!: Avatar
  LabName!: Label
  LabContent!: Label
  NodeFemale!: Node
  NodeMale!: Node

  /** Draws the card from the store. */
  abstract InitItem(): void

  protected showPlayer(profile: PlayerInfo): void {
    this.PlayerIcon.show(profile.getDisplayAvatarUrl())
    this.LabName.text = profile.getDisplayName()
    this.NodeFemale.active = profile.gender === GameDefine.TPlayerGender.Female
    this.NodeMale.active = !this.NodeFemale.active
  }
}
