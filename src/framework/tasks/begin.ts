import type { Task } from './Task'
import { TaskList } from './TaskList'

/** A list of the tasks, for the caller to begin. Without tasks there is none, and `success` is called at once. */
export function begin(callbacks: { success?: () => void; fail?: () => void }, ...tasks: Task[]) {
  if (tasks.length === 0) {
    callbacks.success?.()
    return undefined
  }
  const list = new TaskList()
  for (const task of tasks) list.add(task)
  list.onCompleted = { handler: () => callbacks.success?.() }
  list.onError = { handler: () => callbacks.fail?.() }
  return list
}
