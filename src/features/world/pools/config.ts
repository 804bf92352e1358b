import { MONSTER_MODELS } from '@/core/world'

/** Something that the map needs before it shows. */
export interface MapAsset {
  /** Its path. */
  key: string
  /** A sprite is a bare node with a `Sprite`, for which nothing is loaded. */
  type: 'prefab' | 'atlas' | 'sprite'
  /** Gives it a pool. Its nodes carry this name, which leads them back there. */
  name?: string
}

/** A pooled prefab, whose nodes are named after its file. */
export const pooled = (key: string, name = key.slice(key.lastIndexOf('/') + 1)): MapAsset => ({
  key,
  type: 'prefab',
  name,
})

/** The name of a node that is destroyed instead of pooled. */
export const NOT_POOLED = 'notusepool'

export const PREFAB = {
  city: 'ko_prefab/world/prefabWorldCity',
  resource: 'ko_prefab/world/prefabWorldResource',
  nameLabel: 'ko_prefab/world/prefabWorldLabel',
  levelLabel: 'ko_prefab/world/prefabWorldBMLabel',
}
export const ATLAS = { meadow: 'texture/meadow', floors: 'texture/world_1', scenery: 'texture/world_2' }
export const WORLDMAP_TILE = 'WORLDMAP_TILE'

const POOLED_ENEMIES = [
  'PrefabWmEnemy1',
  'PrefabWmEnemy2',
  'PrefabWmEnemy3',
  'PrefabRefugeeCamp',
  'Effect_hagendasi_boss',
]

/** The scene's own assets; extensions list theirs. */
export const SCENE_ASSETS: MapAsset[] = [
  ...POOLED_ENEMIES.map(model => pooled(MONSTER_MODELS + model)),
  ...Object.values(PREFAB).map(key => pooled(key)),
  ...Object.values(ATLAS).map((key): MapAsset => ({ key, type: 'atlas' })),
  // The main screen mounts the overlay, which must be there to hear where the first view is.
  { key: 'ko_prefab/world/WorldMapUI', type: 'prefab' },
  { key: WORLDMAP_TILE, type: 'sprite', name: WORLDMAP_TILE },
]
