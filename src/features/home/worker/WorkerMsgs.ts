import type { NameIn } from '@/core/const'
import { type SendArguments, sendMessage } from '@/framework/messages'
import type { WorkContent } from './WorkContent'

declare module '@/framework/messages' {
  interface MessageData {
    WorkerMsgsToWork: undefined
    /** The worker goes to this job. */
    WorkerMsgsMoveToWork: WorkContent
    WorkerMsgsWorking: undefined
    WorkerMsgsWorkFinished: undefined
    /** The queue is empty or all work was cancelled: obstacles stop waiting for the worker. */
    WorkerMsgsStopWork: undefined
    /** The auto-collector, where the idle worker waits, has moved. */
    WorkerMsgsMoveToAutoCollectBuilding: undefined
  }
}

/** Messages between the job queue, the map and the worker. They are sent by name; the numbers are only lookup keys. */
export enum MsgNames {
  WorkerMsgsToWork,
  WorkerMsgsMoveToWork,
  WorkerMsgsWorking,
  WorkerMsgsWorkFinished,
  WorkerMsgsStopWork,
  WorkerMsgsMoveToAutoCollectBuilding,
}

type KeyOf<Name> = NameIn<typeof MsgNames, Name>

/** With the empty queue name all receivers have seen it when this returns. */
export function send<Name extends MsgNames>(name: Name, ...rest: SendArguments<KeyOf<Name>>): void {
  sendMessage(MsgNames[name] as KeyOf<Name>, ...rest)
}
