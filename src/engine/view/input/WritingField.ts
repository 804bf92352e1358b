import type { EditBox } from '../../controls/EditBox'
import { keyboard } from '../../controls/keyboard'
import { boxAround } from '../../geometry/Matrix'
import type { Rect } from '../../geometry/Point'
import { Change, markChanged } from '../../node/changes'
import type { Node } from '../../node/Node'
import { ownRect, worldMatrix } from '../../node/space'
import { screen } from '../../scene/screen'
import { director } from '../../time/Director'
import { touches } from '../../touch/Touches'
import type { NodeView } from '../mirror/NodeView'
import { fontOf } from '../text/fonts'

/** The key code of a key that an input method has used. Some browsers end the composition before they report it. */
const TAKEN_BY_INPUT_METHOD = 229

/** Lays a real input over the edit box that the player writes in, for its cursor, selection and keyboard. */
export class WritingField {
  private field: HTMLInputElement | HTMLTextAreaElement | null = null
  private box: EditBox | null = null
  /** The last field, while it waits for the finger to lift. */
  private spent: HTMLElement | null = null

  constructor(private readonly parent: HTMLElement) {
    keyboard.on('changed', (box: EditBox | null) => {
      this.close()
      if (box) this.open(box)
    })
    keyboard.on('text', () => this.showText())
    // A phone's keyboard composes every word, so the last one is still open when the player taps a button.
    keyboard.on('ending', () => this.type())
    director.on('draw', () => {
      this.place()
      if (!touches.areDown) this.removeSpent()
    })
  }

  private open(box: EditBox) {
    const field = document.createElement(box.multiline ? 'textarea' : 'input')
    this.field = field
    this.box = box
    if (box.numeric) field.inputMode = 'numeric'
    if (box.returnEvents.length > 0) field.enterKeyHint = 'send'
    field.autocomplete = 'off'
    field.spellcheck = false
    field.style.cssText =
      'position:absolute;box-sizing:border-box;margin:0;border:0;outline:0;background:none;resize:none'
    // A composition may end only when the next field takes the focus.
    const isOpen = () => this.field === field
    field.addEventListener('input', event => {
      if (!isOpen()) return
      if ((event as InputEvent).isComposing) box.compose(field.value)
      else this.type()
    })
    field.addEventListener('compositionend', () => isOpen() && this.type())
    field.addEventListener('keydown', event => {
      const { key, keyCode } = event as KeyboardEvent
      if (!isOpen() || keyCode === TAKEN_BY_INPUT_METHOD) return
      if (key === 'Escape') box.endEditing()
      else if (key === 'Enter' && !box.multiline) {
        this.type()
        box.pressReturn()
        // Beside a phone's keyboard nothing can be read; with a real one the player writes on.
        if (box.returnEvents.length > 0 && matchMedia('(hover: hover) and (pointer: fine)').matches)
          box.beginEditing()
      }
    })
    field.addEventListener('blur', () => isOpen() && box.endEditing())
    this.showText()
    this.cover(true)
    this.place()
    this.parent.append(field)
    field.focus()
    field.setSelectionRange(field.value.length, field.value.length)
  }

  private close() {
    const { field } = this
    if (!field) return
    this.cover(false)
    this.removeSpent()
    this.spent = field
    field.style.opacity = '0'
    this.field = null
    this.box = null
  }

  /**
   * A phone pushes the page up to keep the field above its keyboard, and both come down when the field goes. While a
   * finger is down, the button that it is pressing would move away from under it.
   */
  private removeSpent() {
    if (!this.spent) return
    this.spent.remove()
    this.spent = null
    // Some phones leave the page where it was.
    if (!this.field) window.scrollTo(0, 0)
  }

  private type() {
    this.box?.type(this.field!.value)
    this.showText()
  }

  private showText() {
    const { field, box } = this
    if (field && box && field.value !== box.text) field.value = box.text
  }

  /** Hides the text that the field shows in its place. */
  private cover(covered: boolean) {
    const node = this.box?.label?.node
    const view = node?.mirror as NodeView | undefined
    if (!node || !view) return
    view.covered = covered
    markChanged(node, Change.Look)
  }

  private place() {
    const { field, box } = this
    if (!field || !box) return
    const { label, node } = box
    const around = rectOnPage(node)
    const { style } = field
    style.left = `${around.x}px`
    style.top = `${around.y}px`
    style.width = `${around.width}px`
    style.height = `${around.height}px`
    if (!label) return
    const scale = worldMatrix(label.node).d / screen.scale
    const text = rectOnPage(label.node)
    const side = Math.max(0, Math.min(text.x - around.x, around.width / 4))
    style.padding = `${box.multiline ? Math.max(0, text.y - around.y) : 0}px ${side}px`
    style.font = fontOf(label.fontFamily, label.fontSize * scale)
    style.textAlign = ['left', 'center', 'right'][label.horizontalAlign * 2]!
    style.color = label.node.color.toHex()
  }
}

/** In the page's pixels, from the picture's upper left corner. */
function rectOnPage(node: Node): Rect {
  const box = boxAround(worldMatrix(node), ownRect(node))
  return {
    x: box.x / screen.scale,
    y: (screen.visible.height - box.y - box.height) / screen.scale,
    width: box.width / screen.scale,
    height: box.height / screen.scale,
  }
}
