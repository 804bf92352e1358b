/*
 * Recomputes the side's strength from the model's slots on each 100 ms update, so it needs no
 * messages.
 */
import { NBattleForces } from '@/core/const/battle'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { NBattleModel } from '../formation/NBattleModel'
import type { NBattleHPBar } from './NBattleHPBar'

/** Shows which share of its life a whole side has left. */
export class SideStrength extends ComponentBase {
  force = NBattleForces.Attacker
  bar!: NBattleHPBar
  percent!: Label

  override cpnUpdate100MS(): void {
    const { attackers, defenders } = NBattleModel.instance
    let [full, left] = [0, 0]
    for (const stack of this.force === NBattleForces.Attacker ? attackers : defenders) {
      if (!stack) continue
      const { power, armyCfg } = stack[0]!.BattleItemCoreData
      full += power * stack.length
      // `maxPower` belongs to the whole slot, `power` to one unit.
      left += armyCfg.maxPower
    }
    // Rounding up keeps 1 of 1000 at 1%. Floored unit power can push the ratio over 100: 100 / (3
    // * 33).
    const percent = full > 0 ? Math.min(100, Math.ceil((100 * left) / full)) : 100
    this.bar.progress = percent / 100
    this.bar.curNode.active = percent > 0
    this.percent.text = `${percent}%`
  }
}
