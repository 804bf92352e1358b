import { ComponentBase } from '@/framework/component'
import { takeBack } from './takeBack'

/** Stands in a slot while the unit's own model loads. */
export class NBattlePreArmy extends ComponentBase {
  onClick(): void {
    takeBack(this.node)
  }
}
