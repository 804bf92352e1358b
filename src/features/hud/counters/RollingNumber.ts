/*
 * Writes the first value at once and rolls the label to each later one. New values are compared
 * with the goal, not with the number on display, so setting the same goal again leaves a running
 * roll alone.
 */
import { GameTools } from '@/core/tools'
import {
  Component,
  type Label,
  powerOut,
  runAction,
  scaleTo,
  sequence,
  stopAllActions,
  TimedAction,
} from '@/engine'

const SECONDS = 0.6

/** An amount that rolls to its next value, and pops when it has grown. */
export class RollingNumber extends Component {
  label!: Label
  /** 1234567 shows as 1.23M. */
  short = false
  private goal: number | undefined
  private shown = 0

  get value(): number | undefined {
    return this.goal
  }

  set value(value: number | undefined) {
    if (value === undefined || value === this.goal) return
    const before = this.goal
    this.goal = value
    if (before === undefined) this.write(value)
    else this.roll(value, value > before)
  }

  private roll(value: number, pops: boolean) {
    const { node, shown } = this
    // A pop that is cut short would leave the node enlarged, so its scale is reset too.
    stopAllActions(node)
    node.scale = 1
    // Starts from the number on display, even in mid-roll: from 100 to 200, a share of 0.5 writes
    // 150. The last step writes the exact value.
    const roll = new Roll(SECONDS, share => this.write(share === 1 ? value : shown + (value - shown) * share))
    const pop = pops ? [scaleTo(0.1, 1.12), scaleTo(0.12, 1)] : []
    runAction(node, sequence(roll.easing(powerOut(2)), ...pop))
  }

  private write(value: number) {
    this.shown = value
    const whole = Math.round(value)
    this.label.text = this.short ? GameTools.GetLargeNumberShow(whole) : String(whole)
  }
}

class Roll extends TimedAction {
  constructor(
    duration: number,
    override readonly update: (share: number) => void,
  ) {
    super(duration)
  }
}
