import { UpdateSpriteFrame } from '@/core/sprite'
import type { HeroData } from '@/data/heroes'
import type { Label, Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'

/** A hero's small portrait in the battle's HUD. */
export class HeroCell extends ComponentBase {
  ground!: Sprite
  icon!: Sprite
  level!: Label
  hero: HeroData | undefined

  /** Without a hero the cell is hidden. */
  init(hero: HeroData | undefined): void {
    this.hero = hero
    this.node.active = hero !== undefined
    if (!hero) return
    this.level.text = String(hero.Level)
    UpdateSpriteFrame(`kit/cell_${hero.Quality || 1}`, this.ground)
    UpdateSpriteFrame(hero.Icon, this.icon)
  }
}
