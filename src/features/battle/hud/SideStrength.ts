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
    const soldiers = NBattleModel.instance.unitsOf(this.force).map(unit => unit.BattleItemCoreData)
    const full = soldiers.reduce((sum, { power }) => sum + power, 0)
    const left = [...new Set(soldiers.map(({ armyCfg }) => armyCfg))].reduce(
      (sum, { maxPower }) => sum + maxPower,
      0,
    )
    const percent = full > 0 ? Math.min(100, Math.ceil((100 * left) / full)) : 100
    this.bar.progress = percent / 100
    this.bar.curNode.active = percent > 0
    this.percent.text = `${percent}%`
  }
}
