import { BaseUI } from './BaseUI'
import { coverBriefly } from './inputCover'

/** A panel that gives its opener exactly one yes/no answer. Closing it in any other way counts as no. */
export class AnsweringUI extends BaseUI {
  protected answer: ((isYes: boolean) => void) | null = null

  /** The panel appears at once under the player's finger: the second tap of a double tap must not answer it. */
  override onShow(para: any[]): void {
    super.onShow(para)
    coverBriefly(this.node)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.tell(false)
  }

  protected agree(): void {
    this.tell(true)
    this.close()
  }

  private tell(isYes: boolean) {
    const { answer } = this
    this.answer = null
    answer?.(isYes)
  }
}
