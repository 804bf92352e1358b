import type { Rally } from '#/protocol/rallies'
import { UpdateSpriteFrameByWXUrl } from '@/core/sprite'
import type { TargetInfo } from '@/data/battle'
import type { Node } from '@/engine'
import { coordinateLine } from '@/features/battle'
import { avatarIn } from '../rules'
import { CountingCard } from './CountingCard'

/** The card of an ally's city that the player reinforces. */
export class WorldBattleAllianceAssistance extends CountingCard {
  /** Holds the count; only the city's popup knows how many units the city has and takes. */
  countLine!: Node

  /** Gets the city's record from its popup, or from the rally list the record of the rally against it. */
  protected fill(record: TargetInfo | Rally): void {
    const city =
      'teamId' in record
        ? { ...record.targetPos, name: record.targetName, Avatarurl: avatarIn(record.targetPlayerInfo) }
        : record
    this.nameLabel.text = city.name
    this.coordLabel.text = coordinateLine(city)
    if (city.Avatarurl) UpdateSpriteFrameByWXUrl(city.Avatarurl, this.icon)
  }

  protected countText(placed: number): string {
    const { nowNum = 0, maxNum } = this.extras
    this.countLine.active = maxNum !== undefined
    return `${nowNum + placed}/${maxNum}`
  }
}
