/*
 * Turns lists of packaged assets into loading tasks, either one task per asset or one for a whole
 * batch. In a batch, `begin` starts the load, progress reports move the counts and renew the
 * timeout, and the end either signals an error or stores the assets under their paths and
 * completes.
 */
import { getFileName } from '@/core/text/StringUtil'
import { LocalAssertLoader } from '@/display/assets'
import type { AssetClass } from '@/engine'
import { X } from '@/framework/errors'
import { Task, type TaskList } from '@/framework/tasks'
import { LoadManager } from '@/ui'

const SILENCE = 30_000

interface Resource {
  key: string
  type: AssetClass | null
}

/** Adds a loader for each of the packaged assets. */
export function createLoadResTasks(list: TaskList, ...resources: Resource[]): void {
  for (const { key, type } of resources) list.add(new LocalAssertLoader(key, type))
}

/** Loads several packaged assets as one task. Each loaded asset extends the timeout. */
export class LoadResArrayTask extends Task {
  readonly resMap = new Map<string, string>()
  readonly dataMap = new Map<string, object>()
  completedCount = 0
  totalCount: number
  completedHandler: ((task: LoadResArrayTask) => void) | null = null
  private readonly paths: readonly string[]

  constructor(...paths: string[]) {
    super('LoadResArrayTask')
    this.paths = paths
    // Counts at least 1, so that an empty list starts with a `progress` of 0 and not with 0 / 0,
    // which is NaN.
    this.totalCount = paths.length || 1
  }

  override get progress(): number {
    return this.completedCount / this.totalCount
  }

  override getOverTimeSetting(): number {
    return SILENCE
  }

  override begin(): void {
    super.begin()
    // A repeated `begin` must not start the same load twice.
    if (this.begun) return
    this.begun = true
    if (this.paths.length === 0) return this.complete()
    LoadManager.loadResourceArray(
      this.paths,
      (completed, total, path) => {
        this.completedCount = completed
        this.totalCount = total
        X.log('(Loading)', path)
        this.callListener('onProgress')
        this.startOverTimeCheck()
      },
      (error, assets) => {
        if (error) return this.callListener('onError')
        // Pairs by index, so the assets must come in the order of the paths.
        for (const [i, asset] of assets.entries()) this.keep(this.paths[i]!, asset)
        this.complete()
      },
    )
  }

  /** Finds an asset by its path or file name. */
  get(name: string): object | undefined {
    // An exact path wins. When two paths share a file name, a lookup by that name finds the one
    // stored last.
    return this.dataMap.get(name) ?? this.dataMap.get(this.resMap.get(getFileName(name)) ?? '')
  }

  private keep(path: string, asset: object) {
    this.resMap.set(getFileName(path), path)
    this.dataMap.set(path, asset)
  }

  private complete() {
    this.completedCount = this.totalCount
    this.done = true
    // The handler runs before the listeners, with `done` set and the assets already in place.
    this.completedHandler?.(this)
    this.callListener('onCompleted')
  }
}
