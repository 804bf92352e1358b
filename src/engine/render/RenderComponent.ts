import { Component } from '../node/Component'
import { Change, markChanged } from '../node/changes'

/** A component that draws. At most one on a node. */
export abstract class RenderComponent extends Component {
  /** Call after any change that the picture shows. */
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
