/*
 * Drives the two digits over the tree. Every 100 ms a random multiplier is written, until `stopAt`
 * writes the real one and shows the large result. The visible result node is itself the flag that
 * halts the rolling, and `endAni` hides it again after `RESULT_TIME`.
 */
import { type Animation, Color, type Label } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { FWSTool } from '@/framework/tool'

const COLORS = new Map([
  [1, new Color(137, 235, 106)],
  [2, new Color(52, 195, 255)],
  [5, new Color(208, 117, 255)],
  [10, new Color(255, 180, 0)],
])
/** Seconds for which a result stands. */
const RESULT_TIME = 1.5

/** Two digits that roll through the multipliers, and stop at a shake's result. */
export class MultiplierDrums extends ComponentBase {
  mutipleLeftLabel!: Label
  mutipleRightLabel!: Label
  /** The large "X10" that pops up over the tree. */
  result!: Label
  resultMotion!: Animation
  private last = 0

  override cpnUpdate100MS(): void {
    if (this.result.node.active) return
    // Leaving out the value just shown makes the digits change at each tick.
    const others = [...COLORS.keys()].filter(value => value !== this.last)
    this.write(others[FWSTool.Random.getInt(0, others.length - 1)]!, Color.WHITE)
  }

  stopAt(multiplier: number): void {
    const color = COLORS.get(multiplier) ?? Color.WHITE
    this.write(multiplier, color)
    this.result.text = `X${multiplier}`
    this.result.node.color = color
    this.result.node.active = true
    this.resultMotion.play()
    // A result that comes while another stands gets its full 1.5 seconds, since the older timer
    // can't hide it early.
    this.unschedule(this.endAni)
    this.scheduleOnce(this.endAni, RESULT_TIME)
  }

  /**
   * One function kept for the object's life, because `unschedule` has to be given the same one
   * that was scheduled.
   */
  private readonly endAni = () => {
    this.result.node.active = false
  }

  private write(multiplier: number, color: Color) {
    this.last = multiplier
    // 10 is written as "1" and "0", 5 as "0" and "5".
    this.mutipleLeftLabel.text = String(Math.floor(multiplier / 10))
    this.mutipleRightLabel.text = String(multiplier % 10)
    this.mutipleLeftLabel.node.color = this.mutipleRightLabel.node.color = color
  }
}
