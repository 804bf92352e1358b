import { EventId } from '@/core/const'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'

const GROUPS = [300_000, 301_000, 303_000, 302_000]
const CHANGES = [EventId.Science_Update, EventId.Items_Update, EventId.Item_Update]

/** The arrow on the main screen's build button: something can be researched. */
export class BuildingBtnSciencePoint extends ComponentBase {
  jiantou!: Node

  override cpnEnable(): void {
    this.RefreshScience()
    for (const event of CHANGES) EVENT.on(event, this.RefreshScience, this)
  }

  override cpnDisable(): void {
    for (const event of CHANGES) EVENT.off(event, this.RefreshScience, this)
  }

  RefreshScience(): void {
    const science = service('science')
    this.jiantou.active = GROUPS.some(group => science.GetScienceCanLearnByGroupId(group).result)
  }
}
