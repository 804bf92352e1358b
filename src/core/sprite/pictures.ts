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

/**
 * Loads a picture that ships with the game, and calls back with null if it ships without it: tables may be newer than
 * the client. One whose file fails to arrive shows as soon as it comes.
 */
export function loadPicture(path: string, callback: (frame: SpriteFrame | null) => void): void {
  const name = assetPath(path)
  assets.load(name, SpriteFrame, (error, frame) => {
    if (error) X.error(`failed to load ${path}: ${error.message}`)
    callback(frame ?? (assets.has(name, SpriteFrame) ? assets.picture(name) : null))
  })
}
