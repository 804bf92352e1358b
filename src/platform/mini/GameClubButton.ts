import { screen, worldBox } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { PlatformCommon } from '../PlatformCommon'
import type { ButtonPlace, PlatformButton } from './runtime'

/** Seconds until the node has its place. */
const DELAY = 0.1
/** With more of them open the button hides. */
const MOST_PANELS = 2

/** Lays the platform's club button over its node. The platform draws it above everything, so it has to hide itself. */
export class GameClubButton extends ComponentBase {
  private button: PlatformButton | undefined

  override cpnEnable(): void {
    super.cpnEnable()
    this.cpnScheduleOnce(this, this.createButton, DELAY)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    this.removeButton()
  }

  override cpnUpdate(): void {
    if (!this.button) return
    if (service('ui').GetPopViewNum() > MOST_PANELS) this.button.hide()
    else this.button.show()
  }

  createButton(): void {
    this.button ??= PlatformCommon.createGameClubButton({ icon: 'green', style: this.getRound() })
  }

  removeButton(): void {
    this.button?.destroy()
    this.button = undefined
  }

  getRound(): ButtonPlace {
    const { frame, visible } = screen
    const scale = Math.min(frame.width / visible.width, frame.height / visible.height)
    const { x, y, width, height } = worldBox(this.node)
    return {
      left: x * scale,
      top: frame.height - (y + height) * scale,
      width: width * scale,
      height: height * scale,
    }
  }
}
