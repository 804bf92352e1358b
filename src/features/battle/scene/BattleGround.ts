/*
 * Dresses one half of the battlefield in a terrain and sets it scrolling. Side and terrain
 * together choose the direction, and the terrain chooses the image and the tilt. The facade is
 * told the terrain too, under the name of this half's side.
 */
import { NBattleForces, NBattleTerrainType } from '@/core/const/battle'
import { UpdateSpriteFrame } from '@/core/sprite'
import { Sprite } from '@/engine'
import { NBattleDisplayObjectFacade as facade } from '../display/NBattleDisplayObjectFacade'
import { BgAniType, PlayBgAni, wayOf } from './PlayBgAni'

export const bgWidth = 1200
export const bgHeight = 1600
/** Degrees, clockwise. */
const GROUND_TILT = 17

/** One half of the battlefield. Its children are the tiles; its parent carries the tilt. */
export class BattleGround extends PlayBgAni {
  force = NBattleForces.Attacker

  show(terrain: NBattleTerrainType): void {
    const isUpper = this.force === NBattleForces.Defender
    const isSea = isUpper && terrain === NBattleTerrainType.Water
    const isGround = terrain === NBattleTerrainType.Ground
    facade[isUpper ? 'defenderTerrainType' : 'attackerTerrainType'] = terrain
    const direction = isSea ? BgAniType.Right : isUpper ? BgAniType.Up : BgAniType.Down
    const way = wayOf(bgWidth, bgHeight, direction)
    for (const [i, tile] of this.node.children.filter(({ name }) => name === 'tile').entries()) {
      // The tiles queue against the scroll. With Up, way is (0, 1600), so tile 1 starts at y -1600
      // and reaches tile 0's place just as the strip jumps back.
      tile.setPosition(-i * way.x, -i * way.y)
      tile.scaleX = isSea ? -1 : 1
      UpdateSpriteFrame(`image/battle_field/BattleMap_${terrain}`, tile.getComponent(Sprite))
    }
    this.node.parent!.angle = isGround ? -GROUND_TILT : 0
    this.PlayAni(bgWidth, bgHeight, direction)
  }
}
