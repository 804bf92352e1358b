import { KnownItem } from '@/core/const/items'
import { UpdateSpriteFrame } from '@/core/sprite'
import type { Sprite } from '@/engine'

/** The item that a flip costs. */
export const AMMUNITION = KnownItem.cardAmmunition
const FACES = 6

/** Faces count from 1. An unknown one leaves the sprite empty. */
export function showFace(sprite: Sprite, face: number): void {
  sprite.spriteFrame = null
  if (face >= 1 && face <= FACES) UpdateSpriteFrame(`events/face_${face}`, sprite)
}

/** Takes the faces joined by commas, as in the column "combine". Too few leave the pictures as they are. */
export function showFaces(sprites: readonly Sprite[], faces: string): void {
  const ids = faces.split(',').map(Number)
  if (ids.length < sprites.length) return
  for (const [i, sprite] of sprites.entries()) showFace(sprite, ids[i]!)
}

/** The text id of a prize tier, where 0 is the grand prize. Empty for an unknown tier. */
export const tierName = (level = -1): string =>
  level >= 0 && level <= 3 ? `turn_card_reward_name00${level + 1}` : ''
