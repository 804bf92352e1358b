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

/** The cache for an asset type. No type means a prefab; unlisted types are not cached. */
export const cacheOf = (type: AssetClass | null): caches.FWSAssertCacheItem<any> | undefined =>
  CACHES.get(type ?? Prefab)
