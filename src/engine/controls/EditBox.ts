import { Component } from '../node/Component'
import { EventHandler } from '../prefab/EventHandler'
import type { Label } from '../text/Label'
import type { TouchEvent } from '../touch/TouchEvent'
import { keyboard } from './keyboard'

/**
 * A text that the player can write. Each list of handlers runs with this component; then the node emits
 * 'text-changed', 'editing-return' or 'editing-ended'. Text set from code runs none of them.
 *
 * The renderer lays a real input over the box while `keyboard.box` names it, and reports what happens there to
 * `type`, `pressReturn` and `endEditing`; so do tests.
 */
export class EditBox extends Component {
  static override readonly copied = [
    'label',
    'placeholderLabel',
    'maxLength',
    'multiline',
    'numeric',
    'changeEvents',
    'returnEvents',
    'endEvents',
    'text',
    'placeholder',
  ]

  label: Label | null = null
  /** Seen while there is no text. */
  placeholderLabel: Label | null = null
  /** Most characters that the player can write; 0 for any number. */
  maxLength = 0
  multiline = false
  /** Phones offer their number pad. The text may still be any: who reads it judges the whole of it. */
  numeric = false
  /** The player has written this text. It ends when code sets another one. */
  isTyped = false
  changeEvents: EventHandler[] = []
  returnEvents: EventHandler[] = []
  endEvents: EventHandler[] = []
  private _text = ''
  /** The last text that code has set, or of which the handlers have heard. */
  private known = ''
  private _placeholder = ''

  get text(): string {
    return this._text
  }

  set text(text: string) {
    this.known = this._text = String(text ?? '')
    this.isTyped = false
    this.show()
  }

  get placeholder(): string {
    return this._placeholder
  }

  set placeholder(placeholder: string) {
    this._placeholder = placeholder
    this.show()
  }

  get isEditing(): boolean {
    return keyboard.box === this
  }

  beginEditing(): void {
    if (this.isEditing || !this.running) return
    keyboard.box?.endEditing()
    keyboard.give(this)
  }

  /** The player writes a word that isn't finished: an input method may still change it, so no handler judges it yet. */
  compose(text: string): void {
    this._text = text
    this.isTyped = true
    this.show()
  }

  /** The player changed the text to this one. */
  type(text: string): void {
    this.beginEditing()
    this.take(text)
  }

  /** Takes a text as the player's, without a keyboard. */
  take(text: string): void {
    const before = this.known
    this.text = this.accepted(text)
    this.isTyped = true
    if (this._text !== before) this.tell(this.changeEvents, 'text-changed')
  }

  pressReturn(): void {
    this.tell(this.returnEvents, 'editing-return')
    if (!this.multiline) this.endEditing()
  }

  endEditing(): void {
    if (!this.isEditing) return
    keyboard.emit('ending', this)
    keyboard.give(null)
    this.tell(this.endEvents, 'editing-ended')
  }

  override onLoad(): void {
    this.show()
  }

  override onDisable(): void {
    if (this.isEditing) keyboard.give(null)
  }

  override onTouch({ type }: TouchEvent): void {
    if (type === 'touch-end') this.beginEditing()
  }

  private accepted(text: string): string {
    const accepted = this.multiline ? text : text.replace(/[\r\n]+/g, ' ')
    return this.maxLength > 0 ? [...accepted].slice(0, this.maxLength).join('') : accepted
  }

  private tell(handlers: readonly EventHandler[], event: string) {
    EventHandler.emitEvents(handlers, this)
    this.node.emit(event, this)
  }

  private show() {
    if (this.label) this.label.text = this._text
    if (this.placeholderLabel) {
      this.placeholderLabel.text = this._placeholder
      this.placeholderLabel.node.active = this._text === ''
    }
    if (this.isEditing) keyboard.emit('text', this)
  }
}
