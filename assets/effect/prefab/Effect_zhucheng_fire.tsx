/*
 * Runs two particle systems, smoke at y 50 above flames at y 14, which share the way they rise.
 */
import { Node, ParticleSpace, ParticleSystem, picture, prefab } from '@/engine'

/**
 * Spread first in both settings, so a system can add to it or override it. Angle 90 is straight
 * up, and 8 is the spread around it.
 */
const RISING = { space: ParticleSpace.Node, angle: [90, 8], x: [0, 42] } as const

/** A city burns. */
export default prefab(() => (
  <Node name="Effect_zhucheng_fire">
    <Node y={50}>
      <ParticleSystem
        spriteFrame={picture('effect/smoke_dark')}
        settings={{ ...RISING, total: 6, life: [1.8, 0.3], speed: [55, 12], startSize: [44, 8], endSize: 16 }}
      />
    </Node>
    <Node y={14}>
      <ParticleSystem
        spriteFrame={picture('world/flame')}
        settings={{
          ...RISING,
          y: [0, 18],
          total: 12,
          life: [0.8, 0.2],
          speed: [50, 15],
          startSize: [42, 10],
          endSize: 8,
        }}
      />
    </Node>
  </Node>
))
