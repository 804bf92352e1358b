import type { Position } from '#/protocol/core'
import { GameDefine } from '@/core/const'
import { allianceOf } from '../../alliance/Alliance'
import { type Player, slice } from '../../core/Player'
import { seconds } from '../../core/time'
import { islandOf } from '../../home/islands'
import { progressOf } from '../../player/progress'
import { profileOf } from '../../profile/feature'
import type { Tile } from '../map/Tiles'

const BURNING = 2

/** A player's place on the map. After changing a field, announce it with `showCity`. */
export class City implements Tile {
  readonly type = GameDefine.WorldMapEntityType.City
  /** The city's place. Both are below 0 until the player has chosen a province. */
  x = -1
  y = -1
  province = -1
  /** Until when the peace shield holds and the city burns, in seconds. */
  shieldTime = 0
  fireTime = 0
  /** The `shieldTime` of a shield that has ended for attacks of which none has reached its target yet. */
  foldedShield = 0
  /** The city was destroyed, and its owner hasn't confirmed the message about it yet. */
  isLossUnread = false
  /** Rows of the castle skin, the nameplate, the throne title and the march skin; 0 for none. */
  skinId = 0
  plateId = 0
  title = 0
  marchSkin = 0

  constructor(readonly owner: Player) {}

  get area(): 1 | 4 {
    return this.skinId > 0 ? 4 : 1
  }

  get place(): Position | undefined {
    return this.x < 0 ? undefined : { x: this.x, y: this.y }
  }

  get isShielded(): boolean {
    return this.shieldTime > seconds()
  }

  describe() {
    const { owner, shieldTime, fireTime, skinId, plateId, title } = this
    return {
      p: {
        ...badgeOf(owner),
        pid: owner.uid,
        level: progressOf(owner).level,
        power: islandOf(owner).power,
        fireState: fireTime > seconds() ? BURNING : 0,
        fireTime,
        shieldTime,
        skinId,
        plateId,
        title,
      },
    }
  }
}

export const cityOf = slice(player => new City(player))

/** How a tile names the player who holds it. */
export function badgeOf(player: Player) {
  const { alliance } = allianceOf(player)
  return {
    playerInfo: JSON.stringify(profileOf(player)),
    province: cityOf(player).province,
    aid: alliance?.id ?? 0,
    a_tag: alliance?.basic.tag ?? '',
    a_name: alliance?.basic.name ?? '',
  }
}

/** A player is on his own side, with or without an alliance. */
export function areAllied(a: Player, b: Player): boolean {
  const { alliance } = allianceOf(a)
  return a === b || (alliance !== null && alliance === allianceOf(b).alliance)
}
