import { Emitter } from '../events/Emitter'
import type { Size } from '../geometry/Point'

/**
 * The picture's measures. The design is 640 wide on every device; the height follows the window's proportions.
 * Emits 'resize'.
 */
class Screen extends Emitter {
  readonly design: Size = { width: 640, height: 1136 }
  /** The window in device-independent pixels. */
  frame: Size = { width: 640, height: 1136 }
  /** What of the world is visible, in design pixels; the origin lies at its lower left. */
  visible: Size = { width: 640, height: 1136 }

  resize(frame: Size): void {
    this.frame = frame
    this.visible = { width: this.design.width, height: (this.design.width * frame.height) / frame.width }
    this.emit('resize')
  }

  /** Design pixels to a window pixel. */
  get scale(): number {
    return this.visible.width / this.frame.width
  }
}

export const screen = new Screen()
