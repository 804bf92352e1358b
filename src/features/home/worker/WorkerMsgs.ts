import type { NameIn } from '@/core/const'
import { FMessage, type KnownMessage, type SendArguments } from '@/framework/messages'
import type { WorkContent } from './WorkContent'

declare module '@/framework/messages' {
  interface MessageData {
    WorkerMsgsToWork: undefined
    /** The worker goes to this job. */
    WorkerMsgsMoveToWork: WorkContent
    WorkerMsgsWorking: undefined
    WorkerMsgsWorkFinished: undefined
    /** Nothing is left to do, or all work is called off: obstacles that wait for the worker forget him. */
    WorkerMsgsStopWork: undefined
    /** The building where he waits stands elsewhere now. */
    WorkerMsgsMoveToAutoCollectBuilding: undefined
  }
}

/** What the queue of jobs, the map and the worker tell each other. The names travel; their numbers only find them. */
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
  new FMessage<KeyOf<Name>>(MsgNames[name] as KnownMessage<KeyOf<Name>>, ...rest).send()
}
