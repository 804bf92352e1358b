import { Component } from '../node/Component'
import { Change, markChanged } from '../node/changes'

/** A component that shows in the picture. One that draws may share its node with a mask, not with another. */
export abstract class RenderComponent extends Component {
  /** Call after any change that affects what is drawn. */
  protected redraw(): void {
    if (this.node) markChanged(this.node, Change.Content)
  }

  override onEnable(): void {
    this.redraw()
  }

  override onDisable(): void {
    this.redraw()
  }
}
