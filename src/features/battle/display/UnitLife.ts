import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { BattleType } from '@/data/battle'
import {
  call,
  delay,
  type Label,
  type ProgressBar,
  repeat,
  runAction,
  sequence,
  stopAllActions,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { ArmyCfg } from '../formation/BattleItem'

const BAR_STEPS = 40
/** Seconds for a change of the whole bar. */
const BAR_TIME = 0.36

const within = (value: number, most: number) => Math.min(Math.max(value, 0), most)

export const isAllianceBossBattle = () => DATA.CurBattleData?.Type === BattleType.AllianceBoss

/** The life of a stack of soldiers, and the bar that shows that of its front soldier. */
export class UnitLife extends ComponentBase {
  /** The front soldier's life. */
  life = 0
  _army: ArmyCfg | null = null
  /** The bar and its label are null until their prefab has loaded. */
  myHP: ProgressBar | null = null
  myHPLabel: Label | null = null

  setLife(life: number, full: number): void {
    this.life = this.capped(life)
    this.show(this.life, full, false)
  }

  /** A damage is negative, and drains the whole stack by its full amount. True when it leaves the front soldier dead. */
  changeLife(change: number): boolean {
    const army = this._army!
    const isDamage = change < 0
    if (isDamage) army.maxPower = Math.max(0, army.maxPower + change)
    this.life = this.capped(within(this.life + change, army.power))
    this.show(this.life, army.power, isDamage)
    return isDamage && this.life === 0
  }

  /** Takes life from the front soldier without touching the stack's total. True when he has none left. */
  lowerLife(amount: number): boolean {
    const { power, maxPower } = this._army!
    const life = within(this.life - amount, power)
    this.life = Math.min(life, maxPower)
    this.show(life, power, true)
    return this.life === 0
  }

  /** An alliance boss shows more life than its stack has. */
  private capped(life: number): number {
    return isAllianceBossBattle() ? life : Math.min(life, this._army!.maxPower)
  }

  private show(life: number, full: number, isAnimated: boolean) {
    const { myHP: bar, myHPLabel: label } = this
    if (label?.isValid) label.text = GameTools.GetFittingNumberShow(life)
    if (!bar?.node.isValid) return
    const share = full > 0 ? within(life / full, 1) : 0
    stopAllActions(bar.node)
    if (!isAnimated) {
      bar.progress = share
      return
    }
    const gap = share - bar.progress
    let left = BAR_STEPS
    const step = call(() => (bar.progress = share - (gap * --left) / BAR_STEPS))
    runAction(bar.node, repeat(BAR_STEPS, sequence(delay((BAR_TIME * Math.abs(gap)) / BAR_STEPS), step)))
  }
}
