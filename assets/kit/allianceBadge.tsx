/*
 * Draws the badge as a square picture whose image is found from the totem's number.
 */
import { badgePath } from '@/data/alliance/AllianceCommon'
import type { Node } from '@/engine'
import type { Holding } from './Box'
import { Picture } from './pictures'

/** An alliance's badge. Code shows another with `GameTools.setSpriteFrame(sprite, badgePath(alliance.SymbolTotem))`. */
export function AllianceBadge({
  size = 96,
  totem,
  ...place
}: Holding & { size?: number; totem?: number }): Node {
  // A totem of 0 counts as none, just like a missing one.
  return <Picture {...place} of={totem ? badgePath(totem) : undefined} width={size} height={size} />
}
