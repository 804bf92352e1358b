import { GameDefine } from '@/core/const'
import { point } from '@/engine'
import type { Stands } from './WorkContent'

const { WorkerDir } = GameDefine

/** In the order in which the tables list them. */
const LISTED = [
  WorkerDir.Left,
  WorkerDir.LeftDown,
  WorkerDir.Down,
  WorkerDir.RightDown,
  WorkerDir.Right,
  WorkerDir.RightUp,
  WorkerDir.Up,
  WorkerDir.LeftUp,
]

/** Reads a table's column `worker_offset`: "60,0|30,21|…". An incomplete list counts as none. */
export function standsIn(offsets: string): Stands {
  const places = offsets.split('|').map(place => place.split(',').map(Number.parseFloat))
  if (places.length < LISTED.length) return {}
  const stands: Stands = {}
  for (const [i, direction] of LISTED.entries()) {
    const [x, y] = places[i]!
    if (x !== undefined && y !== undefined) stands[direction] = point(x, y)
  }
  return stands
}
