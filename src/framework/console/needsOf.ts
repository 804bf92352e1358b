import {
  AnimationClip,
  AudioClip,
  BitmapFont,
  Component,
  Prefab,
  SkeletonData,
  SpriteAtlas,
  SpriteFrame,
  Texture,
} from '@/engine'

const KINDS = [AnimationClip, AudioClip, BitmapFont, Prefab, SkeletonData, SpriteAtlas, SpriteFrame, Texture]

/** All assets that an asset needs, directly or not: what the fields of a prefab's components hold, and so on. */
export function needsOf(asset: object, found = new Set<object>()): Set<object> {
  const holders = asset instanceof Prefab ? asset.instantiate().getComponentsInChildren(Component) : [asset]
  for (const value of holders.flatMap(holder => Object.values(holder)).flat()) {
    if (found.has(value) || !KINDS.some(kind => value instanceof kind)) continue
    found.add(value)
    needsOf(value, found)
  }
  return found
}
