import { EventId } from '@/core/const'
import { TABLE } from '@/core/table'
import type { Animation, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { ScienceController } from '../rules/ScienceController'

/** The signs of the science panel send the first whenever they change. */
const CHANGES = [
  EventId.updateScienceBtn,
  EventId.COIN_ADD,
  EventId.COIN_SUM,
  EventId.Item_ADD,
  EventId.Item_Update_Bag,
]

/** On the laboratory's button: it moves while something can be done in there. */
export class ScienceButton extends ComponentBase {
  nomalNode!: Node
  ani!: Animation

  override cpnEnable(): void {
    for (const event of CHANGES) EVENT.on(event, this.refresh, this)
    this.refresh()
  }

  override cpnDisable(): void {
    for (const event of CHANGES) EVENT.off(event, this.refresh, this)
  }

  refresh(): void {
    const isOn = canResearch() || (findService('equipmentHints')?.GetRedPoint() ?? false)
    this.nomalNode.active = !isOn
    this.ani.node.active = isOn
    if (!isOn) this.ani.stop()
    else if (!this.ani.isPlaying) this.ani.play()
  }
}

function canResearch(): boolean {
  const groups = new Set(Object.values(TABLE.getTableGroup('science') ?? {}).map(row => row.group_id))
  return [...groups].some(group => ScienceController.GetScienceCanLearnByGroupId(group).result)
}
