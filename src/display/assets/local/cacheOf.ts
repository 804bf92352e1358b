import {
  type AssetClass,
  AudioClip,
  BitmapFont,
  ParticleSystem,
  Prefab,
  SpriteAtlas,
  TextAsset,
  Texture,
} from '@/engine'
import * as caches from '../caches'

const CACHES = new Map<AssetClass, caches.FWSAssertCacheItem<any>>([
  [Prefab, caches.PrefabCaches],
  [Texture, caches.TextureCaches],
  [ParticleSystem, caches.ParticleCaches],
  [BitmapFont, caches.BitmapFontCaches],
  [AudioClip, caches.AudioCaches],
  [SpriteAtlas, caches.SpriteAtlasCaches],
  [TextAsset, caches.GeneralFileCaches],
])

/** Where a type is kept. What is loaded without one counts as a prefab; other types aren't kept. */
export const cacheOf = (type: AssetClass | null): caches.FWSAssertCacheItem<any> | undefined =>
  CACHES.get(type ?? Prefab)
