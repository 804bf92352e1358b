import { DATA } from '@/data'
import type { HeroData } from '@/data/heroes'
import { Component, type Label, type Node } from '@/engine'
import { markShort } from '@/ui/items'
import type { TalentView } from './TalentView'
import { bonusOf, progressOf } from './talents'

/** An open slot with its talent, or a closed one. On the talent screen a closed slot tells its price. */
export class TalentSlot extends Component {
  talent!: TalentView
  lockNode!: Node
  selectNode: Node | null = null
  price: Label | null = null
  plusNode: Node | null = null

  updateItem(hero: HeroData, index: number, price = 0): void {
    const slot = hero.Talents[index]
    this.talent.node.active = !!slot
    this.lockNode.active = !slot
    if (slot)
      return this.talent.show(slot.talentId, progressOf(slot.ttsr), bonusOf(hero, slot.talentId, slot.ttsr))
    if (!this.price || !this.plusNode) return
    // All of the player's gold doesn't count as enough.
    const isShort = DATA.UserData.Resource.Gold <= price
    this.price.text = String(price)
    markShort(this.price, isShort)
    this.plusNode.active = isShort
  }
}
