import type { ParticleSettings, ParticleSystem, SpriteFrame } from '@/engine'
import { Str } from '@/framework/tool'
import {
  AudioCaches,
  BitmapFontCaches,
  GeneralFileCaches,
  ParticleCaches,
  PrefabCaches,
  RemoteAtlasCaches,
  RemoteParticleCaches,
  SpriteAtlasCaches,
  SpriteFrameCaches,
  TextureCaches,
} from './caches'
import type { FWSAssertCacheItem } from './FWSAssertCacheItem'
import { particleOf } from './particleOf'

export * from './caches'
export { FWSAssertCacheItem } from './FWSAssertCacheItem'

// Cache lookups. They never start a load, and return undefined until one has finished.
export const getPrefab = (path: string) => PrefabCaches.get(path)
export const getTexture = (key: string) => TextureCaches.get(key)
export const getAudio = (path: string) => AudioCaches.get(path)
export const getText = (path: string) => GeneralFileCaches.get(path)
export const getBitmapFont = (path: string) => BitmapFontCaches.get(path)

/** A frame by its name. With the path of an atlas, other atlases are left out. */
export function getSpriteFrame(name: string, atlas?: string | null): SpriteFrame | undefined {
  const single = SpriteFrameCaches.get(name)
  if (single) return single
  const atlases = <T>(cache: FWSAssertCacheItem<T>) =>
    Str.isEmpty(atlas) ? cache.getValues : [cache.get(atlas!)]
  for (const shipped of atlases(SpriteAtlasCaches)) {
    const frame = shipped?.getSpriteFrame(name)
    if (frame) return frame
  }
  for (const remote of atlases(RemoteAtlasCaches)) {
    const frame = remote?.frames.get(name)
    if (frame) return frame
  }
  return undefined
}

/** Shipped settings, or a running system made from a remote description, on the node of `ps` if given. */
export function getParticle(
  key: string,
  ps?: ParticleSystem | null,
): Partial<ParticleSettings> | ParticleSystem | undefined {
  const remote = RemoteParticleCaches.get(key)
  return ParticleCaches.get(key) ?? (remote && particleOf(remote.data, ps))
}
