import { Button, type Node, toLocal, toWorld } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { hearing } from '@/framework/events'

/** Seconds. Most answers come sooner, and a sign that only flashes would disturb. */
const PATIENCE = 0.4

/** Shows on the button that the player tapped last that its request is still waiting for the server's answer. */
export class WaitMark extends ComponentBase {
  static override readonly hears = hearing<WaitMark>({
    RequestSent: 'begin',
    RequestEnded: 'answered',
  })

  sign!: Node

  private button: Node | null = null
  /** The request's sequence number. */
  private gid = -1

  override cpnUpdate(): void {
    if (this.sign.active) this.follow()
  }

  begin(gid: number): void {
    if (!Button.tapped) return
    this.hide()
    this.button = Button.tapped
    this.gid = gid
    if (this.follow()) this.cpnScheduleOnce(this, this.show, PATIENCE)
  }

  answered(gid: number): void {
    if (gid === this.gid) this.hide()
  }

  private show() {
    this.sign.active = true
    this.follow()
  }

  private hide() {
    this.cpnUnschedule(this.show)
    this.sign.active = false
    this.button = null
    this.gid = -1
  }

  /** The sign stays where the button was if its panel has closed meanwhile. Returns false if the button has gone. */
  private follow(): boolean {
    const { button, sign } = this
    if (!button?.isValid || !button.activeInHierarchy || !sign.parent) return false
    const middle = { x: (0.5 - button.anchorX) * button.width, y: (0.5 - button.anchorY) * button.height }
    const { x, y } = toLocal(sign.parent, toWorld(button, middle))
    sign.x = x
    sign.y = y
    return true
  }
}
