import type { SpriteFrame } from '../assets/SpriteFrame'
import type { Color } from '../geometry/Color'
import { Component } from '../node/Component'
import type { Node } from '../node/Node'
import { EventHandler } from '../prefab/EventHandler'
import { Sprite } from '../render/Sprite'
import { TouchEvent } from '../touch/TouchEvent'
import { Squash } from './Squash'

/** What a button shows in each state; a missing one looks like the normal one. */
export interface ButtonLooks<T> {
  normal: T
  pressed?: T
  disabled?: T
}

/**
 * Runs `clickEvents` when it is tapped, then emits 'click' on its node, each with a `TouchEvent` whose target is
 * the button's node. Add and remove handlers in the list as needed. Each touch that begins on it emits 'press',
 * also while it is disabled.
 */
export class Button extends Component {
  static override readonly copied: readonly string[] = [
    'clickEvents',
    'face',
    'pressedScale',
    'frames',
    'colors',
    'interactable',
  ]

  /** The node of the button whose handlers are running. */
  static tapped: Node | null = null

  clickEvents: EventHandler[] = []
  /** Shows the state in place of the button's own node. */
  face: Node | null = null
  /** How far the face gives way under the finger; 1 for not at all. */
  pressedScale = 0.94
  frames: ButtonLooks<SpriteFrame> | null = null
  colors: ButtonLooks<Color> | null = null

  private _interactable = true
  private pressed = false
  private squash: Squash | null = null

  /** A disabled button is grey, unless `frames` or `colors` define its look, and still swallows touches. */
  get interactable(): boolean {
    return this._interactable
  }

  set interactable(interactable: boolean) {
    if (interactable === this._interactable) return
    this._interactable = interactable
    if (this.node) this.showInteractable()
  }

  override onLoad(): void {
    if (this._interactable) this.show()
    else this.showInteractable()
  }

  override onDisable(): void {
    this.release()
    this.squash?.drop()
    this.squash = null
  }

  override onTouch(event: TouchEvent): void {
    if (event.type === 'touch-start') {
      // A list or a slider on the button keeps its fingers to itself.
      if (event.touch.takenBy) return
      this.node.emit('press')
      event.pressed ??= this
      if (event.pressed === this && this._interactable) this.press()
    } else if (event.type !== 'touch-move' && this.pressed) {
      this.release()
      if (event.type === 'touch-end') this.click(event)
    }
  }

  protected click(event: TouchEvent): void {
    const click = new TouchEvent('click', this.node, event.touch)
    Button.tapped = this.node
    try {
      EventHandler.emitEvents(this.clickEvents, click)
      this.node.emit('click', click)
    } finally {
      Button.tapped = null
    }
  }

  private press() {
    this.pressed = true
    this.show()
    if (this.pressedScale === 1) return
    if (!this.squash || this.squash.ended) this.squash = new Squash(this.shown, this.pressedScale).begin()
    this.squash.down = true
  }

  /** Ends a press without a click: a finger that still lies on the button does nothing more. */
  release(): void {
    if (!this.pressed) return
    this.pressed = false
    this.show()
    if (this.squash) this.squash.down = false
  }

  protected get state(): keyof ButtonLooks<unknown> {
    return !this._interactable ? 'disabled' : this.pressed ? 'pressed' : 'normal'
  }

  private get shown(): Node {
    return this.face ?? this.node
  }

  private showInteractable() {
    if (!this._interactable) this.release()
    this.show()
    const sprite = this.shown.getComponent(Sprite)
    if (sprite) sprite.gray = !this._interactable && !this.frames?.disabled && !this.colors?.disabled
  }

  protected show(): void {
    const { frames, colors, state } = this
    const sprite = frames && this.shown.getComponent(Sprite)
    if (sprite) sprite.spriteFrame = frames[state] ?? frames.normal
    if (colors) this.shown.color = colors[state] ?? colors.normal
  }
}
