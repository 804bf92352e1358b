import { Node, ParticleSystem, picture, prefab } from '@/engine'
import { EffectPlay } from '@/ui/effects'

/** A tower fires its rockets. */
export default prefab(() => (
  <Node name="Effect_daodanfashejing">
    <EffectPlay />
    <ParticleSystem
      spriteFrame={picture('effect/rocket')}
      settings={{
        duration: 0.6,
        total: 3,
        rate: 5,
        life: 0.9,
        x: [0, 24],
        speed: 520,
        rotation: 90,
        startSize: 64,
        endSize: 48,
      }}
    />
  </Node>
))
