import type { BattleArmyData } from '@/data/battle'
import { Component, instantiate, type Prefab } from '@/engine'
import { BattleArmyItem } from './BattleArmyItem'

/** The list of the units that wait to be placed, one pile for each army id. */
export class ArmyPiles extends Component {
  itemPrefab!: Prefab
  /** Runs after a pile has handed units over. */
  onChange = () => {}
  /** In the list's order. */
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

  /** Taps this pile, if it exists. */
  tap(armyId: number): void {
    this.allArmys.get(armyId)?.Click()
  }

  refershItemPower(): void {
    for (const pile of this.allArmys.values()) pile.OnShowPower()
  }

  /** Scores, for each of these capacities, the pile that would fill the slot best. The others keep their last score. */
  order(capacities: readonly number[]): void {
    const piles = [...this.allArmys.entries()]
    const left = piles.map(([, pile]) => pile)
    for (const capacity of capacities.slice(0, left.length)) {
      const scores = left.map(({ power, count }) => power ** 2 * Math.min(capacity, count))
      const score = Math.max(...scores)
      left.splice(scores.indexOf(score), 1)[0]!.score = score
    }
    piles.sort(([, a], [, b]) => b.score - a.score)
    this.allArmys = new Map(piles)
    for (const [place, [, pile]] of piles.entries()) pile.node.zIndex = place
  }
}
