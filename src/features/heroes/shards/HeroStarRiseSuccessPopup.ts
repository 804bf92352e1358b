/*
 * Shows a hero twice, before and after a star step, with the title and the level-up sound. Both
 * sides draw themselves with the same code from the hero data they are given.
 */
import { LOCAL } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import type { HeroData } from '@/data/heroes'
import { Component, type Label } from '@/engine'
import { AnnouncingUI } from '@/ui'
import type { EffectTitlePrefab } from '@/ui/effects'
import type { HeroItem } from '@/ui/items/HeroItem'
import type { StepBar } from '../widgets/StepBar'

/** The hero before or after the step. */
export class StarRiseSide extends Component {
  card!: HeroItem
  bar!: StepBar
  starLb!: Label
  /** Power, war, defence and command. */
  values!: Label[]

  show(hero: HeroData): void {
    const { Star, StarExp, StarExpMax, Power, War, Def, Command } = hero
    this.card.init(hero)
    this.bar.show(StarExp, StarExpMax, StarExpMax)
    this.starLb.text = LOCAL.getText('hero_UI048', Star) + LOCAL.getText('hero_UI058', StarExp)
    // The order must match the labels in "values", which are filled by place.
    for (const [i, value] of [Power, War, Def, Command].entries()) this.values[i]!.text = String(value)
  }
}

/** Celebrates a step toward a hero's next star. */
export class HeroStarRiseSuccessPopup extends AnnouncingUI {
  title!: EffectTitlePrefab
  before!: StarRiseSide
  after!: StarRiseSide

  override onShow(para: [before: HeroData, after: HeroData]): void {
    super.onShow(para)
    // The caller has to pass two separate states. One object that was updated in place would show
    // the same numbers on both sides.
    this.before.show(para[0])
    this.after.show(para[1])
    this.title.Init(LOCAL.getText('hero_UI062'))
    SOUND.playClip(SoundPath.Player_LevelUp)
  }
}
