import { type Node, Slider } from '@/engine'

/** A slider whose groove is full up to the handle. */
export class AmountSlider extends Slider {
  static override readonly copied = [...Slider.copied, 'filling']

  /** Anchored at its left end. */
  filling: Node | null = null

  override get progress(): number {
    return super.progress
  }

  override set progress(progress: number) {
    super.progress = progress
    if (this.node) this.fill()
  }

  override onLoad(): void {
    super.onLoad()
    this.node.on('size-changed', this.fill, this)
    this.fill()
  }

  private fill() {
    if (this.filling) this.filling.width = this.progress * this.node.width
  }
}
