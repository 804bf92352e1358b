import type { GameDefine } from '@/core/const'
import { type WorkContent, WorkerController } from '../worker'
import type { BaseItem } from './BaseItem'

/** Ends the job, and no other: it may come late, and more than once. */
export type EndWork = () => void

/** Sends for the worker. `arrive` runs when he stands beside the item; however it goes on, the job has to be ended. */
export function askWorker(
  item: BaseItem,
  workType: GameDefine.WorkType,
  arrive: (endWork: EndWork) => void,
): void {
  const jobs = WorkerController.Instance
  const job: WorkContent = {
    workType,
    pos: item.Pos,
    workPos: item.getCenterPointPosInMap(),
    workPosOffset: item._getWorkOffsetObject(),
    moveToEndCallbackHandler: { handler: () => arrive(() => jobs.workFinished(job)), target: item },
  }
  jobs.handleWork(job)
}
