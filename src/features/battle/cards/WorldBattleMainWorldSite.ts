/*
 * Fills the card with the site's owner from local data, then asks for the march time. The name and
 * picture are there at once, while the time appears when the reply comes. An unknown site leaves
 * the card as the prefab has it.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import type { BattleExtras } from '@/data/battle'
import type { Label, Sprite } from '@/engine'
import { askMarchTime } from './marchTime'
import { TargetCard } from './TargetCard'

/** The card of a world site. Its prefab has the picture for a site without an owner. */
export class WorldBattleMainWorldSite extends TargetCard {
  LabName!: Label
  Icon!: Sprite
  LabMarchTime!: Label

  override show(extras: BattleExtras): void {
    const site = DATA.UserData.getWorldSitgeById(extras.siteId ?? 0)
    if (!site) return
    const { Owner: owner, X: x, Y: y } = site
    this.LabName.text = LOCAL.getText('100413') + (owner.Name || LOCAL.getText('101056'))
    const avatar = owner.PlayerInfo.getDisplayAvatarUrl()
    if (avatar) UpdateSpriteFrameByWXUrl(avatar, this.Icon)
    // Compared with undefined because 0 is a coordinate too.
    if (x === undefined || y === undefined) return
    askMarchTime(this, { x, y }, GameDefine.MarchType.WORLD_SITE, seconds => {
      // Stored in the shared `extras` as well as shown, so the time goes along with the march.
      extras.marchTime = seconds
      this.LabMarchTime.text = GameTools.getSimpleTimeShow(seconds)
    })
  }
}
