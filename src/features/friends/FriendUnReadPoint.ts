import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hear, hearing, hearNoMore } from '@/framework/events'

const HEARS = hearing<FriendUnReadPoint>({
  StoreRenewed: 'refresh',
  Friending_Update: 'refresh',
  Friending_Del: 'refresh',
})

/** Counts the friend requests that wait for an answer. */
export class FriendUnReadPoint extends ComponentBase {
  redPoint!: Node
  redNum!: Label

  override cpnEnable(): void {
    hear(this, HEARS)
    this.refresh()
  }

  override cpnDisable(): void {
    hearNoMore(this, HEARS)
  }

  refresh(): void {
    const { size } = DATA.UserData.Friendings
    this.redPoint.active = size > 0
    this.redNum.text = String(size)
  }
}
