/*
 * Shows the state of the skill book draw and passes the taps on to the shared draw functions. The
 * base page decides when to redraw; the values are read anew each time from the player's data and
 * the draw rules, so nothing is stored here.
 */
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { Label, Node } from '@/engine'
import { UI } from '@/ui'
import { drawsLeft } from '../rules/drawLimits'
import { Extract, freeBookDrawsLeft, isFreeDraw } from '../rules/freeDraws'
import { countDown, recruit, sayNoDrawsLeft, showRewards, ticketsFor } from './draws'
import { RecruitPage } from './RecruitPage'

/**
 * A function and not a value, because the count changes with each draw while the page stays open.
 */
const left = () => drawsLeft(Extract.SkillBooks)

/** The draw for skill books. */
export class HeroSkillRecruitment extends RecruitPage {
  freeLabel!: Label
  freeMark!: Node
  leftLabel!: Label
  tickets!: Label
  timeNode!: Node
  timeLabel!: Label

  protected refresh(): void {
    this.freeLabel.text = LOCAL.getText('activityhero_008', Math.max(0, freeBookDrawsLeft()))
    this.freeMark.active = isFreeDraw(Extract.SkillBooks)
    this.leftLabel.text = String(left())
    this.tickets.text = LOCAL.getText('skillGet_009') + ticketsFor(Extract.SkillBooks)
    countDown(this.timeNode, this.timeLabel, DATA.UserData.HeroRecruits.heroSkillFreeEndTime)
  }

  /** Never refused here: it may be free. */
  onHeroRecuiteClick(): void {
    recruit(Extract.SkillBooks, 1)
  }

  onHeroRecuiteTenClick(): void {
    // Ten draws need just one draw left here; the exact number is not compared.
    if (left() > 0) recruit(Extract.SkillBooks, 10)
    else sayNoDrawsLeft()
  }

  onRewardPreviewClick(): void {
    showRewards(Extract.SkillBooks)
  }

  onHeroBarnClick(): void {
    UI.OpenUI('heroLearnSkill', { isBarn: true })
  }
}
