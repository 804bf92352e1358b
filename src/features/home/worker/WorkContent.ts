import type { GameDefine } from '@/core/const'
import type { Point } from '@/engine'

/** Where the worker stops beside a target, by direction of approach. */
export type Stands = Partial<Record<GameDefine.WorkerDir, Point>>

/** A job for the worker. The requester must end it with `workFinished`, whatever the outcome. */
export interface WorkContent {
  workType: GameDefine.WorkType
  /** The position id of the thing that asks. */
  pos: number
  /** Runs on `target` with `data` when the worker has arrived. */
  moveToEndCallbackHandler: { handler: (data?: any) => void; target: object; data?: unknown }
  /** The middle of the thing, in the map's layer of buildings. */
  workPos: Point
  workPosOffset: Stands
}
