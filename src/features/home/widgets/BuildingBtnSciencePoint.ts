/*
 * Shows the arrow while the science service reports something learnable in at least one of the
 * listed groups. The state is worked out afresh on enabling and after each science or item event;
 * nothing is remembered in between.
 */
import { EventId } from '@/core/const'
import type { Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'

const GROUPS = [300_000, 301_000, 303_000, 302_000]

/** The arrow on the main screen's build button: something can be researched. */
export class BuildingBtnSciencePoint extends ComponentBase {
  static override readonly hears = hearing<BuildingBtnSciencePoint>({
    [EventId.Science_Update]: 'RefreshScience',
    [EventId.Items_Update]: 'RefreshScience',
    [EventId.Item_Update]: 'RefreshScience',
  })

  jiantou!: Node

  override cpnEnable(): void {
    this.RefreshScience()
  }

  RefreshScience(): void {
    const science = service('science')
    // Stops asking at the first group that qualifies.
    this.jiantou.active = GROUPS.some(group => science.GetScienceCanLearnByGroupId(group).result)
  }
}
