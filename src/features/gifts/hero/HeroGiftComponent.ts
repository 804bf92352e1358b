/*
 * Fills a gift shop tab with a single offer. `init` picks it by the tab's key, either the first
 * payable skin or the choice of `heroOffer`, and `updateView` draws it. A HERO_GIFT gets separate
 * description lines and the hero's skill, any other type one text. The skill found while drawing
 * stays in `skill` for the tap that opens its details.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { ExchangeConfig } from '@/data/offers'
import type { Label, Node, Sprite } from '@/engine'
import type { OfferButton } from '@/features/offers'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import type { OfferCountdown } from '../widgets/OfferCountdown'
import { OfferTab } from '../widgets/OfferTab'
import { showPicture, showRewardRow } from '../widgets/offerParts'
import type { HeroShow } from './HeroShow'
import { heroOffer } from './heroOffer'

const { GiftShopTabType: Tab, GiftType } = GameDefine
/** The one hero who appears in person, when an offer's first line names him. */
const STAR = 'hero_name104'

/** The gift shop's tabs for a hero or his shards, and for a hero's skin. */
export class HeroGiftComponent extends OfferTab {
  picture!: Sprite
  heroShow!: HeroShow
  /** The marks of a hero's own pack, and of all others. */
  heroNode!: Node
  fragNode!: Node
  nameLabel!: Label
  countdown!: OfferCountdown
  descLabel!: Label
  descLines!: Label[]
  content!: Node
  heroSkillNode!: Node
  heroSkillIcon!: Sprite
  heroSkillLabel!: Label
  buyButton!: OfferButton

  private skill = { name: '', desc: '', icon: '' }

  /** Runs each time the tab is selected. Without an offer the view stays as it is. */
  init(key: string): void {
    // `Tab[Tab.X]` looks a numeric enum up in reverse and gives the member's name, so the key is
    // compared with 'HEROSKIN_GIFT'.
    const isSkinTab = key === Tab[Tab.HEROSKIN_GIFT]
    const [skin] = service('exchange').getCanPayExchangeConfigArrayByType(GiftType.HERO_SKIN_GIFT)
    const offer = isSkinTab ? skin : heroOffer()
    if (offer) this.updateView(offer)
  }

  heroSkillClick(): void {
    UI.OpenUI('DetailDesPanel', this.heroSkillNode, this.skill.name, this.skill.desc)
  }

  private updateView(offer: ExchangeConfig) {
    const isHero = offer.type === GiftType.HERO_GIFT
    this.countdown.show(offer.id)
    this.nameLabel.text = LOCAL.getText(offer.name)
    this.describe(offer, isHero)
    showRewardRow(this.content, offer.reward)
    showPicture(offer, this.picture)
    this.buyButton.show(offer, { gone: () => this.offersChanged() })
    this.heroNode.active = isHero
    this.fragNode.active = !isHero
    // Hidden first, because the same view is filled again on each selection. `setHeroSkill` shows
    // it only for a skill with a name, so the skill of an earlier offer can't stay.
    this.heroSkillNode.active = false
    // For this type `desc2` carries the hero's id as text.
    if (isHero) this.setHeroSkill(Number.parseInt(offer.desc2, 10))
  }

  private describe({ desc }: ExchangeConfig, isHero: boolean) {
    // An empty part keeps its place: 'a||b' gives a text, a blank and a text, so the second label
    // is hidden and the third still gets its own line.
    const lines = isHero ? desc.split('|').map(id => id && LOCAL.getText(id)) : []
    this.descLabel.text = isHero ? '' : LOCAL.getText(desc)
    // Goes over the labels and not the lines: with three labels and two lines the third is cleared
    // and hidden, while lines beyond the last label are not shown.
    for (const [place, label] of this.descLines.entries()) {
      label.node.active = !!lines[place]
      label.text = lines[place] ?? ''
    }
    // For other types `lines` is empty, so the hero stays hidden even if their single text names
    // him.
    const hasStar = !!lines[0]?.includes(LOCAL.getText(STAR))
    this.heroShow.node.active = hasStar
    if (hasStar) this.heroShow.play()
  }

  private setHeroSkill(heroId: number) {
    this.skill = service('heroes').getHeroSkillBaseInfo(heroId)
    if (!this.skill.name) return
    this.heroSkillNode.active = true
    this.heroSkillLabel.text = this.skill.name
    GameTools.setSpriteFrame(`UI/hero_skill/${this.skill.icon}`, this.heroSkillIcon)
  }
}
