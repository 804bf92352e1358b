import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import type { HeroData } from '@/data/heroes'
import type { Label, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'

interface SkillCaption {
  heroId?: number | null
  heroData?: HeroData | null
  skillStr?: string
}

/** The hero and the skill's name on a skill banner. */
export class HeroItemBattle extends ComponentBase {
  icon!: Sprite
  skillLabel!: Label

  init({ heroId, heroData, skillStr }: SkillCaption): void {
    // Banners are pooled: nothing of the last hero may stay.
    this.skillLabel.text = skillStr ?? ''
    this.icon.node.active = false
    const portrait = heroData?.Icon ?? (heroId ? TABLE.getTableDataById('hero', heroId)?.hero_icon : '')
    UpdateSpriteFrame(portrait, this.icon, () => (this.icon.node.active = true))
  }
}
