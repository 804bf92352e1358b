import { BaseUI } from './BaseUI'

/** A panel that answers its opener once, with yes or no. Whatever closes it without a yes says no. */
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
