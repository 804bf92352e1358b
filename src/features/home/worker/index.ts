export type { WorkContent } from './WorkContent'
export { WorkerController } from './WorkerController'
export * as WorkerMsgs from './WorkerMsgs'
