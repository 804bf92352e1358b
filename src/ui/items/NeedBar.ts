import { GameTools } from '@/core/tools'
import { Color, Component, type Label, type ProgressBar } from '@/engine'
import { markShort } from './markShort'

const ENOUGH = new Color(137, 235, 106)

/** A bar that shows the owned amount against the required one. The kit's `Need` mounts it. */
export class NeedBar extends Component {
  Label1!: Label
  Label2!: Label
  bar!: ProgressBar
  shortage!: Color

  show(have: number, need: number, isEnough = have >= need): void {
    this.Label1.text = GameTools.GetLargeNumberShow(have)
    markShort(this.Label1, !isEnough, [this.shortage, ENOUGH])
    this.Label2.text = `/${GameTools.GetLargeNumberShow(need)}`
    this.bar.progress = need > 0 ? Math.min(1, have / need) : 0
  }
}
