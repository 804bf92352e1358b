/*
 * Fills a battle slot with a unit's model, empties it, or swaps the model for a piglet. Both
 * public methods first destroy what stands in the slot and then go through create, which positions
 * the new holder, starts its animations and registers its node under the slot's index.
 */
import { NBattleForces } from '@/core/const/battle'
import { type RowOf, TABLE } from '@/core/table'
import { backOut, runAction, scaleTo } from '@/engine'
import { NBattleDisplayObjectFacade as facade } from '../display/NBattleDisplayObjectFacade'
import { NBattleFactory } from '../display/NBattleFactory'
import type { PrefabPlaceHolder } from '../display/PrefabPlaceHolder'
import type { ArmyCfg } from '../formation/BattleItem'
import type { Slot, SlotContents } from '../messages/NBattleMsgs'
import { NBattleActions } from './NBattleActions'
import { NBattleArmyModelBiz } from './piglet'

const modelOf = (army?: ArmyCfg) => army && TABLE.getTableDataById('model', army.model_id)

/** Puts the units' models into their slots, and takes them out. */
export class Units {
  /** Never waits for a model. A unit whose model still loads shows its preview, and feels no hits. */
  place(data: SlotContents): void {
    const { force, pos } = data
    if (!facade.getPosNode(force, pos)) return
    // The old holder goes first, so placing into an occupied slot never leaves two models there.
    facade.getArmyPlaceHolder(force, pos)?.destroy()
    if (!data.unit) facade.setModelBack(force, pos)
    const army = data.datas?.[0]?.BattleItemCoreData.armyCfg
    const model = modelOf(army)
    // If the army or its model row is unknown, the slot stays empty.
    if (data.unit && army && model)
      this.create(data, NBattleArmyModelBiz.getModelCfg(model, force, pos), army, data)
  }

  /** Gives the player's strongest land unit the shape of his golden piglet. */
  showOwnPiglet(): void {
    const unit = NBattleArmyModelBiz.chooseOwnPiglet()
    const model = modelOf(unit?.armyCfg)
    // Needs the unit's model to be in its slot already, so the units must be placed before this
    // call.
    if (!unit || !model || !facade.getModelNode(NBattleForces.Attacker, unit.pos)) return
    const former = facade.getModelPrefabPlaceHolder(unit.force, unit.pos) as PrefabPlaceHolder<SlotContents>
    former.node.destroy()
    // The former holder's contents move to the new one, so the slot keeps its data through the
    // swap.
    this.create(unit, NBattleArmyModelBiz.asPiglet(model), unit.armyCfg, former.tagData)
  }

  private create({ force, pos }: Slot, model: RowOf<'model'>, army: ArmyCfg, contents: SlotContents | null) {
    const factory = NBattleFactory.getInstance()
    const holder = factory.createArmyModel(force, model, army, pos)
    const { node } = holder
    const place = facade.getPositionByForceNode(force, pos)
    holder.tagData = contents
    node.position = place
    // Units lower on the screen are drawn in front: y = -120 gives 120, y = 80 gives -80.
    node.zIndex = Math.round(-place.y)
    factory.addNodeToParent(node, facade.getForceNode(force))
    NBattleActions.runArmyMoveAction(node, place, army.type)
    node.scale = 0.5
    // Pops up from half size; backOut overshoots full size slightly before settling on it.
    runAction(node, scaleTo(0.22, 1).easing(backOut))
    facade.getUnits(force)[pos] = node
  }
}
