import { type Button, Component, type EditBox, EventHandler, type Slider } from '@/engine'

export interface CountRange {
  value: number
  max: number
  /** 1 unless given. */
  min?: number
  /** The slider runs from 0 to at most this count and rounds down. Without it, it runs from `min` to `max`. */
  sliderReach?: number
  /** The slider rounds up, and a negative number counts as the minimum instead of being refused. */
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
  private min = 1
  private max = 1
  private sliderReach = 0
  private isLenient = false
  /** The offered maximum is below the minimum. */
  private isNothing = false

  get value(): number {
    return this.count
  }

  /** A maximum below the minimum is raised to it, and leaves the slider at its start. */
  offer({ value, max, min = 1, sliderReach = 0, isLenient = false, of }: CountRange): void {
    this.of = of
    this.isChosen = false
    this.min = min
    this.max = Math.max(min, max)
    this.isNothing = max < min
    this.sliderReach = sliderReach
    this.isLenient = isLenient
    this.draw(value, this.max)
  }

  PreNum(): void {
    this.choose(this.count - 1)
  }

  NextNum(): void {
    this.choose(this.count + 1)
  }

  EditBoxEnd(): void {
    const { text } = this.editBox
    const isNumber = WHOLE_NUMBER.test(text) || (this.isLenient && Number(text) < 0)
    this.choose(isNumber ? Number(text) : this.count)
  }

  SliderChange(): void {
    const { min, max, slider } = this
    const round = this.isLenient ? Math.ceil : Math.round
    const end = Math.min(max, this.sliderReach)
    if (end > 0) this.choose(Math.floor(end * slider.progress), end)
    else this.choose(round(min + (max - min) * slider.progress))
  }

  /** Takes a count as the player's, within the range. */
  choose(count: number, sliderEnd = this.max): void {
    this.isChosen = true
    this.draw(count, sliderEnd)
    EventHandler.emitEvents(this.changeEvents, this)
  }

  private draw(count: number, sliderEnd: number) {
    this.count = Math.max(this.min, Math.min(count, this.max))
    const start = this.sliderReach > 0 ? 0 : this.min
    const share = sliderEnd > start ? (this.count - start) / (sliderEnd - start) : 1
    this.slider.progress = this.isNothing ? 0 : share
    this.editBox.text = String(this.count)
    this.minus.interactable = this.count > this.min
    this.plus.interactable = this.count < this.max
  }
}
