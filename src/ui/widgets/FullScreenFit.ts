import { screen, Widget } from '@/engine'
import { ComponentBase } from '@/framework/component'

const NOTCH = 65280 / 1125

/** Keeps its node clear of the notch of very tall screens. */
export class FullScreenFit extends ComponentBase {
  override cpnLoad(): void {
    const widget = this.getComponent(Widget)
    const { width, height } = screen.visible
    if (widget && height > 2 * width) widget.top = NOTCH
  }
}
