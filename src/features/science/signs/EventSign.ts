import { EventId } from '@/core/const'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'

/** A sign whose rule is worked out when it is enabled, and after its events at most once a frame. */
export abstract class EventSign extends ComponentBase {
  protected abstract readonly changes: readonly EventName[]
  private isStale = false

  abstract Refresh(): void

  override cpnEnable(): void {
    for (const event of this.changes) EVENT.on(event, this.markStale, this)
    this.Refresh()
  }

  override cpnDisable(): void {
    for (const event of this.changes) EVENT.off(event, this.markStale, this)
  }

  protected markStale(): void {
    this.isStale = true
  }

  override cpnUpdate(): void {
    if (!this.isStale) return
    this.isStale = false
    this.Refresh()
  }
}

type EventName = (typeof EventId)[keyof typeof EventId]

/** On a tab of the science screen: shows its child "point" while something can be done on that page. */
export abstract class TabRedPoint extends EventSign {
  protected abstract GetRedPoint(): boolean

  Refresh(): void {
    this.node.find('point')!.active = this.GetRedPoint()
    EVENT.emit(EventId.updateScienceBtn)
  }
}
