/*
 * Presents the featured hero of the super draw together with the remaining draws, tickets and
 * time. The hero comes from the table row of the draw and is filled in once on loading, while the
 * counters are redrawn by the base page. Both draw buttons share one check of the limit.
 */
import { LOCAL } from '@/core/local'
import { UpdateSpriteFrame } from '@/core/sprite'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'
import type { Label, Sprite } from '@/engine'
import { service } from '@/framework/service'
import { UI } from '@/ui'
import { drawsLeft } from '../rules/drawLimits'
import { Extract } from '../rules/freeDraws'
import { superTimeLeft } from '../rules/superRecruitment'
import type { Bust } from '../widgets/Bust'
import { recruit, sayNoDrawsLeft, showRewards, ticketsFor } from './draws'
import { RecruitPage } from './RecruitPage'

const left = () => drawsLeft(Extract.Super)
/**
 * Looked up at each call. An absent row asks for hero 0, and both callers handle a missing hero.
 */
const featuredHero = () =>
  service('heroes').getHeroDataById(TABLE.getTableDataById('extract', Extract.Super)?.hero_id ?? 0)

/** The draw that features one hero while its activity runs. */
export class HeroSuperContent extends RecruitPage {
  bust!: Bust
  heroName!: Label
  skillIcon!: Sprite
  skillName!: Label
  skillDesc!: Label
  leftLabel!: Label
  tickets!: Label
  timeLabel!: Label

  override cpnLoad(): void {
    const hero = featuredHero()
    // Without a hero the portrait and texts stay as the prefab has them; the counters work all the
    // same.
    if (!hero) return
    const { name, desc, icon } = service('heroes').getHeroSkillBaseInfo(hero.Id)
    this.bust.show(hero.Bust)
    this.heroName.text = LOCAL.getText(hero.Name)
    this.skillName.text = name
    this.skillDesc.text = desc
    if (icon) UpdateSpriteFrame(`UI/hero_skill/${icon}`, this.skillIcon)
  }

  protected refresh(): void {
    this.leftLabel.text = LOCAL.getText('activityhero_008', left())
    this.tickets.text = LOCAL.getText('activityhero_007', ticketsFor(Extract.Super))
    // No running activity gives null, which is shown as a time of 0 until the popup withdraws the
    // tab.
    this.timeLabel.text =
      LOCAL.getText('activityhero_010') + GameTools.getSimpleTimeShow(superTimeLeft() ?? 0, true)
  }

  onHeroRecuiteClick(): void {
    this.draw(1)
  }

  onHeroRecuiteTenClick(): void {
    this.draw(10)
  }

  onRewardPreviewClick(): void {
    showRewards(Extract.Super)
  }

  onHeroDetailClick(): void {
    const hero = featuredHero()
    if (hero) UI.OpenUI('HeroDetailPopup', hero)
  }

  /**
   * Unlike the skill book page, this refuses a single draw too when no draws are left.
   */
  private draw(num: number) {
    if (left() > 0) recruit(Extract.Super, num)
    else sayNoDrawsLeft()
  }
}
