import { LOCAL } from '@/core/local'
import { SOUND, SoundPath } from '@/core/sound'
import { UpdateSpriteFrame } from '@/core/sprite'
import { GameTools } from '@/core/tools'
import type { HeroData } from '@/data/heroes'
import { type Animation, Color, Component, type Label, type ParticleSystem, type Sprite } from '@/engine'
import type { Tally } from '@/ui/controls'
import type { Bust } from '../widgets/Bust'

/** Name colours of the qualities from 2 on; other names are black. */
const NAME_COLORS = ['#6bd800', '#6195ff', '#9d66e7', '#ff9600'].map(hex => Color.fromHex(hex))

/** The upper half of a hero's page: his bust on the field of his quality, with name, stars and power. */
export class HeroStage extends Component {
  bust!: Bust
  backdrop!: Sprite
  typeIcon!: Sprite
  qualityBadge!: Sprite
  heroName!: Label
  tag!: Label
  power!: Label
  stars!: Tally
  levelUpEffect!: Animation
  sparks!: ParticleSystem

  show(hero: HeroData): void {
    this.bust.show(hero.Bust)
    UpdateSpriteFrame(`image/hero/hero_bigbg_${hero.BgType}`, this.backdrop)
    UpdateSpriteFrame(`image/hero/hero_type_${hero.Type}`, this.typeIcon)
    UpdateSpriteFrame(`image/hero/hero_quality_${hero.Quality}`, this.qualityBadge)
    this.heroName.text = LOCAL.getText(hero.Name)
    this.tag.text = LOCAL.getText(hero.Tag)
    this.heroName.node.color = NAME_COLORS[hero.Quality - 2] ?? Color.BLACK
    this.power.text = GameTools.GetLargeNumberShow(hero.Power)
    this.stars.node.active = hero.Star > 0
    this.stars.lit = hero.Star
  }

  showLevelUpEffect(): void {
    this.levelUpEffect.play('levelup')
    this.sparks.restart()
    SOUND.playClip(SoundPath.BUILDING_LEVELUP)
  }
}
