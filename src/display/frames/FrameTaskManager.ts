import { host } from '@/engine'
import { singleton } from '@/framework/service'
import type { FrameTask } from './FrameTask'

declare module '@/framework/service' {
  interface Services {
    frameTasks: FrameTaskManager
  }
}

/** Milliseconds of a frame after which no further task begins. */
const BUDGET = 15

/**
 * Spreads work over frames: a list of a hundred rows is built by a hundred small tasks. They run in the order in
 * which they were added. Who builds anew cancels first, so that no step of the old build comes late:
 *
 *     FRAME_TASKS.removeTask('shop')
 *     for (const row of rows) FRAME_TASKS.addTask(new FrameTask(() => this.addRow(row), 'shop'))
 */
export class FrameTaskManager {
  private taskQueue: FrameTask[] = []

  addTask(task: FrameTask): void {
    this.taskQueue.push(task)
  }

  removeTask(taskName: string): void {
    this.taskQueue = this.taskQueue.filter(task => task.name !== taskName)
  }

  /** Once a frame: at least one task, then as many as fit. */
  working(_dt?: number): void {
    const start = host().now()
    while (this.taskQueue.length > 0) {
      const task = this.taskQueue.shift()!
      task.run()
      if (task.forceInOneFrame || host().now() - start >= BUDGET) return
    }
  }

  /** Drops all queued tasks on a game reset. */
  purge(): void {
    this.taskQueue = []
  }
}

export const FRAME_TASKS = singleton('frameTasks', () => new FrameTaskManager())
