import { PlayerInfo } from '@/data/profile'
import type { Label, Toggle } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import type { Avatar } from '@/ui/widgets/Avatar'

function showPlayer(profileText: string, name: Label, head: Avatar) {
  const profile = new PlayerInfo(profileText)
  name.text = profile.getDisplayName()
  head.show(profile.getDisplayAvatarUrl())
}

/** Shows the giver and the receiver of a large gift of roses over the whole screen. */
export class ActivityValentineAnimComponent extends ComponentBase {
  leftHead!: Avatar
  leftNameLabel!: Label
  rightHead!: Avatar
  rightNameLabel!: Label
  MarkToggle!: Toggle

  /** Takes both profiles as JSON texts. */
  setPlayer(giver: string, receiver: string): void {
    showPlayer(giver, this.leftNameLabel, this.leftHead)
    showPlayer(receiver, this.rightNameLabel, this.rightHead)
  }

  onBtnCloseClick(): void {
    if (this.MarkToggle.isChecked) service('valentineGifts').SaveValentineAnimeState(1)
    this.node.active = false
  }
}
