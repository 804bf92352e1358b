import { NBattleForces } from '@/core/const/battle'
import {
  delay,
  fadeOut,
  moveBy,
  type Node,
  parallel,
  point,
  powerOut,
  remove,
  rotateBy,
  runAction,
  sequence,
} from '@/engine'
import type { NBattleArmy } from '../display/NBattleArmy'
import { NBattleDisplayObjectFacade as facade, originIn } from '../display/NBattleDisplayObjectFacade'
import type { ArmyCfg } from '../formation/BattleItem'
import { AT_ONCE, NBattleMsgs } from '../messages/NBattleMsgs'
import type { BattleClock } from './BattleClock'
import { showEffect } from './showEffect'

/** Milliseconds: the bar runs empty in this time, then the soldier falls; the same later it shows the next one. */
const bloodCD = 360
const STEP = bloodCD + 10
export const SOLDIER_DOWN = 'Effect_soldier_down'

/** How many soldiers the stack's remaining life keeps standing. */
const survivors = ({ maxPower, power, maxNum }: ArmyCfg) =>
  Math.min(maxNum, Math.ceil(maxPower / Math.max(power, 1)))

/** The life of the front soldier, once all who are dead have fallen. */
const remainder = ({ maxPower, power }: ArmyCfg) => Math.floor(maxPower % power) || Math.min(power, maxPower)

const stands = (unit: NBattleArmy) => unit.isLive() && unit.node.parent !== null

/**
 * Lets the soldiers of a stack fall one by one. A stack has one running loss, which reads the remaining life anew at
 * each step: hits that overlap count no soldier twice.
 */
export class Losses {
  private readonly running = new WeakSet<NBattleArmy>()

  constructor(private readonly clock: BattleClock) {}

  begin(unit: NBattleArmy, dieEffect: string): void {
    if (this.running.has(unit)) return
    this.running.add(unit)
    this.clock.after(bloodCD, () => this.step(unit, dieEffect))
  }

  private step(unit: NBattleArmy, dieEffect: string) {
    if (!stands(unit)) return
    const { node } = unit
    const army = unit._army!
    if (army.maxNum === survivors(army)) {
      this.running.delete(unit)
      facade.setModelHPByServer(node, unit.life - remainder(army))
      return
    }
    fall(unit)
    if (army.maxNum === 0) return die(unit, dieEffect)
    showOver(unit, SOLDIER_DOWN)
    facade.setModelHPByServer(node, army.power)
    this.clock.after(bloodCD, () => facade.setModelHP(node, army.power, army.power))
    this.clock.after(STEP, () => this.step(unit, dieEffect))
  }
}

function fall(unit: NBattleArmy) {
  unit._army!.maxNum--
  unit.showDiscs()
  NBattleMsgs.send('NBattle_PosDieArmy', { force: unit._force, pos: unit._pos }, AT_ONCE)
}

function showOver({ node, _force: force }: NBattleArmy, effect?: string) {
  const layer = facade.getEffectLayer(force)
  showEffect(effect, layer, originIn(node, layer))
}

function die(unit: NBattleArmy, dieEffect?: string) {
  const { node, _force: force, _pos: pos } = unit
  const { parent } = node
  showOver(unit, dieEffect)
  const figure = node.find('figure')
  if (figure && parent) knockOver(figure, parent, force === NBattleForces.Attacker ? -1 : 1)
  node.destroy()
  facade.setModelBack(force, pos)
}

/** The toy is thrown off its disc, away from the enemy: `side` is -1 for the left. */
function knockOver(figure: Node, parent: Node, side: number) {
  figure.scale = figure.parent!.scale
  figure.parent = parent
  const flight = parallel(moveBy(0.55, point(side * 60, 110)), rotateBy(0.55, -side * 100)).easing(
    powerOut(2),
  )
  runAction(figure, sequence(parallel(flight, sequence(delay(0.3), fadeOut(0.25))), remove()))
}
