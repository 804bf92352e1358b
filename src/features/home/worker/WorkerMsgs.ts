import { FMessage } from '@/framework/messages'

/** What the queue of jobs, the map and the worker tell each other. The names travel; their numbers only find them. */
export enum MsgNames {
  WorkerMsgsToWork,
  /** With the job: the worker goes there. */
  WorkerMsgsMoveToWork,
  WorkerMsgsWorking,
  WorkerMsgsWorkFinished,
  /** Nothing is left to do, or all work is called off: obstacles that wait for the worker forget him. */
  WorkerMsgsStopWork,
  /** The building where he waits stands elsewhere now. */
  WorkerMsgsMoveToAutoCollectBuilding,
}

/** With the empty queue name all receivers have seen it when this returns. */
export function send(name: MsgNames, data: unknown = null, queue = ''): void {
  new FMessage(MsgNames[name]!, data, queue).send()
}
