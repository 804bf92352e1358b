import { Picture } from '#/assets/kit'
import { Standing, TILE_FIT } from '#/assets/kit/world/things'
import { Node, prefab } from '@/engine'

const FIGURES: Record<string, string | undefined> = {
  PrefabWmEnemy1: 'raider',
  PrefabWmEnemy2: 'pirate',
  PrefabWmEnemy3: 'aviator',
  PrefabRefugeeCamp: 'camp',
  Effect_hagendasi_boss: 'ice_cream_bandit',
}

/** Monsters by their model, with the plates for their level label. The code chooses the figure of a boss. */
export default (name: string) =>
  prefab(() => {
    const figure = FIGURES[name]
    const plate = { of: 'world/level_plate', y: -38, active: false } as const
    return (
      <Node name={name}>
        {figure ? (
          <Standing name="FigureNode" of={`world/monster_${figure}`} scale={TILE_FIT} />
        ) : (
          <Standing name="BossNode" />
        )}
        <Picture name="InfoBGShort" {...plate} width={58} />
        <Picture name="InfoBGLong" {...plate} width={figure ? 68 : 96} />
      </Node>
    )
  })
