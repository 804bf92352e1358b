import { Button, type ButtonLooks, Color, Label, type Node, type SpriteFrame } from '@/engine'

const PALE = { letters: Color.fromHex('f4f7fd'), outline: Color.fromHex('5b6a90') }

/** A raised button whose labels sink with its face and turn pale while it is disabled. */
export class KeyButton extends Button {
  static override readonly copied: readonly string[] = [...Button.copied, 'words', 'depth']

  words: Node | null = null
  /** How far the pressed face sinks. */
  depth = 0
  private sunk = 0
  /** The original styles of the labels that are currently pale. */
  private readonly lit = new Map<Label, typeof PALE>()

  private _isPale = false

  /** Makes the button look disabled while it still takes taps, so that it can tell the player what is missing. */
  set isPale(isPale: boolean) {
    this._isPale = isPale
    this.show()
  }

  /** For a button whose tap comes to mean something else: its colour has to tell. */
  repaint(faces: ButtonLooks<SpriteFrame>): void {
    this.frames = faces
    this.show()
  }

  protected override get state() {
    return this._isPale ? 'disabled' : super.state
  }

  protected override show(): void {
    super.show()
    const { words, state } = this
    if (!words) return
    const sunk = state === 'pressed' ? this.depth : 0
    words.y += this.sunk - sunk
    this.sunk = sunk
    if (state !== 'disabled') this.light()
    else for (const label of words.getComponentsInChildren(Label)) this.pale(label)
  }

  private pale(label: Label) {
    if (this.lit.has(label)) return
    this.lit.set(label, { letters: label.node.color, outline: label.outlineColor })
    paint(label, PALE)
  }

  private light() {
    for (const [label, looks] of this.lit) paint(label, looks)
    this.lit.clear()
  }
}

function paint(label: Label, { letters, outline }: typeof PALE) {
  label.node.color = letters
  label.outlineColor = outline
}
