/*
 * Announces one finished research. It plays a sound, finds the science row by the id the panel was
 * opened with, and fills the title, the name with its level, the description and the icon from
 * that row.
 */
import { LOCAL, withLevel } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import { TABLE } from '@/core/table'
import type { Label, Sprite } from '@/engine'
import { AnnouncingUI } from '@/ui/base'
import type { EffectTitlePrefab } from '@/ui/effects'
import { UpdateScienceIcon } from '../rules/UpdateScienceIcon'

/** Something has been researched. */
export class ScienceCompletePanel extends AnnouncingUI {
  title!: EffectTitlePrefab
  icon!: Sprite
  nameLabel!: Label
  descLabel!: Label

  override onShow(para: [scienceId?: number]): void {
    super.onShow(para)
    SOUND.playClip(SoundPath.New_Task)
    const row = TABLE.getTableDataById('science', para[0] ?? '')
    // Without a row the sound has played already and the labels keep what they had.
    if (!row) return
    this.title.Init(LOCAL.getText('112248'))
    this.nameLabel.text = withLevel(LOCAL.getText(row.name), row.level)
    this.descLabel.text = LOCAL.getText(row.desc, row.level)
    UpdateScienceIcon(row, this.icon)
  }
}
