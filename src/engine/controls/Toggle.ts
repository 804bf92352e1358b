import type { Node } from '../node/Node'
import { EventHandler } from '../prefab/EventHandler'
import type { TouchEvent } from '../touch/TouchEvent'
import { Button } from './Button'
import { ToggleGroup } from './ToggleGroup'

/**
 * A button that is on or off. A tap runs `checkEvents` with the toggle, then those of the `ToggleGroup` on its
 * node's parent, and emits 'toggle' on both nodes.
 */
export class Toggle extends Button {
  static override readonly copied: readonly string[] = [
    ...Button.copied,
    'checkMark',
    'isChecked',
    'checkEvents',
  ]

  /** Seen only while the toggle is on. */
  checkMark: Node | null = null
  checkEvents: EventHandler[] = []
  private _isChecked = false

  get isChecked(): boolean {
    return this._isChecked
  }

  /**
   * Runs no handler, so that handlers can set toggles themselves; `check()` does. In a group, switching one on
   * switches the others off.
   */
  set isChecked(isChecked: boolean) {
    this._isChecked = isChecked
    if (this.checkMark) this.checkMark.active = isChecked
    if (isChecked) for (const toggle of this.others) if (toggle._isChecked) toggle.isChecked = false
  }

  /** Switches on as a tap does: the handlers run, even when the toggle was on. */
  check(): void {
    this.isChecked = true
    this.report()
  }

  override attached(): void {
    this.node.on('parent-changed', this.join, this)
  }

  override onLoad(): void {
    super.onLoad()
    if (this._isChecked && this.others.some(toggle => toggle.loaded && toggle._isChecked))
      this._isChecked = false
    if (this.checkMark) this.checkMark.active = this._isChecked
  }

  protected override click(event: TouchEvent): void {
    // The lit toggle of a group stays on, yet its handlers run: the list shown may be another's.
    this.isChecked = this.group !== null || !this._isChecked
    this.report()
    super.click(event)
  }

  private get group(): ToggleGroup | null {
    return this.node?.parent?.getComponent(ToggleGroup) ?? null
  }

  private get others(): Toggle[] {
    const siblings = this.group?.node.children ?? []
    return siblings.flatMap(node => node.getComponent(Toggle) ?? []).filter(toggle => toggle !== this)
  }

  /** A checked toggle that joins a group is unchecked if another one is checked already. */
  private join() {
    if (this._isChecked && this.others.some(toggle => toggle._isChecked)) this.isChecked = false
  }

  private report() {
    const { group, isChecked } = this
    EventHandler.emitEvents(this.checkEvents, this)
    this.node.emit('toggle', this)
    // A handler that turns the choice down checks another toggle; the group has heard of that one by now.
    if (!group || isChecked !== this._isChecked) return
    EventHandler.emitEvents(group.checkEvents, this)
    group.node.emit('toggle', this)
  }
}
