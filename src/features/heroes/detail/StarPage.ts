/*
 * Shows how far a hero is from his next star or from being won, and starts the step to the next
 * star. Both classes keep the hero last given to show, and their showAmounts redraws the counts
 * from him, doing nothing while there is none. A star rise goes to the server, and its success
 * opens a popup with the hero before and after.
 */
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { HeroData } from '@/data/heroes'
import type { Label } from '@/engine'
import type { ComponentBase } from '@/framework/component'
import { RequestId } from '@/net'
import { tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import { superTimeLeft } from '../rules/superRecruitment'
import { Source, sourcesOf } from '../shards/sources'
import { FollowsBag } from '../widgets/FollowsBag'
import type { ShardPurse } from '../widgets/ShardPurse'
import type { StepBar } from '../widgets/StepBar'

/** The steps toward a hero's next star, or the shards toward a hero who is still to be won. */
export class ShardBlock extends FollowsBag {
  bar!: StepBar
  private hero: HeroData | undefined

  show(hero: HeroData): void {
    this.hero = hero
    this.showAmounts()
  }

  showAmounts(): void {
    const { hero } = this
    if (!hero) return
    if (hero.Star > 0) this.bar.show(hero.StarExp, hero.StarExpMax, hero.StarExpMax)
    else this.bar.show(hero.PatchCnt, hero.NeedPatchCnt)
  }

  onGetMoreClick(): void {
    // Only the first source counts: if that is the super recruitment and it has no time left, a
    // toast takes the place of the popup.
    if (sourcesOf(this.hero!)[0] === Source.Super && superTimeLeft() === null) tip('public221')
    else UI.OpenUI('HeroGetPatchPopup', this.hero!)
  }
}

/** The star-rise tab. */
export class StarPage extends FollowsBag {
  starCount!: Label
  purse!: ShardPurse
  needLabel!: Label
  private hero: HeroData | undefined
  /** Sends from the panel: the step to the last star hides this tab before its answer is here. */
  panel!: ComponentBase
  private asker!: Asker

  /**
   * A field initializer would run in the constructor, before the panel is assigned, so the asker
   * is made on loading.
   */
  override cpnLoad(): void {
    this.asker = new Asker(this.panel)
  }

  show(hero: HeroData): void {
    this.hero = hero
    this.starCount.text = LOCAL.getText('hero_UI048', hero.Star)
    this.purse.show(hero)
    this.showAmounts()
  }

  showAmounts(): void {
    const { hero } = this
    if (hero) this.needLabel.text = LOCAL.getText('hero_UI039', hero.PatchCnt, hero.NeedPatchCnt)
  }

  onConvertPatchClick(): void {
    UI.OpenUI('HeroConvertPatchPopup', this.hero!)
  }

  onStarRiseClick(): void {
    // Held on to, since this.hero may be another one when the answer comes. The new state is
    // looked up by this hero's id, and without data or a hero no popup opens.
    const before = this.hero!
    if (!before.CanStarRise) return tip('100112')
    this.asker.send(RequestId.HERO_STAR_RISE, { heroId: before.Id }).always(({ data }) => {
      const after = DATA.UserData.Heros.get(before.Id)
      if (data && after) UI.OpenUI('HeroStarRiseSuccessPopup', before, after)
    })
  }
}
