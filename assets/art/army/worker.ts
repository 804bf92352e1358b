// The island's worker: a yellow hard hat and a big hammer. He walks, waits and hits.
import { at, ball, type Drawing, MAT, type Placement, rod, toy } from '../core'
import { PAINT } from '../core/parts'
import { arms, head, torso } from './gear'

const SOFT = { mat: MAT.soft }
const METAL = { mat: MAT.metal }

interface Pose {
  /** How far the right foot is before the left one. */
  stride: number
  /** Where the hammer's hand is, and where its head points from there. */
  hand: [x: number, y: number, z: number]
  swing: [x: number, z: number]
}
export const WORKER_POSES: Record<string, Pose> = {
  stand: { stride: 0, hand: [0.1, 0.12, 0.2], swing: [0.02, 0.28] },
  step_1: { stride: 0.09, hand: [0.1, 0.12, 0.22], swing: [0, 0.28] },
  step_2: { stride: -0.09, hand: [0.08, 0.12, 0.2], swing: [0.04, 0.28] },
  hit_1: { stride: 0.05, hand: [0.02, 0.13, 0.46], swing: [-0.12, 0.24] },
  hit_2: { stride: 0.05, hand: [0.2, 0.08, 0.22], swing: [0.26, -0.06] },
}
export const worker = (pose: string, placement?: Placement): Drawing =>
  toy(() => {
    const { stride, hand, swing } = WORKER_POSES[pose]
    at(0, 0, 0, 0, 1.25, () => {
      for (const s of [-1, 1]) {
        const step = (stride * s) / 2
        rod([step, s * 0.06, 0.02], [0, s * 0.06, 0.14], 0.052, PAINT.navy, { b: 0.5 })
        ball(step + 0.03, s * 0.06, 0.04, 0.06, '#6b4a3c', SOFT)
      }
      torso(PAINT.orange)
      const [x, y, z] = hand
      const top = [x + swing[0], y, z + swing[1]]
      rod([x - swing[0] * 0.3, y, z - swing[1] * 0.3], top, 0.02, PAINT.wood, { b: 0.5 })
      const [ax, az] = [swing[1] * 0.3, -swing[0] * 0.3]
      rod([top[0] - ax, y, top[2] - az], [top[0] + ax, y, top[2] + az], 0.05, PAINT.steel, {
        b: 0.25,
        ...METAL,
      })
      arms(PAINT.orange, PAINT.skin, [[0.1, -0.1, 0.19], hand])
      head(0, 0.44, PAINT.gold, PAINT.skin)
    })
  }, placement)
