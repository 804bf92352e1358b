import { Node, ParticleSystem, picture, prefab } from '@/engine'

/** Coins leap out of a roof, once. */
export default prefab(() => (
  <Node name="Effect_jinbitiao">
    <ParticleSystem
      spriteFrame={picture('effect/coin_1')}
      settings={{
        duration: 0.1,
        total: 8,
        rate: 80,
        life: [0.65, 0.1],
        x: [0, 20],
        angle: [90, 32],
        speed: [420, 90],
        gravityY: -1100,
        startSize: [34, 6],
        endSize: 26,
        rotation: [0, 180],
        spin: [0, 240],
      }}
    />
  </Node>
))
