/*
 * Fills the head of the research panel in one of two layouts, chosen by whether the science has a
 * desc_current. One sets the level before beside the level after; the other describes the effect
 * the player already has.
 */
import { LOCAL, levelText } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { bonusText, SHARE } from '@/core/tools/rules/bonus'
import { Component, type Label, type Node, type Sprite } from '@/engine'
import { UpdateScienceIcon } from '../rules/UpdateScienceIcon'

type Science = RowOf<'science'>

/** The top of the research panel: the level before and after, or for a numeric effect what the player has of it. */
export class ScienceSummary extends Component {
  LabTitle!: Label
  ScienceNormalNode!: Node
  LabDesc!: Label
  PreLevelNode!: Node
  LabLevelBefore!: Label
  IconBefore!: Sprite
  LabLevelAfter!: Label
  IconAfter!: Sprite
  ScienceSpecialNode!: Node
  specialIcon!: Sprite
  specialLevel!: Label
  /** The description, then the two lines of the effect. */
  specialLines!: Label[]

  updateTopIcons(row: Science): void {
    const before = TABLE.getTableDataById('science', row.id - 1)
    this.LabTitle.text = row.name ? LOCAL.getText(row.name) : ''
    this.ScienceSpecialNode.active = !!row.desc_current
    this.ScienceNormalNode.active = !row.desc_current
    // A first level passes no row before it, so the effect reads as a bonus of 0 at level 1 - 1 =
    // 0.
    if (row.desc_current) this.showEffect(row, row.level > 1 ? before : undefined)
    else this.showLevels(row, before)
  }

  private showLevels(row: Science, before: Science | undefined) {
    this.LabDesc.text = LOCAL.getText(row.desc, row.level)
    this.LabLevelAfter.text = levelText(row.level)
    UpdateScienceIcon(row, this.IconAfter)
    this.PreLevelNode.active = before !== undefined
    if (before) this.LabLevelBefore.text = levelText(before.level)
    // Without a row before, this leaves the old icon in place, hidden along with PreLevelNode.
    UpdateScienceIcon(before, this.IconBefore)
  }

  private showEffect(row: Science, before: Science | undefined) {
    UpdateScienceIcon(row, this.specialIcon)
    this.specialLevel.text = levelText(row.level)
    const ids = row.desc_current.split(',')
    const owned = [
      bonusText(SHARE, before?.para ?? 0, { digits: 1 }),
      levelText(before?.level ?? row.level - 1),
    ]
    // Two text ids are expected, paired by position: with "12,34", text 12 gets the bonus and text
    // 34 the level. Any other count gives no effect lines.
    const effect = ids.length === 2 ? ids.map((id, i) => LOCAL.getText(id, owned[i]!)) : []
    const lines = [LOCAL.getText((before ?? row).desc), ...effect]
    // Labels without a line are emptied, or they would keep the text of the science shown before.
    for (const [i, label] of this.specialLines.entries()) label.text = lines[i] ?? ''
  }
}
