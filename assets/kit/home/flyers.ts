import { moves } from '#/assets/motion/figures'
import { type Keys, picture, SkeletonData } from '@/engine'

// What crosses the sky of the island, with its shadow on the ground.

const shadow = (scale: number) => ({
  x: 60,
  y: -160,
  scaleX: scale,
  scaleY: scale,
  picture: picture('effect/shadow'),
})

export const helicopter = () =>
  new SkeletonData(
    { shadow: shadow(0.9), body: { picture: picture('army/army_air_6') } },
    { zhishengji_fly: { body: moves.hover } },
  )

/** Poses of the wings, from up to down, one after the other; then it glides on the level one. */
const POSES = [1, 2, 3]
const FLAPS = [1, 2, 3, 2, 1, 2, 3, 2, 1, 2]
const FLAP = 0.12
const GLIDE = 2.5
/** Changes at once. */
const jump = Math.floor

function wings(pose: number): Keys {
  const keys: Record<number, [number, typeof jump]> = {}
  for (const [i, shown] of FLAPS.entries()) keys[i * FLAP] = [shown === pose ? 1 : 0, jump]
  keys[FLAPS.length * FLAP + GLIDE] = [FLAPS[0] === pose ? 1 : 0, jump]
  return keys
}

/** Seen from one side; -1 turns the bird to the left. */
const flight = (seen: 'front' | 'back', turn: 1 | -1) => ({
  bird: { scaleX: { 0: turn } },
  ...Object.fromEntries(
    POSES.flatMap(pose => [
      [`front_${pose}`, { opacity: seen === 'front' ? wings(pose) : { 0: 0 } }],
      [`back_${pose}`, { opacity: seen === 'back' ? wings(pose) : { 0: 0 } }],
    ]),
  ),
})

export const seagull = () =>
  new SkeletonData(
    {
      shadow: shadow(0.5),
      bird: {},
      ...Object.fromEntries(
        ['front', 'back'].flatMap(side =>
          POSES.map(pose => [
            `${side}_${pose}`,
            { parent: 'bird', picture: picture(`home/gull_${side}_${pose}`) },
          ]),
        ),
      ),
    },
    {
      haio1: flight('back', -1),
      haio2: flight('back', 1),
      haio3: flight('front', 1),
      haio4: flight('front', -1),
    },
  )
