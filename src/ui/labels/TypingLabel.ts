import { Label } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** Writes a text into the label on its node, letter by letter. */
export class TypingLabel extends ComponentBase {
  private _Typing = false
  private Skip = false
  private label: Label | null = null
  private content = ''
  private WordCount = 0
  /** Letters a second. */
  private speed = 0
  /** Seconds towards the next letter. */
  private timeCount = 0

  /** True until the typing ends or is skipped. */
  get Typing(): boolean {
    return this._Typing && !this.Skip
  }

  StartTyping(content: string, speed = 30): void {
    this.label = this.getComponent(Label)
    this.content = content
    this.speed = speed
    this.timeCount = 0
    this.WordCount = 0
    this.Skip = false
    this._Typing = true
    this.write()
  }

  SpeedUp(): void {
    this.speed *= 5
    this.Skip = true
    this.write()
  }

  override cpnUpdate(dt: number): void {
    if (!this._Typing) return
    this.timeCount += dt
    if (this.timeCount <= 1 / this.speed) return
    this.timeCount -= 1 / this.speed
    this.write()
  }

  /** Types one more letter; the step after the last letter ends the run. */
  private write() {
    if (this.WordCount >= this.content.length) this._Typing = false
    else this.WordCount++
    if (this.label) this.label.text = this.content.slice(0, this.WordCount)
  }
}
