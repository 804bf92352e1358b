import { LOCAL, levelText } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import type { HeroData } from '@/data/heroes'
import { Color, type Label, type Node, type Sprite } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service, withService } from '@/framework/service'
import { Asker, type Tally } from '../controls'

const NAME_COLORS = ['#000000', '#1b8e00', '#0158ba', '#6633ac', '#e06900']
const known = (quality: number) => (NAME_COLORS[quality - 1] ? quality : 1)

/** The colour of a hero's name on a paper background. */
export const getNameColorByQuality = (quality: number): string => NAME_COLORS[known(quality) - 1]!
/** A picture in "image/hero/". */
export const getBgNameByQuality = (quality: number): string => `hero_bg_${known(quality)}`

/** A hero's card, or an empty hero slot. It draws only the parts that its prefab has. */
export class HeroItem extends ComponentBase {
  level: Label | null = null
  heroName: Label | null = null
  icon: Sprite | null = null
  /** The background and frame for the hero's quality. */
  bg: Sprite | null = null
  bg2: Sprite | null = null
  typeIcon: Sprite | null = null
  starNode: Tally | null = null
  plusBtnNode: Node | null = null
  /** Shards held and needed. */
  patchCnt: Label | null = null
  /** The marks of a hero who can be composed or can rise a star, and the red point beside them. */
  canRecruitNode: Node | null = null
  canStarRiseNode: Node | null = null
  tipNode: Node | null = null
  isMarch: Node | null = null
  /** Set by the list that offers the hero. */
  onChosen: ((hero: HeroData) => void) | null = null
  private hero: HeroData | null = null
  private selectIdx = 0
  private readonly asker = new Asker(this, () => this.hero?.Id)

  get Data(): HeroData | null {
    return this.hero
  }

  /** `selectIdx` is the hero slot of the formation that the card stands for. `iconGray` greys a hero not owned. */
  init(hero?: HeroData | null, selectIdx = 0, iconGray = false): void {
    this.hero = hero ?? null
    this.selectIdx = selectIdx
    const { level, heroName, icon, bg, bg2, typeIcon, starNode, plusBtnNode } = this
    for (const node of [level?.node.parent, icon?.node, typeIcon?.node, starNode?.node])
      if (node) node.active = Boolean(hero)
    if (plusBtnNode) plusBtnNode.active = !hero
    const quality = known(hero?.Quality ?? 1)
    if (bg) UpdateSpriteFrame(`image/hero/${getBgNameByQuality(quality)}`, bg)
    if (bg2) UpdateSpriteFrame(`kit/hero_card_${quality}`, bg2)
    if (heroName) {
      heroName.text = hero ? LOCAL.getText(hero.Name) : ''
      heroName.node.color = Color.fromHex(getNameColorByQuality(quality))
    }
    for (const mark of [this.canRecruitNode, this.canStarRiseNode, this.tipNode])
      if (mark) mark.active = !!hero?.CanStarRise
    if (this.isMarch) this.isMarch.active = !!hero?.State
    if (!hero) return
    if (this.patchCnt) this.patchCnt.text = `${hero.PatchCnt}/${hero.NeedPatchCnt}`
    if (icon) icon.gray = iconGray && !service('userData').Heros.has(hero.Id)
    if (level) level.text = levelText(hero.Level)
    if (starNode) starNode.lit = hero.Star
    if (icon) UpdateSpriteFrame(hero.Icon, icon)
    if (typeIcon) UpdateSpriteFrame(`image/hero/hero_type_${hero.Type}`, typeIcon)
  }

  /** Opens the hero's page, or composes a hero whose shards are complete. */
  onHeroDetaiClick(): void {
    const { hero } = this
    if (!hero) return
    const isComplete = hero.Star === 0 && hero.CanStarRise
    if (isComplete) withService('composeHero', compose => compose(this.asker, hero))
    else service('ui').OpenUI('HeroDetailPopup', hero)
  }

  onMarchHeroClick(): void {
    service('ui').OpenUI('HeroSelectMarchPopup', this.selectIdx)
  }

  onSelectMarchHeroClick(): void {
    if (this.hero) this.onChosen?.(this.hero)
  }
}
