/*
 * Fills one talent's widgets from the table row of its id and from values that the caller has
 * worked out.
 */
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { Component, type Label, type ProgressBar, type Sprite } from '@/engine'
import { gainText } from './talents'

/** A talent with its progress and its bonus. */
export class TalentView extends Component {
  icon!: Sprite
  title!: Label
  bar!: ProgressBar
  bonus!: Label

  show(talentId: number, progress: number, bonus: number): void {
    const row = TABLE.getTableDataById('talent', talentId)
    UpdateSpriteFrame(row?.icon, this.icon)
    this.title.text = row ? LOCAL.getText(row.name) : ''
    this.bar.progress = progress
    // The bonus is a fraction: 0.0123 reads "+1.23%".
    this.bonus.text = gainText(bonus)
  }
}
