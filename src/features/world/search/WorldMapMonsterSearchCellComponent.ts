/*
 * Shows one search entry as a cell with icon, name and checkmark, and tells a choosing tap from an
 * explaining one. The cell doesn't mark itself: a tap on an unmarked cell runs the callback given
 * to init, and the panel answers by calling showChosen on its cells.
 */
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import type { Label, Node, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'
import type { SearchEntry } from './SearchMemory'

/** One kind of monster or resource in the search panel. */
export class WorldMapMonsterSearchCellComponent extends ComponentBase {
  backGroundSprite!: Sprite
  iconNode!: Node
  iconSprite!: Sprite
  namelabel!: Label
  checkmark!: Node

  private id = 0
  private choose: (() => void) | undefined

  init({ id, icon, name, x, y }: SearchEntry, choose: () => void): void {
    this.id = id
    this.choose = choose
    UpdateSpriteFrame(icon, this.iconSprite)
    this.iconNode.setPosition(x, y)
    this.namelabel.text = LOCAL.getText(name)
  }

  /** All others are grey. */
  showChosen(chosenId: number): void {
    // The checkmark doubles as the cell's state, which Click reads, so a cell left out of this
    // call would keep explaining itself after losing the choice.
    this.checkmark.active = chosenId === this.id
    this.backGroundSprite.gray = this.iconSprite.gray = !this.checkmark.active
  }

  /** The first tap chooses the entry, the next explains it. */
  Click(): void {
    if (!this.checkmark.active) return this.choose?.()
    const row = TABLE.getTableDataById('monster_group', this.id)
    if (row) UI.OpenUI('DetailDesPanel', this.node, row.name, row.desc)
  }
}
