import type { BattleArmyData } from '@/data/battle'
import { Component, instantiate, type Prefab } from '@/engine'
import { BattleArmyItem } from './BattleArmyItem'

/** The list of the units that wait to be placed, one pile for each army id. */
export class ArmyPiles extends Component {
  itemPrefab!: Prefab
  /** Runs after a pile has handed units over. */
  onChange = () => {}
  private allArmys = new Map<number, BattleArmyItem>()

  get isEmpty(): boolean {
    return this.allArmys.size === 0
  }

  clear(): void {
    this.allArmys = new Map()
    this.node.destroyChildren()
  }

  AddArmyItem(unit: BattleArmyData): void {
    const known = this.allArmys.get(unit.armyID)
    if (known) return known.add(unit)
    const pile = instantiate(this.itemPrefab).getComponent(BattleArmyItem)!
    this.node.addChild(pile.node)
    this.allArmys.set(unit.armyID, pile)
    pile.InitData(unit, () => {
      if (pile.count === 0 && this.allArmys.delete(unit.armyID)) pile.node.destroy()
      this.onChange()
    })
  }

  /** Fills the next free slot from this pile, if it exists. */
  place(armyId: number): void {
    this.allArmys.get(armyId)?.place()
  }

  refershItemPower(): void {
    for (const pile of this.allArmys.values()) pile.OnShowPower()
  }

  /** The piles that would fill slots of these capacities best come first; the others follow by power. */
  order(capacities: readonly number[]): void {
    const left = [...this.allArmys.values()].sort((a, b) => b.power - a.power)
    const scored = capacities.slice(0, left.length).map(capacity => {
      const scores = left.map(({ power, count }) => power ** 2 * Math.min(capacity, count))
      const score = Math.max(...scores)
      return { score, pile: left.splice(scores.indexOf(score), 1)[0]! }
    })
    const best = scored.sort((a, b) => b.score - a.score).map(({ pile }) => pile)
    for (const [place, pile] of [...best, ...left].entries()) pile.node.zIndex = place
  }
}
