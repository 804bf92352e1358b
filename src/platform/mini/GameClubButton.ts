/*
 * Keeps a button of the platform in step with a node of the game. Enabling the component or
 * resizing the screen removes the old button and schedules a new one, disabling removes it, and
 * each update shows or hides it by the panel on top.
 */
import { type Node, screen, worldBox } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { PlatformCommon } from '../PlatformCommon'
import type { ButtonPlace, PlatformButton } from './runtime'

/** Seconds until the node has its place. */
const DELAY = 0.1

/** Lays the platform's club button over its node. The platform draws it above everything, so it has to hide itself. */
export class GameClubButton extends ComponentBase {
  private button: PlatformButton | undefined

  override cpnEnable(): void {
    super.cpnEnable()
    screen.on('resize', this.renewButton, this)
    this.renewButton()
  }

  override cpnDisable(): void {
    super.cpnDisable()
    screen.off('resize', this.renewButton, this)
    this.removeButton()
  }

  override cpnUpdate(): void {
    if (!this.button) return
    const top = service('ui').topPanel
    // With a panel on top, the button stays only if its own node lies inside that panel.
    if (!top || isIn(top.node, this.node)) this.button.show()
    else this.button.hide()
  }

  /**
   * The button gets its place only when it is created, so a new size needs a new button.
   */
  private renewButton() {
    this.removeButton()
    this.cpnScheduleOnce(this, this.createButton, DELAY)
  }

  createButton(): void {
    // An existing button is kept, so a second scheduled call doesn't lay another one over it.
    this.button ??= PlatformCommon.createGameClubButton({ icon: 'green', style: this.getRound() })
  }

  removeButton(): void {
    this.button?.destroy()
    this.button = undefined
  }

  /**
   * The box counts upwards from the bottom, the style downwards from the top. With a frame of 400
   * × 800 and a visible size of 800 × 1600 the scale is 0.5, and a box with y 1400 and height 100
   * gets the top 800 - 1500 * 0.5 = 50.
   */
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

const isIn = (panel: Node, node: Node | null): boolean =>
  node !== null && (node === panel || isIn(panel, node.parent))
