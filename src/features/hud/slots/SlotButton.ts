/*
 * Turns a feature's entry into what the button shows. The entry must be set by describe before the
 * first draw or tap; after that, each draw evaluates the entry's functions again, so the button is
 * as current as its last draw.
 */
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { ButtonEntry } from '@/ui/slots'
import { ResFlyTarget } from '../fly'

/** A button of the main screen, drawn from a feature's description. */
export class SlotButton extends ComponentBase {
  /** Holds the icon, the red marks and other features' badges. */
  face!: Node
  icon!: Sprite
  label!: Label
  point!: Node
  count!: Node
  countLabel!: Label
  newTag!: Node

  private entry!: ButtonEntry
  private hasIcon = false

  describe(entry: ButtonEntry): void {
    this.entry = entry
    // Each kind gets a component of its own, so a second call would add them twice.
    for (const kind of entry.receives ?? []) this.face.addComponent(ResFlyTarget).resType = kind
  }

  draw(): void {
    const { icon, text, redPoint } = this.entry
    // A function paints at every draw, while a fixed icon is set on the first draw only.
    if (typeof icon === 'function') icon(this.icon)
    else if (!this.hasIcon) UpdateSpriteFrame(icon, this.icon)
    this.hasIcon = true
    this.label.text = typeof text === 'function' ? text() : LOCAL.getText(text)
    const mark = redPoint?.() ?? false
    // At most one mark shows: true gives the point, 'new' the tag and 3 the count "3"; 0, false or
    // no redPoint leaves all three hidden.
    this.point.active = mark === true
    this.newTag.active = mark === 'new'
    this.count.active = typeof mark === 'number' && mark > 0
    if (this.count.active) this.countLabel.text = String(mark)
  }

  onTap(): void {
    this.entry.onTap?.()
  }
}
