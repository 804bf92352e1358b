/*
 * Previews the chips that a hero's skill gives back and sends the request to forget it. onShow
 * keeps the forgetting it was opened with, and confirmClick later reads hero, skill and slot from
 * there, so nothing can be confirmed before a showing. The chips are worked out here for display
 * alone; the request carries just the hero, the slot and the book.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'
import type { HeroData } from '@/data/heroes'
import { chipsOf } from '@/data/heroes/skillBooks'
import { DialogContentComponent } from '@/display/component'
import { instantiate, type Label, type Node, type Prefab } from '@/engine'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { PropItem } from '@/ui/items'
import { bookOf, itemsOfType } from '../rules/items'

interface Forgetting {
  heroData: HeroData
  skill: { skillId: number; level: number; exp?: number }
  pos: number | string
}

const skillExpAt = (level: number) => TABLE.getTableDataById('hero_level', level)?.SkillExp ?? ''

/** Forgets a skill in return for skill chips. No screen opens it: the skill slots forget in return for the book. */
export class HeroForgottenSkillPop extends DialogContentComponent {
  skillLabel!: Label
  content!: Node
  propItem!: Prefab
  private forgetting!: Forgetting
  private readonly asker = new Asker(this)

  override onShow([forgetting]: [forgetting: Forgetting]): void {
    this.forgetting = forgetting
    const { skill } = forgetting
    const row = TABLE.getTableDataById('hero_skill', skill.skillId)
    // A skill without a row has no name or quality to draw, so the dialog closes at once.
    if (!row) return this.cancelClick()
    this.skillLabel.text = LOCAL.getText('hero_skill_of_level', skill.level, LOCAL.getText(row.name))
    // Cells of an earlier showing go first, or the new chips would be added to them.
    this.content.destroyChildren()
    const chips = itemsOfType(GameDefine.ItemType.HERO_SKILL_CHIP)
    // The skill brings its level and exp, but its quality has to come from the table row.
    for (const { itemId, itemCount } of chipsOf({ ...skill, quality: row.quality }, skillExpAt, chips)) {
      const cell = instantiate(this.propItem)
      this.content.addChild(cell)
      cell.getComponent(PropItem)!.UpdateItem(itemId, itemCount)
    }
  }

  confirmClick(): void {
    const { heroData, skill, pos } = this.forgetting
    // The slot may arrive as a string, while the request takes a number.
    const params = { heroId: heroData.Id, index: Number(pos), itemId: bookOf(skill.skillId)?.id }
    this.asker.send(RequestId.FORGET_HERO_SKILL, params).draw(() => {
      UI.CloseUI('heroSkillupPop')
      this.cancelClick()
    })
  }

  cancelClick(): void {
    UI.CloseUI('HeroForgottenSkillPop')
  }
}
