/*
 * Fills the card of a city from the target that comes with the battle, without asking the server
 * for more. With no target the card removes itself.
 */
import { UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import type { BattleType, Targets } from '@/data/battle'
import type { Label, Node, Sprite } from '@/engine'
import { coordinateLine, hasCoordinate, lootOf, TargetCard } from './TargetCard'

/** The card of another player's city. */
export class WorldMapBattleMainPVPComponent extends TargetCard {
  nameLabel!: Label
  coordLabel!: Label
  avatar!: Sprite
  resNode!: Node
  lootLabel!: Label

  override show({ enemyInfo: city }: Partial<Targets[BattleType.PVP]>): void {
    if (!city) return void this.node.destroy()
    this.nameLabel.text = city.name
    this.coordLabel.text = coordinateLine(city)
    if (city.Avatarurl) UpdateSpriteFrameByWXUrl(city.Avatarurl, this.avatar)
    // Without coordinates the line above shows the target's power instead, and the resources are
    // hidden.
    this.resNode.active = hasCoordinate(city)
    this.lootLabel.text = lootOf(city)
  }
}
