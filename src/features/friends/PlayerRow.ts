import type { Friend, FriendRequest } from '#/protocol/friends'
import { LOCAL, levelText } from '@/core/local'
import { GameTools } from '@/core/tools'
import { PlayerInfo } from '@/data/profile'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { Avatar } from '@/ui/widgets/Avatar'

/** What the rows of friends and of requests share: head, name, level and province. */
export class PlayerRow extends ComponentBase {
  head!: Avatar
  nameLabel!: Label
  levelLabel!: Label
  areaLabel!: Label

  protected uid = ''

  /** Text ids: `caption` stands before the province, and `nowhere` in place of an unknown one. */
  protected showPlayer(player: Friend | FriendRequest, caption: string, nowhere: string): void {
    const { targetUid, targetLv = 1, worldId = -1, playerInfo } = player
    const profile = new PlayerInfo(playerInfo)
    const province = worldId < 0 ? LOCAL.getText(nowhere) : GameTools.getProvinceByWorldId(worldId)
    this.uid = String(targetUid)
    this.head.show(profile.getDisplayAvatarUrl(), profile.headFrame)
    this.nameLabel.text = profile.getDisplayName(this.uid)
    this.levelLabel.text = levelText(targetLv)
    this.areaLabel.text = LOCAL.getText(caption) + province
  }
}
