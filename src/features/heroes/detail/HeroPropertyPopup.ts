import { SETTING } from '@/core/const/settings'
import { LOCAL, levelText } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { setting, TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { HeroData } from '@/data/heroes'
import { instantiate, Label, type Node, type Sprite } from '@/engine'
import { BaseUI } from '@/ui'
import type { Tally } from '@/ui/controls'

/** The rows of "data_config" with the worth of a point of war, defence and command. */
const PER_POINT = [SETTING.attackPerWar, SETTING.healthPerDefence, SETTING.unitsPerCommand]

const percent = (value: number) => `${value.toFixed(3)}%`

/** What a hero adds to the army that he leads. */
export class HeroPropertyPopup extends BaseUI {
  heroName!: Label
  level!: Label
  stars!: Tally
  /** Values and bonuses of war, defence and command, in this order. */
  stats!: Label[]
  bonuses!: Label[]
  skillIcon!: Sprite
  skillName!: Label
  effects!: Node
  /** The template of an effect, with the labels "effect" and "value". */
  effectItem!: Node

  override onShow(para: [hero: HeroData]): void {
    super.onShow(para)
    const hero = DATA.UserData.Heros.get(para[0].Id) ?? para[0]
    this.heroName.text = LOCAL.getText(hero.Name)
    this.level.text = levelText(hero.Level)
    this.stars.lit = hero.Star
    for (const [i, points] of [hero.War, hero.Def, hero.Command].entries()) {
      const bonus = points * setting(PER_POINT[i]!)
      this.stats[i]!.text = String(Math.floor(points))
      this.bonuses[i]!.text = i < 2 ? percent(100 * bonus) : String(Math.round(bonus))
    }
    this.drawSkill(hero.Skill)
  }

  onFMessage_MVC_HERO_REFRESH(): boolean {
    this.renew()
    return true
  }

  /** With the table's base values, which the hero's stats don't scale here. */
  private drawSkill(skillId: number) {
    const skill = TABLE.getTableDataById('hero_skill', skillId)
    if (!skill) return
    this.skillName.text = LOCAL.getText(skill.name)
    UpdateSpriteFrame(`UI/hero_skill/${skill.skill_icon}`, this.skillIcon)
    const values = skill.para.split('|')
    for (const row of [...this.effects.children]) if (row !== this.effectItem) row.destroy()
    for (const [i, id] of skill.effect.split('|').slice(0, values.length).entries()) {
      const effect = TABLE.getTableDataById('effect_buff', id)
      if (!effect) continue
      const row = instantiate(this.effectItem)
      row.active = true
      row.find('effect')!.getComponent(Label)!.text = LOCAL.getText(effect.string)
      row.find('value')!.getComponent(Label)!.text = percent(Number(values[i]) / effect.value_type)
      this.effects.addChild(row)
    }
  }
}
