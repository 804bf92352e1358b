/*
 * Draws a day's chest, lock, glow and tip from its target and the current day. init has to come
 * before setSel, which shows the tip only if init has left a text in it.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { ActivityTargetConfig } from '../model/records'
import { dayName } from '../views/drawing'

const { UNFINISHED, FINISHED, REWARDED, OVERDUE } = GameDefine.ActivityTargetState
/**
 * A state without an entry here gets no tip.
 */
const TIPS: Record<number, string | undefined> = {
  [UNFINISHED]: '101111',
  [FINISHED]: '101112',
  [REWARDED]: '101113',
  [OVERDUE]: '101114',
}

/** One day of the seven-day recharge: a chest, and while it is selected a tip about its state. */
export class ActivitySevenDayRechargeToggleCellComponent extends ComponentBase {
  checkNode!: Node
  chest!: Sprite
  glowNode!: Node
  lockNode!: Node
  dayLabel!: Label
  tipsNode!: Node
  tipsLabel!: Label

  init({ day, state, num, target }: ActivityTargetConfig, today: number): void {
    if (day < 1 || day > 7) return
    const isLocked = today < day
    // Relies on the numeric order of the states: from REWARDED upwards the chest takes its third
    // look.
    const stage = state === FINISHED ? 2 : state >= REWARDED ? 3 : 1
    // On day 3, day 4 gets the tip for tomorrow and day 6 the one for later days.
    const tip = isLocked ? (day === today + 1 ? '101116' : '101115') : TIPS[state]
    this.dayLabel.text = dayName(day)
    // Two days share a chest design: days 1 and 2 use box 1, days 5 and 6 use box 3, and day 7
    // uses box 4.
    GameTools.setSpriteFrame(`image/box/box_${Math.ceil(day / 2)}_${stage}`, this.chest)
    this.glowNode.active = state === FINISHED
    this.lockNode.active = isLocked
    this.tipsLabel.text = tip ? LOCAL.getText(tip, String(num), String(target)) : ''
  }

  setSel(selected: boolean): void {
    this.checkNode.active = selected
    this.tipsNode.active = selected && this.tipsLabel.text !== ''
  }
}
