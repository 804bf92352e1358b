import { DATA } from '@/data'
import type { HeroData } from '@/data/heroes'
import { Color, Component, type Label, type Node } from '@/engine'
import type { TalentView } from './TalentView'
import { bonusOf, progressOf } from './talents'

const SHORT = new Color(255, 0, 0)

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
    this.price.node.color = isShort ? SHORT : Color.WHITE
    this.plusNode.active = isShort
  }
}
