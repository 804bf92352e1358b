/*
 * Shows a titled text about one hero; the kind given by the caller decides which of two nodes is
 * visible, while both texts are filled from the hero's table row in either case.
 */
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import type { Label, Node } from '@/engine'
import { BaseUI } from '@/ui'

/** Tells a hero's story (kind 1), or what the three stats mean (kind 2). */
export class HeroIntroPopup extends BaseUI {
  title!: Label
  storyNode!: Node
  statsNode!: Node
  story!: Label
  skillDesc!: Label

  override onShow(para: [heroId: number, kind: 1 | 2, titleId: string]): void {
    super.onShow(para)
    const [heroId, kind, titleId] = para
    this.title.text = LOCAL.getText(titleId)
    this.storyNode.active = kind === 1
    this.statsNode.active = kind === 2
    const row = TABLE.getTableDataById('hero', heroId)
    // Title and nodes are already set here; without a row the texts stay as they were.
    if (!row) return
    this.story.text = LOCAL.getText(row.desc)
    this.skillDesc.text = LOCAL.getText(row.skillDesc)
  }
}
