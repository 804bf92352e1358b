// Work spread over one process for each core. The processes run the same bundle; `answer` tells them what to do.
import { fork } from 'node:child_process'
import { availableParallelism } from 'node:os'
import { fileURLToPath } from 'node:url'

const ROLE = 'art-worker'
interface Answer {
  result?: unknown
  error?: string
}

/** Sends each task to the next free process. Results come in no order. */
export function inProcesses<Task, Result>(tasks: Task[]): Promise<Result[]> {
  const waiting = [...tasks]
  const results: Result[] = []
  const worker = () =>
    new Promise<void>((finish, fail) => {
      const child = fork(fileURLToPath(import.meta.url), [ROLE])
      const next = () => {
        const task = waiting.shift()
        if (task === undefined) child.disconnect()
        else child.send(task as object)
      }
      child.on('message', ({ result, error }: Answer) => {
        if (error) {
          fail(new Error(error))
          child.kill()
          return
        }
        results.push(result as Result)
        next()
      })
      child.on('error', fail)
      child.on('exit', (code, signal) =>
        code === 0 ? finish() : fail(new Error(`drawing stopped: ${signal ?? `exit code ${code}`}`)),
      )
      next()
    })
  const workers = Math.min(availableParallelism(), tasks.length)
  return Promise.all(Array.from({ length: workers }, worker)).then(() => results)
}

/** In a worker process: does each task that arrives. Elsewhere it does nothing. */
export function answer<Task>(work: (task: Task) => Promise<unknown>) {
  if (process.argv[2] !== ROLE || !process.send) return
  process.on('disconnect', () => process.exit())
  process.on('message', (task: Task) => {
    work(task).then(
      result => process.send!({ result } satisfies Answer),
      error => process.send!({ error: String(error?.stack ?? error) } satisfies Answer),
    )
  })
}
