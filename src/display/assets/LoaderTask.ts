import { Task } from '@/framework/tasks'

/**
 * A task that loads something. What arrives counts whenever it comes. Of failures each beginning tells one: an owner
 * who begins anew on each has one attempt under way, not more and more.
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

  /** Reports completion itself, and a failure by `fail`. */
  protected abstract load(fail: () => void): void
}
