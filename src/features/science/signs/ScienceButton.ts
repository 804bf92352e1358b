import { EventId } from '@/core/const'
import type { Animation, Node } from '@/engine'
import { service } from '@/framework/service'
import { canResearch } from '../rules/price'
import { EventSign } from './EventSign'

/** The signs of the science panel send the first whenever they change. */
const CHANGES = [
  EventId.updateScienceBtn,
  EventId.COIN_ADD,
  EventId.COIN_SUM,
  EventId.Item_ADD,
  EventId.Item_Update_Bag,
]

/** On the laboratory's button: it moves while something can be done in there. */
export class ScienceButton extends EventSign {
  nomalNode!: Node
  ani!: Animation

  protected readonly changes = CHANGES

  Refresh(): void {
    const isOn = canResearch() || (service('equipmentHints').GetRedPoint() ?? false)
    this.nomalNode.active = !isOn
    this.ani.node.active = isOn
    if (!isOn) this.ani.stop()
    else if (!this.ani.isPlaying) this.ani.play()
  }
}
