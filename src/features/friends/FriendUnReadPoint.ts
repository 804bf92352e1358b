/*
 * Shows on a red point how many entries `Friendings` holds, and hides the point at 0.
 */
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'

/** Counts the friend requests that wait for an answer. */
export class FriendUnReadPoint extends ComponentBase {
  static override readonly hears = hearing<FriendUnReadPoint>({
    StoreRenewed: 'refresh',
    Friending_Update: 'refresh',
    Friending_Del: 'refresh',
  })

  redPoint!: Node
  redNum!: Label

  override cpnEnable(): void {
    this.refresh()
  }

  refresh(): void {
    // Read anew from the store each time, so a repeated message can't make the count drift.
    const { size } = DATA.UserData.Friendings
    this.redPoint.active = size > 0
    this.redNum.text = String(size)
  }
}
