import { assets, type Sprite, SpriteFrame } from '@/engine'
import { X } from '@/framework/errors'
import { verifyComponent } from '../tools/valid'

const newest = new WeakMap<Sprite, object>()

/**
 * Notes that a sprite is to show another picture. What it returns tells later whether that is still so: cells are
 * used again while their pictures load, and an old one must not cover a newer.
 *
 *     const wanted = wantPicture(sprite)
 *     load(path, frame => wanted() && show(frame))
 */
export function wantPicture(sprite: Sprite): () => boolean {
  const request = {}
  newest.set(sprite, request)
  return () => newest.get(sprite) === request && verifyComponent(sprite)
}

/** Data rows name pictures with their old folder and their ending. */
export const assetPath = (path: string) => path.replace(/^resources\//, '').replace(/\.[^./]*$/, '')

/** Loads a picture that ships with the game. A failure is logged, and that is all. */
export function loadPicture(path: string, callback: (frame: SpriteFrame) => void): void {
  assets.load(assetPath(path), SpriteFrame, (error, frame) => {
    if (frame) callback(frame)
    else X.error(`failed to load ${path}: ${error?.message}`)
  })
}
