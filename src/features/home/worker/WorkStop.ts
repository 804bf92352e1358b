import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { WorkerController } from './WorkerController'

/** Shows the button that cancels the worker's jobs while there are any. */
export class WorkStop extends ComponentBase {
  button!: Node

  onClickWorkStop(): void {
    WorkerController.Instance.stopWork()
  }

  onFMessage_WorkerMsgsMoveToWork(): boolean {
    this.button.active = true
    return true
  }

  onFMessage_WorkerMsgsStopWork(): boolean {
    this.button.active = false
    return true
  }
}
