import { GameDefine } from '@/core/const'
import { type Point, point } from '@/engine'
import type { Stands } from './WorkContent'

const { WorkerDir } = GameDefine

/** Counter-clockwise, an eighth of a turn each. */
const ROUND = [
  WorkerDir.Right,
  WorkerDir.RightUp,
  WorkerDir.Up,
  WorkerDir.LeftUp,
  WorkerDir.Left,
  WorkerDir.LeftDown,
  WorkerDir.Down,
  WorkerDir.RightDown,
] as const

/** The nearest of the eight, for an angle in degrees from −180 to 180; y points up. */
export const getDirByAngle = (angle: number): GameDefine.WorkerDir =>
  ROUND[Math.floor((angle + 22.5) / 45) & 7]!

const directionTo = (from: Point, to: Point): GameDefine.WorkerDir =>
  getDirByAngle((Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI)

/** The end of a walk, and the worker's facing during it and on arrival. */
export interface Way {
  end: Point
  walking: GameDefine.WorkerDir
  arrived: GameDefine.WorkerDir
}

export function wayTo(from: Point, to: Point, stands: Stands = {}): Way {
  const arrived = directionTo(from, to)
  const stand = stands[arrived]
  const end = stand ? point(to.x + stand.x, to.y + stand.y) : to
  return { end, walking: directionTo(from, end), arrived }
}
