import { Component, instantiate, type Node } from '@/engine'

/**
 * So many equal marks, some of them lit: stars that were won. Each child of the node is a
 * mark, with a child "on" that shows while it is lit.
 */
export class Tally extends Component {
  static override readonly copied = ['total', 'lit']

  private _total = 0
  private _lit = 0

  get total(): number {
    return this._total
  }

  set total(total: number) {
    this._total = total
    if (this.node) this.show()
  }

  get lit(): number {
    return this._lit
  }

  set lit(lit: number) {
    this._lit = lit
    if (this.node) this.show()
  }

  override onLoad(): void {
    this.show()
  }

  private show() {
    const { node, total, lit } = this
    while (node.childCount > 0 && node.childCount < total) node.addChild(instantiate(node.children[0]!))
    node.children.forEach((mark, place) => {
      mark.active = place < total
      const light: Node | null = mark.find('on')
      if (light) light.active = place < lit
    })
  }
}
