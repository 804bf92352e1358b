/*
 * Fills one row of a privilege list: the kind picks the icon, while text and value go in
 * unchanged.
 */
import { GameTools } from '@/core/tools'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import type { Privilege } from './privileges'

const ICONS = { headline: 'icon/crown', feature: 'icon/medal', buff: 'icon/power' }

export class PrivilegeRow extends ComponentBase {
  icon!: Sprite
  des!: Label
  add!: Label
  newMark!: Node

  show({ kind, text, value, isNew }: Privilege): void {
    GameTools.setSpriteFrame(ICONS[kind], this.icon)
    this.des.text = text
    this.add.text = value
    // Set both ways, so a row filled again with an older privilege loses its mark.
    this.newMark.active = isNew
  }
}
