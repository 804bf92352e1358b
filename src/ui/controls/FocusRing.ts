/*
 * Shows a ring while the keyboard serves the text field on this node, checking at once when
 * enabled because changes go unheard while it is disabled.
 */
import { Component, EditBox, keyboard, type Node } from '@/engine'

/** Highlights the text field that has the focus. */
export class FocusRing extends Component {
  ring!: Node

  override onEnable(): void {
    keyboard.on('changed', this.show, this)
    this.show()
  }

  override onDisable(): void {
    keyboard.off('changed', this.show, this)
  }

  private show() {
    const box = this.getComponent(EditBox)
    this.ring.active = box !== null && keyboard.box === box
  }
}
