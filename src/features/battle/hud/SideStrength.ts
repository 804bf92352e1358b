import { NBattleForces } from '@/core/const/battle'
import type { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { ArmyCfg } from '../formation/BattleItem'
import { NBattleModel } from '../formation/NBattleModel'
import type { NBattleHPBar } from './NBattleHPBar'

/** Shows which share of its life a whole side has left. */
export class SideStrength extends ComponentBase {
  force = NBattleForces.Attacker
  bar!: NBattleHPBar
  percent!: Label

  override cpnUpdate100MS(): void {
    const stacks = new Set<ArmyCfg>()
    let [full, left] = [0, 0]
    for (const { BattleItemCoreData: soldier } of NBattleModel.instance.unitsOf(this.force)) {
      full += soldier.power
      if (!stacks.has(soldier.armyCfg)) left += soldier.armyCfg.maxPower
      stacks.add(soldier.armyCfg)
    }
    const percent = full > 0 ? Math.min(100, Math.ceil((100 * left) / full)) : 100
    this.bar.progress = percent / 100
    this.bar.curNode.active = percent > 0
    this.percent.text = `${percent}%`
  }
}
