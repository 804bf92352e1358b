/*
 * Constants for a worker's state, work and facing, and numbers for the four diagonals.
 */
import type { ValueOf } from './ValueOf'

export enum WorkerState {
  NoWorker = 0,
  Idle = 1,
  Working = 2,
}

export enum WorkType {
  ClearObstacle = 0,
  Building = 1,
  Repair = 2,
}

/** Where the worker faces, as its animations' names say it. */
export const WorkerDir = {
  Up: 'up',
  LeftUp: 'leftUp',
  RightUp: 'rightUp',
  Left: 'left',
  Right: 'right',
  LeftDown: 'leftDown',
  RightDown: 'rightDown',
  Down: 'down',
} as const
export type WorkerDir = ValueOf<typeof WorkerDir>

/**
 * Numbered clockwise from the upper left, so two steps on is the opposite: LeftUp 0, RightDown 2.
 */
export const AIDir = { LeftUp: 0, RightUp: 1, RightDown: 2, LeftDown: 3 } as const
export type AIDir = ValueOf<typeof AIDir>
