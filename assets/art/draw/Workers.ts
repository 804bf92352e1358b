// Work spread over one process for each core. The processes run the same bundle; `answer` tells them what to do.
import { type ChildProcess, fork } from 'node:child_process'
import { availableParallelism } from 'node:os'
import { fileURLToPath } from 'node:url'

const ROLE = 'art-worker'
const CORES = Math.min(availableParallelism(), 8)
/**
 * Settings of the libraries that draw. Left alone, the C library takes each picture's memory from the system and gives
 * it back at once, which costs a quarter of the drawing's time, and the filters start a thread for each core.
 */
const ENVIRONMENT = {
  MALLOC_MMAP_THRESHOLD_: '1000000000',
  MALLOC_TRIM_THRESHOLD_: '1000000000',
  RAYON_NUM_THREADS: '1',
}
/** Milliseconds after which processes without work end. */
const LINGER = 5000

interface Answer {
  result?: unknown
  error?: string
}
/** Shared by the tasks of one job. It turns urgent when somebody waits for the job. */
export interface Priority {
  isUrgent: boolean
}
interface Waiting {
  task: object
  priority: Priority
  settle(answer: Answer): void
}

/** Urgent tasks go first and take all cores; the others leave half of the cores free. */
export class Workers {
  private waiting: Waiting[] = []
  private readonly busy = new Map<ChildProcess, Waiting>()
  private idle: ChildProcess[] = []
  private dismissal?: NodeJS.Timeout

  run<Result>(task: object, priority: Priority): Promise<Result> {
    return new Promise((resolve, reject) => {
      const settle = ({ result, error }: Answer) =>
        error ? reject(new Error(error)) : resolve(result as Result)
      this.waiting.push({ task, priority, settle })
      this.dispatch()
    })
  }

  /** Hands out what may run now. Call it when a priority has changed. */
  dispatch(): void {
    while (this.busy.size < CORES && this.waiting.length > 0) {
      const urgent = this.waiting.findIndex(({ priority }) => priority.isUrgent)
      if (urgent < 0 && this.busy.size >= CORES / 2) break
      const [next] = this.waiting.splice(Math.max(urgent, 0), 1)
      const child = this.idle.pop() ?? this.start()
      this.busy.set(child, next)
      child.send(next.task)
    }
    clearTimeout(this.dismissal)
    this.dismissal = setTimeout(() => this.dismiss(), LINGER).unref()
  }

  /** Ends the processes that have no work; new ones start when needed. */
  dismiss(): void {
    for (const child of this.idle.splice(0)) child.disconnect()
  }

  private start() {
    const child = fork(fileURLToPath(import.meta.url), [ROLE], {
      // Drawings are texts of many small pieces: with more room for young ones, less is copied.
      execArgv: ['--max-semi-space-size=64'],
      env: { ...process.env, ...ENVIRONMENT },
    })
    const finish = (answer: Answer) => {
      this.busy.get(child)?.settle(answer)
      this.busy.delete(child)
      this.dispatch()
    }
    const lose = (reason: unknown) => {
      this.idle = this.idle.filter(other => other !== child)
      finish({ error: `The drawing process stopped: ${reason}` })
    }
    child.on('message', (answer: Answer) => {
      this.idle.push(child)
      finish(answer)
    })
    child.on('error', lose)
    child.on('exit', (code, signal) => lose(signal ?? `exit code ${code}`))
    return child
  }
}

/** In a worker process: does each task that arrives. Elsewhere it does nothing. */
export function answer<Task>(work: (task: Task) => Promise<unknown>) {
  if (process.argv[2] !== ROLE || !process.send) return
  const reply = (answer: Answer) => process.connected && process.send!(answer)
  process.on('disconnect', () => process.exit())
  process.on('message', (task: Task) => {
    work(task).then(
      result => reply({ result }),
      error => reply({ error: String(error?.stack ?? error) }),
    )
  })
}
