import { Node, ParticleSystem, picture, prefab } from '@/engine'
import { EffectPlay } from '@/ui/effects'

/** A tower's rocket hits the throne. */
export default prefab(() => (
  <Node name="Effect_guowangpifu_shouji">
    <EffectPlay />
    <ParticleSystem
      spriteFrame={picture('effect/flash')}
      settings={{
        duration: 0.5,
        total: 8,
        rate: 16,
        life: 0.4,
        x: [0, 80],
        y: [0, 50],
        speed: 0,
        startSize: 60,
        endSize: 150,
      }}
    />
  </Node>
))
