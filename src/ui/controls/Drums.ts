import { Component, instantiate, Label, type Node } from '@/engine'

/** A time on the counting drums of a clockwork: `drums.text = '07:42:19'`. */
export class Drums extends Component {
  static override readonly copied = ['drum', 'colon', 'text']

  /** Templates; the drum has a label on its child "digit". */
  drum!: Node
  colon!: Node
  private _text = ''

  get text(): string {
    return this._text
  }

  /** Each character keeps its drum, so that a running clock only updates labels. */
  set text(text: string) {
    const before = this._text
    this._text = text
    if (this.node && before !== text) this.show()
  }

  override onLoad(): void {
    this.show()
  }

  private show() {
    const row = this.node
    const signs = [...this._text]
    const isLaidOut =
      row.childCount === signs.length &&
      row.children.every((child, place) => (child.name === 'colon') === (signs[place] === ':'))
    if (!isLaidOut) {
      row.destroyChildren()
      for (const sign of signs) row.addChild(shown(sign === ':' ? this.colon : this.drum))
    }
    row.children.forEach((child, place) => {
      const label = child.find('digit')?.getComponent(Label)
      if (label) label.text = signs[place]!
    })
  }
}

function shown(template: Node): Node {
  const copy = instantiate(template)
  copy.active = true
  return copy
}
