/*
 * Fills the row about a mine's holder from the mine's point data, and opens that player's info on
 * a click.
 */
import type { ResourcePoint } from '#/protocol/worldPoints'
import { LOCAL } from '@/core/local'
import { PlayerInfoTool, UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { sameId } from '@/data/store'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'

const [BOY, GIRL] = [1, 2]

/** The row of the resource popup that tells who gathers there. */
export class WorldResourcePopPlayerItem extends ComponentBase {
  nameLabel!: Label
  icon!: Sprite
  areaLabel!: Label
  allianceLabel!: Label
  boy!: Node
  girl!: Node

  private ownerId = ''

  init({ ownerId, playerInfo, province = -1, a_tag, a_name }: ResourcePoint): void {
    this.ownerId = String(ownerId)
    const profile = GameTools.JSON_PARSE(playerInfo)
    // `typeof null` is also "object", so null passes through as null, and a parsed string or
    // number becomes null as well. Then neither gender node shows and the icon is left untouched.
    const known = typeof profile === 'object' ? profile : null
    this.nameLabel.text = GameTools.getPlayerDisplayName(known)
    // `Number` lets "1" and 1 both match. A missing gender gives NaN, which hides both nodes.
    this.boy.active = Number(known?.gender) === BOY
    this.girl.active = Number(known?.gender) === GIRL
    if (known) UpdateSpriteFrameByWXUrl(PlayerInfoTool.getAvatarUrlFromTPlayerInfo(known), this.icon)
    this.areaLabel.text = GameTools.getProvinceByWorldId(province)
    this.allianceLabel.text = a_tag && a_name ? `[${a_tag}]${a_name}` : LOCAL.getText('100486')
  }

  onPlayerInfoClick(): void {
    // A click on the player's own row opens nothing.
    if (!sameId(this.ownerId, DATA.UserData.UID)) UI.OpenUI('PlayerInfoPanel', this.ownerId)
  }
}
