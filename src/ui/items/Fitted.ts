import { Component, type Node } from '@/engine'

/** Scales its node so that what the node holds, a picture in its own size, is `size` long on its longer side. */
export class Fitted extends Component {
  size = 76

  override attached(): void {
    this.node.on('child-added', this.watch, this)
    for (const child of this.node.children) this.watch(child)
  }

  private watch(child: Node) {
    child.on('size-changed', () => this.fit(child), this)
    this.fit(child)
  }

  private fit({ width, height }: Node) {
    this.node.scale = this.size / Math.max(width, height, 1)
  }
}
