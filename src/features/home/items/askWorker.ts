import type { GameDefine } from '@/core/const'
import { type WorkContent, WorkerController } from '../worker'
import type { BaseItem } from './BaseItem'

/** Ends this job and no other; safe to call late or repeatedly. */
export type EndWork = () => void

/** Queues a job for the worker. `arrive` runs when the worker reaches the item, and must end the job in every case. */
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
