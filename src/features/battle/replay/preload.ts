import { TABLE } from '@/core/table'
import { FWSAssertCaches } from '@/display/assets'
import { assets, Prefab } from '@/engine'
import { HP_BAR } from '../display/NBattleArmy'
import { DAMAGE_NUMBERS, SKILL_BANNER } from '../display/NBattleFactory'
import { effectPath } from '../display/placeHolders'
import { SOLDIER_DOWN } from './Losses'
import { SKILL_MARKS } from './Skills'

const rows = <N extends 'bullet' | 'skill' | 'model'>(table: N) =>
  Object.values(TABLE.getTableGroup<N>(table) ?? {})

/** Effects that load at the same time. */
const LANES = 3

/** Caches what every fight shows. An effect lasts only a few frames: one that had to load would be missed. */
export function preloadEffects(): void {
  const effects = [
    ...rows('bullet').flatMap(row => [row.bullet_upeffect, row.bullet_downeffect, row.hit_effect]),
    ...rows('skill').map(row => row.attack_effect),
    ...rows('model').map(row => row.die_effect),
    SOLDIER_DOWN,
    SKILL_BANNER,
    ...Object.values(SKILL_MARKS),
  ]
  const { PrefabCaches } = FWSAssertCaches
  const paths = new Set([
    HP_BAR,
    ...Object.values(DAMAGE_NUMBERS),
    ...effects.filter(Boolean).map(effectPath),
  ])
  const missing = [...paths].filter(path => !PrefabCaches.get(path))
  // All at once would stop the picture as the battle opens.
  const next = () => {
    const path = missing.shift()
    if (path)
      assets.load(path, Prefab, (_, prefab) => {
        if (prefab) PrefabCaches.set(path, prefab)
        next()
      })
  }
  for (let lane = 0; lane < LANES; lane++) next()
}
