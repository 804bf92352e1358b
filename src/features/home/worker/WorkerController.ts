import { GameDefine } from '@/core/const'
import { FMessageConnectionAbstract } from '@/framework/messages'
import { provide, service } from '@/framework/service'
import type { WorkContent } from './WorkContent'
import * as WorkerMsgs from './WorkerMsgs'

const { WorkerState } = GameDefine
const { MsgNames, send } = WorkerMsgs

/** Gives the island's worker one job at a time, in the order in which they come. It outlives the map. */
export class WorkerController extends FMessageConnectionAbstract {
  private _workerState: GameDefine.WorkerState = WorkerState.Idle
  private _curToBeWorkContent: WorkContent | null = null
  private _tobeWorkContentList: WorkContent[] = []
  /** The places of broken buildings that the player has asked to repair. */
  private readonly _repair_clicked_count = new Set<string>()

  static get Instance(): WorkerController {
    return service('workerJobs')
  }

  /** After a game reset. */
  purge(): void {
    this.disconnect()
  }

  /** A job for a place where one waits already, or the same job again, is dropped: tapping twice changes nothing. */
  handleWork(job: WorkContent): void {
    const { _curToBeWorkContent: current } = this
    if (!this.canHandlWork() || this._checkPointDataIn(job.pos) >= 0) return
    if (current?.workType === job.workType && current.pos === job.pos) return
    this._tobeWorkContentList.push(job)
    this.checkWorkerWork()
  }

  /** Cancels a queued job only. The running job's owner notices a cancellation when the worker arrives. */
  cancelHandleWork(pos: number): void {
    const place = this._checkPointDataIn(pos)
    if (place >= 0) this._tobeWorkContentList.splice(place, 1)
  }

  /**
   * Ends the running job and starts the next. Callers that finish after a server reply pass their job, because the
   * worker may be busy with another by then.
   */
  workFinished(job?: WorkContent): void {
    if (job && job !== this._curToBeWorkContent) return
    send(MsgNames.WorkerMsgsWorkFinished)
    this._workerState = WorkerState.Idle
    this.checkWorkerWork()
  }

  /** Calls off all work. */
  stopWork(): void {
    this._tobeWorkContentList = []
    this._workerState = WorkerState.Idle
    this._curToBeWorkContent = null
    send(MsgNames.WorkerMsgsStopWork)
  }

  workError(): void {
    this.stopWork()
  }

  setCanWork(canWork: boolean): void {
    this._workerState = canWork ? WorkerState.Idle : WorkerState.NoWorker
  }

  canHandlWork(): boolean {
    return this._workerState !== WorkerState.NoWorker
  }

  /** Whether he is on his way there, at work there, or will go there. */
  hasWorkAt(pos: number): boolean {
    return this._curToBeWorkContent?.pos === pos || this._checkPointDataIn(pos) >= 0
  }

  check_repair_clicked(pos: number | string): boolean {
    return this._repair_clicked_count.has(String(pos))
  }

  add_repair_clicked(pos: number | string): void {
    this._repair_clicked_count.add(String(pos))
  }

  private checkWorkerWork() {
    if (this._tobeWorkContentList.length === 0) return this.stopWork()
    if (this._workerState !== WorkerState.Idle) return
    const job = this._tobeWorkContentList.shift()!
    this._workerState = WorkerState.Working
    this._curToBeWorkContent = job
    send(MsgNames.WorkerMsgsMoveToWork, job)
  }

  private _checkPointDataIn(pos: number): number {
    return this._tobeWorkContentList.findIndex(job => job.pos === pos)
  }
}

// Only the island uses it, so it loads with the island.
provide('workerJobs', () => new WorkerController())
