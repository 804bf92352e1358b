import { NBattleForces } from '@/core/const/battle'
import { DATA } from '@/data'
import { Component, instantiate, type Node, type Prefab } from '@/engine'
import { NBattleDisplayObjectFacade as facade } from '../display/NBattleDisplayObjectFacade'
import { NBattleModel } from '../formation/NBattleModel'
import { getPosition, getPositionAreaScale } from '../formation/NBattlePositionBiz'
import { BattleSlot } from './BattleSlot'

/** The tutorial's opening battle has a fixed grid, and shows only the slot of the player's own unit. */
export const FIRST_BATTLE = { slots: 6, ownSlot: 4 }
/** A slot's count lies on the rim of its unit's discs: above all units, and below their shots. */
const COUNT = { y: -52, zIndex: 5000 }

/** The slots of one side. They are made when first needed, and reused from then on. */
export class SlotArea extends Component {
  force = NBattleForces.Attacker
  prefabPos!: Prefab
  /** Holds the side's units, which shrink with a large formation. */
  units!: Node
  /** On top of the units. Shots come and go here without a rebuild of the units' batches. */
  effects!: Node
  private slots: BattleSlot[] = []

  at(pos: number): BattleSlot | undefined {
    return this.slots[pos]
  }

  /** Places so many empty slots and hides the others. */
  layOut(wanted: number, hasMarkers: boolean): void {
    const isFirst = DATA.CurBattleData?.isFirstBattle
    const count = isFirst ? FIRST_BATTLE.slots : wanted
    while (this.slots.length < count) this.addSlot()
    this.node.scale = this.units.scale = getPositionAreaScale(count)
    for (const [pos, slot] of this.slots.entries()) {
      slot.clear()
      slot.node.active = pos < count
      slot.back.active = hasMarkers && (!isFirst || pos === FIRST_BATTLE.ownSlot)
      if (pos >= count) continue
      slot.node.position = getPosition(this.force, pos, count)
      slot.node.zIndex = Math.round(this.force === NBattleForces.Attacker ? slot.node.y : -slot.node.y)
      slot.num.setPosition(slot.node.x, slot.node.y + COUNT.y)
    }
  }

  /** Each slot shows again when a unit comes into it. */
  hide(): void {
    this.node.scale = this.units.scale = 1
    for (const slot of this.slots) slot.node.active = false
  }

  hideMarkers(): void {
    for (const slot of this.slots) slot.back.active = false
  }

  /** While the formation is edited, each slot shows how full it is. */
  showCapacities(): void {
    const model = NBattleModel.instance
    if (!model.canEdit) return
    for (const [pos, slot] of this.slots.entries())
      slot.showCount(model.getUnitsByForceAndPos(pos, this.force)?.length ?? 0, model.getMaxCoutByPos(pos))
  }

  private addSlot() {
    const node = instantiate(this.prefabPos)
    this.node.addChild(node)
    const registered = this.force === NBattleForces.Attacker ? facade.AttackPosNodes : facade.DefenderPosNodes
    registered[this.slots.length] = node
    const slot = node.getComponent(BattleSlot)!
    slot.num.zIndex = COUNT.zIndex
    slot.num.parent = this.units
    this.slots.push(slot)
  }
}
