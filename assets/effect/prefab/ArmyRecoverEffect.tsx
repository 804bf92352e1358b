import { Node, ParticleSystem, picture, prefab } from '@/engine'
import { EffectPlay } from '@/ui/effects'

/** A unit is well again. */
export default prefab(() => (
  <Node name="ArmyRecoverEffect">
    <EffectPlay />
    <ParticleSystem
      spriteFrame={picture('effect/heal')}
      settings={{
        duration: 0.5,
        total: 8,
        rate: 14,
        life: [0.8, 0.15],
        x: [0, 40],
        angle: 90,
        speed: [80, 25],
        startSize: [24, 6],
        endSize: 12,
      }}
    />
  </Node>
))
