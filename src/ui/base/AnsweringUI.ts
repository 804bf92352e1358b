import { BaseUI } from './BaseUI'

/** A panel that gives its opener exactly one yes/no answer. Closing it in any other way counts as no. */
export class AnsweringUI extends BaseUI {
  protected answer: ((isYes: boolean) => void) | null = null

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
