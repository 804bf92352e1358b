import type { GameDefine } from '@/core/const'
import type { Point } from '@/engine'

/** Where the worker stops beside a thing, by the way he comes from. */
export type Stands = Partial<Record<GameDefine.WorkerDir, Point>>

/** A job. Whoever asks for it also ends it, with `workFinished`, however it went. */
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
