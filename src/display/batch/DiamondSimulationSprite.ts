import type { Rect, SpriteFrame } from '@/engine'
import { SimulationSprite } from './SimulationSprite'

/** Shows the rhombus between the middles of its picture's edges: a tile of ground seen at a slant. */
export class DiamondSimulationSprite extends SimulationSprite {
  protected override cornersOf(box: Rect): number[] {
    return tipsOf(super.cornersOf(box))
  }

  protected override textureOf(frame: SpriteFrame): number[] {
    return tipsOf(frame.uv)
  }
}

/** From a rectangle's corners to the tips at the bottom, right, left and top. */
function tipsOf(corners: readonly number[]): number[] {
  const between = (a: number, b: number) =>
    [0, 1].map(axis => (corners[2 * a + axis]! + corners[2 * b + axis]!) / 2)
  return [...between(0, 1), ...between(1, 3), ...between(0, 2), ...between(2, 3)]
}
