import { type Button, Component, type EditBox, EventHandler, type Slider } from '@/engine'

export interface CountRange {
  value: number
  /** A function is asked anew at each choice. */
  max: number | (() => number)
  /** 1 unless given. */
  min?: number
  /**
   * The slider runs from 0 to at most this count and rounds down, and a typed number below 0 counts as the minimum.
   * Without it, the slider runs from `min` to `max`, and the count before takes the place of such a number.
   */
  sliderReach?: number
  /** The slider rounds up, and a typed number below 0 counts as the minimum. */
  isLenient?: boolean
  /** What is counted, in a panel that may come to offer another thing. */
  of?: unknown
}

const WHOLE_NUMBER = /^(0|[1-9]\d*)$/

/**
 * Chooses a whole number with minus, plus, a slider or the keyboard. The kit's `CountBar` mounts it.
 *
 *     this.picker.offer({ value: 1, max: held })
 *     use(this.picker.value)
 */
export class CountPicker extends Component {
  slider!: Slider
  editBox!: EditBox
  /** Grey where there is no less or no more. */
  minus!: Button
  plus!: Button
  /** Run with this component when the player has chosen; `offer` doesn't run them. */
  changeEvents: EventHandler[] = []
  of: unknown
  /** The player has chosen this count. It ends with the next offer. */
  isChosen = false
  private count = 1
  private range: CountRange = { value: 1, max: 1 }

  get value(): number {
    return this.count
  }

  /** A maximum below the minimum is raised to it. */
  offer(range: CountRange): void {
    this.of = range.of
    this.isChosen = false
    this.range = range
    this.draw(range.value)
  }

  PreNum(): void {
    this.choose(this.count - 1)
  }

  NextNum(): void {
    this.choose(this.count + 1)
  }

  EditBoxEnd(): void {
    const { text } = this.editBox
    const { isLenient, sliderReach } = this.range
    const isNumber = WHOLE_NUMBER.test(text) || ((isLenient || sliderReach) && Number(text) < 0)
    this.choose(isNumber ? Number(text) : this.count)
  }

  SliderChange(): void {
    const { min, max } = this
    const { sliderReach, isLenient } = this.range
    const { progress } = this.slider
    if (sliderReach) {
      const end = Math.min(max, sliderReach)
      return this.choose(Math.floor(end * progress), end)
    }
    const count = min + (max - min) * progress
    this.choose(isLenient ? Math.ceil(count) : Math.round(count))
  }

  /** Takes a count as the player's, within the range. */
  choose(count: number, sliderEnd?: number): void {
    this.isChosen = true
    this.draw(count, sliderEnd)
    EventHandler.emitEvents(this.changeEvents, this)
  }

  private get min() {
    return this.range.min ?? 1
  }

  /** As offered, so it may lie below the minimum. */
  private get most() {
    const { max } = this.range
    return typeof max === 'function' ? max() : max
  }

  private get max() {
    return Math.max(this.min, this.most)
  }

  private draw(count: number, sliderEnd?: number) {
    const { min, max } = this
    this.count = Math.max(min, Math.min(count, max))
    this.slider.progress = this.shareOf(sliderEnd ?? max)
    this.editBox.text = String(this.count)
    this.minus.interactable = this.count > min
    this.plus.interactable = this.count < max
  }

  private shareOf(end: number): number {
    const { count, min, most } = this
    if (this.range.sliderReach) return most > 0 ? count / end : 0
    return end > min ? (count - min) / (end - min) : 1
  }
}
