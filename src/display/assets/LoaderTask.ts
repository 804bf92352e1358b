import { Task } from '@/framework/tasks'

/**
 * A task that loads something. A result is accepted whenever it arrives, but each attempt reports at most one failure,
 * so an owner that retries on failure never has several attempts running.
 */
export abstract class LoaderTask extends Task {
  abstract readonly key: string
  private attempt = 0
  private failed = false

  override begin(): void {
    this.failed = false
    super.begin()
    if (this.begun) return
    this.begun = true
    const attempt = ++this.attempt
    this.load(() => {
      if (attempt === this.attempt) this.callListener('onError')
    })
  }

  override callListener(...[notice, task]: Parameters<Task['callListener']>): void {
    if (notice === 'onError') {
      if (this.failed) return
      this.failed = true
    }
    super.callListener(notice, task)
  }

  override toStringAddon(): string {
    return `(${this.key})`
  }

  /** Implementations report completion themselves, and call `fail` on a failure. */
  protected abstract load(fail: () => void): void
}
