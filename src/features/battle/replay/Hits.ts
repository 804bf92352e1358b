/*
 * Plays a single hit in two stages. A critical hit with an effect may send the shock message at
 * once; after the hit's own delay the damage number rises, the target loses life and the source
 * may be healed. This code decides whether soldiers fall, but leaves the falling to `Losses`,
 * which shares the battle's clock, so clearing that clock stops the pending steps of both.
 */
import { NBattleDamageFlags } from '@/core/const/battle'
import { delay, moveTo, parallel, point, remove, runAction, sequence } from '@/engine'
import { X } from '@/framework/errors'
import { NBattleArmy } from '../display/NBattleArmy'
import { NBattleDisplayObjectFacade as facade } from '../display/NBattleDisplayObjectFacade'
import { NBattleFactory } from '../display/NBattleFactory'
import { AT_ONCE, NBattleMsgs } from '../messages/NBattleMsgs'
import type { BattleClock } from './BattleClock'
import { Losses } from './Losses'
import { NBattleActions } from './NBattleActions'
import { TOP_Z_INDEX } from './showEffect'
import type { Hit } from './steps'

/** Above the slot: where a damage number starts, and where it ends. */
const NUMBER_Y = { from: 100, to: 150 }

/** Shows the report's damage, and takes it off the stacks. */
export class Hits {
  private readonly losses: Losses

  constructor(private readonly clock: BattleClock) {
    this.losses = new Losses(clock)
  }

  doActionHit(hit: Hit): void {
    const [effect, , type, , mayShake, , , seconds] = hit.args
    if (effect && mayShake && type === NBattleDamageFlags.Crit)
      NBattleMsgs.send('NBattle_Shock', hit, AT_ONCE)
    // The delay follows the replay's speed: 0.5 seconds become 250 ms at speed 2.
    this.clock.delayed(seconds, () => this.bloodApply(hit))
  }

  bloodApply(hit: Hit): void {
    const [, damage, , , , dieEffect, heal] = hit.args
    // The number goes by slot and comes before the lookup, so it does not depend on finding a
    // unit.
    this.dohurtdmg(hit)
    const target = facade.getModelNode(hit.toForce, hit.toPos)
    const unit = target?.getComponent(NBattleArmy)
    if (unit) {
      // A `maxPower` of 0 starts the loss whatever `setModelHP` answers. While a stack's loss is
      // running, `begin` ignores further calls.
      const hasFallen = facade.setModelHP(target, damage, 0, true) || unit._army?.maxPower === 0
      if (hasFallen) this.losses.begin(unit, dieEffect)
      else NBattleActions.playFireOrHitEffect(target, hit.toForce)
    } else X.log('(NBattle) a hit found no unit', hit.toForce, hit.toPos)
    if (heal > 0) facade.setModelHP(facade.getModelNode(hit.fromForce, hit.fromPos), heal, 0, true)
  }

  dohurtdmg({ toForce, toPos, args: [, damage, type] }: Hit): void {
    const factory = NBattleFactory.getInstance()
    const { node } = factory.createDamage(damage, type)
    const { x, y } = facade.getBloodPositionByForceNode(toForce, toPos)
    node.setPosition(x, y + NUMBER_Y.from)
    node.zIndex = TOP_Z_INDEX
    factory.addNodeToParent(node, facade.bloodUINode)
    const speed = this.clock.speed()
    const rise = moveTo(1, point(x, y + NUMBER_Y.to))
    runAction(node, sequence(delay(0.1 / speed), parallel(rise, sequence(delay(1 / speed), remove()))))
  }
}
