/*
 * Puts an inactive coin effect on top of the standing picture of one building.
 */
import { standing } from '#/assets/kit/home/standing'
import { Node, ParticleSystem, picture, prefab } from '@/engine'

const figure = standing('image/building/building_shougeji')

/** The automatic collector; while it works, coins leap about on it. */
export default prefab(() => {
  // A fresh copy is made for each build, so the effect is added to this copy and not to the shared
  // figure.
  const node = figure.instantiate()
  // A coin thrown straight up at 210 against a pull of 480 is back at its starting height after 2
  // * 210 / 480 = 0.875, close to its life of 0.9.
  node.addChild(
    <Node name="Effect_jinbishougeji" y={70} active={false}>
      <ParticleSystem
        spriteFrame={picture('effect/coin_1')}
        settings={{
          total: 6,
          life: [0.9, 0.1],
          x: [0, 30],
          angle: [90, 25],
          speed: [210, 40],
          gravityY: -480,
          startSize: [22, 4],
          endSize: 14,
          rotation: [0, 180],
          spin: [0, 200],
        }}
      />
    </Node>,
  )
  return node
})
