import { TimerWrap } from '../component'
import { ErrorInfo, ErrorUtils, X } from '../errors'
import { Task, type TaskListener } from './Task'

/** Runs tasks one after another or, in `asyncMode`, all at once. It waits for a task that failed. */
export class TaskList extends Task {
  asyncMode = false
  /** Milliseconds after which a failed task begins anew by itself; 0 leaves that to the owner. */
  retry = 0
  private readonly children: Task[] = []
  private current = 0
  private run = 0

  constructor(text: string | null = 'TaskList') {
    super(text)
  }

  get tasks(): Task[] {
    return [...this.children]
  }

  taskCount(): number {
    return this.children.length
  }

  /** Adds a task; allowed while the list is running. */
  add(task: Task | null | undefined): void {
    if (task) this.children.push(task)
  }

  override get progress(): number {
    const share = 1 / this.children.length
    const sum = this.children.reduce((sum, task) => sum + share * task.progress, 0)
    return sum >= 0.99 ? 1 : sum
  }

  override begin(): void {
    if (this.asyncMode) {
      for (const task of this.tasks) this.start(task)
      if (this.children.length === 0) this.beginNextTask()
    } else {
      this.beginNextTask()
      this.callListener('onBegin')
    }
  }

  override reset(): void {
    super.reset()
    this.run++
    this.current = 0
    for (const task of this.children) {
      task.cancel()
      task.reset()
    }
  }

  override cancel(): void {
    this.reset()
  }

  private beginNextTask() {
    if (this.children.every(task => task.completed)) {
      this.done = true
      return this.callListener('onCompleted')
    }
    const task = this.children[this.current]
    if (this.asyncMode || !task) return
    this.start(task)
    this.callListener('onProgress')
  }

  private start(task: Task) {
    const listener = (handler: TaskListener['handler']) => ({ handler, target: this, data: task })
    task.onBegin = null
    task.onProgress = listener(() => this.callListener('onProgress'))
    task.onCompleted = listener(() => this.taskCompleted())
    task.onError = listener((_, failed) => this.taskFailed(failed))
    task.begin()
  }

  /** The next task begins on a later turn: a chain of quick ones lets frames pass in between. */
  private taskCompleted() {
    this.callListener('onProgress')
    this.current++
    this.later(() => {
      try {
        this.beginNextTask()
      } catch (error) {
        ErrorUtils.errorMessage(
          new ErrorInfo({ errMsgInfo: error, funcName: 'beginNextTask', customInfo: 'TaskList Error' }),
        )
      }
    }, 0)
  }

  private taskFailed(task: Task) {
    this.callListener('onError', task)
    if (this.retry <= 0) return
    task.reset()
    this.later(() => {
      X.log('自动重试', task)
      task.begin()
    }, this.retry)
  }

  /** Runs the step after a delay, unless the list is reset in the meantime. */
  private later(step: () => void, ms: number) {
    const { run } = this
    TimerWrap.setTimeout(() => run === this.run && step(), ms)
  }
}
