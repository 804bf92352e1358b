import { device, host } from '@/engine'
import { serviceInUse } from '@/framework/service'

/** Plays the phone's local notifications: one that fell due while the game was hidden shows as a tip on the return. */
export class StandInNotices {
  private readonly waiting = new Map<string, { text: string; dueAt: number }>()
  private hiddenAt = Infinity

  constructor() {
    device().on('hide', () => (this.hiddenAt = host().now()))
    device().on('show', () => this.showMissed())
  }

  /** Replaces the waiting notification of the same kind. */
  schedule(kind: string, text: string, seconds: number): void {
    this.waiting.set(kind, { text, dueAt: host().now() + 1000 * seconds })
  }

  private showMissed() {
    for (const [kind, { text, dueAt }] of this.waiting) {
      if (dueAt > host().now()) continue
      this.waiting.delete(kind)
      if (dueAt >= this.hiddenAt) serviceInUse('ui')?.ShowTips(text)
    }
    this.hiddenAt = Infinity
  }
}
