/*
 * Runs one task per path in a task list and tells the owner of progress and of the end. The list
 * reports through three handlers: a failed task is reset and begun again after a pause, while
 * progress and completion go through `tell`, which catches what the callbacks throw. Each handler
 * asks `checkTarget` first, so a destroyed or cleared owner ends both retries and callbacks.
 */
import { LocalAssertLoader } from '@/display/assets'
import { Component, Node, Prefab } from '@/engine'
import { TimerWrap } from '@/framework/component'
import { X } from '@/framework/errors'
import { type Task, TaskList } from '@/framework/tasks'
import { RETRY_AFTER, reportCallback } from './UIManagerLoaders'

type Progress = (taskList: TaskList) => void

/**
 * Loads prefabs in sequence, retrying after failures, and calls the owner back once all are in the cache. Stops when
 * the owner is destroyed.
 */
export class UILoadersDelegate {
  private taskList: TaskList | null = null
  private urls: readonly string[]

  constructor(
    private callbackTarget: object | null,
    private callbackCompletedFunction: (() => void) | null,
    private readonly callbackProgressFunction: Progress | null,
    ...urls: string[]
  ) {
    this.urls = urls
  }

  setUrls(urls: readonly string[]): void {
    this.urls = urls
  }

  /** Works only once; create another delegate to load again. */
  load(): void {
    X.info('UILoadersDelegate::load', this.callbackTarget)
    if (this.taskList) return
    const list = new TaskList('UILoadersDelegate')
    this.taskList = list
    // The handlers are set before `begin`, so that a list that ends at once still finds somebody
    // to tell.
    list.onCompleted = { handler: this.onTaskComplete, target: this }
    list.onProgress = { handler: this.onTaskProgress, target: this }
    list.onError = { handler: this.onTaskError, target: this }
    // The paths are read here once; what `setUrls` sets later doesn't reach this list.
    for (const url of this.urls) list.add(new LocalAssertLoader(url, Prefab))
    list.begin()
  }

  clear(): void {
    X.info('UILoadersDelegate::clear', this.callbackTarget)
    // No task is cancelled here. With the target null `checkTarget` returns false, so results go
    // untold and a failed task isn't begun again.
    this.taskList = null
    this.callbackCompletedFunction = null
    this.callbackTarget = null
  }

  /** Whether the owner is alive. */
  checkTarget(): boolean {
    const owner = this.callbackTarget
    // A component needs a valid node as well as being valid itself. Any other object, even a plain
    // `{}`, counts as alive until `clear`.
    if (owner instanceof Node) return owner.isValid
    if (owner instanceof Component) return owner.isValid && !!owner.node?.isValid
    return owner !== null
  }

  private onTaskError(_list: Task, failed: Task) {
    if (!this.checkTarget()) return
    failed.reset()
    // The owner may go during the pause, so it is looked at again before the task restarts.
    TimerWrap.setTimeout(() => this.checkTarget() && failed.begin(), RETRY_AFTER)
  }

  private onTaskProgress(list: Task) {
    const place = 'UILoadersDelegate::onTaskProgress::callback'
    this.tell(place, 'UILoadersDelegate单项加载完成之后的回调异常', () =>
      this.callbackProgressFunction?.call(this.callbackTarget, list as TaskList),
    )
  }

  private onTaskComplete() {
    const place = 'UILoadersDelegate::onTaskComplete::callback'
    this.tell(place, 'UILoadersDelegate加载完成之后的回调异常', () =>
      this.callbackCompletedFunction?.call(this.callbackTarget),
    )
  }

  private tell(place: string, customInfo: string, callback: () => void) {
    if (!this.checkTarget()) return
    try {
      callback()
    } catch (error) {
      reportCallback(place, customInfo, error)
    }
  }
}
