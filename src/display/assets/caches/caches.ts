import type {
  AudioClip,
  BitmapFont,
  ParticleSettings,
  Prefab,
  SpriteAtlas,
  SpriteFrame,
  TextAsset,
  Texture,
} from '@/engine'
import { FWSAssertCacheItem } from './FWSAssertCacheItem'
import type { ParticleDescription } from './particleOf'

export interface RemoteAtlas {
  texture: Texture
  /** The frames of atlases, keyed by the file's name without its folder. */
  frames: FWSAssertCacheItem<SpriteFrame>
}

// What ships with the game, by its path …
export const PrefabCaches = new FWSAssertCacheItem<Prefab>()
export const TextureCaches = new FWSAssertCacheItem<Texture>()
export const AudioCaches = new FWSAssertCacheItem<AudioClip>()
export const ParticleCaches = new FWSAssertCacheItem<Partial<ParticleSettings>>()
export const BitmapFontCaches = new FWSAssertCacheItem<BitmapFont>()
export const SpriteAtlasCaches = new FWSAssertCacheItem<SpriteAtlas>()
export const GeneralFileCaches = new FWSAssertCacheItem<TextAsset>()
// … and what the resource host sent.
export const SpriteFrameCaches = new FWSAssertCacheItem<SpriteFrame>()
export const RemoteAtlasCaches = new FWSAssertCacheItem<RemoteAtlas>()
export const RemoteParticleCaches = new FWSAssertCacheItem<{ data: ParticleDescription }>()
