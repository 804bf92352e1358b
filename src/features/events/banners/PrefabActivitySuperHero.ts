/*
 * Words an activity poster on opening and sends the tap on its button to one of two popups, both
 * picked by the activity's id.
 */
import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import type { Label } from '@/engine'
import { ActivityView } from '@/features/activities'
import { UI } from '@/ui'

const SUPER_HERO = 44
const CRYSTAL = 51

/** A poster with one button: to the super recruitment, or to the crystal packs. */
export class PrefabActivitySuperHero extends ActivityView {
  explanation!: Label

  protected override open(): void {
    // Any id other than 51 gets the text of 44.
    this.explanation.text = LOCAL.getText(this.activityId === CRYSTAL ? 'activitydes_51' : 'activitydes_44')
  }

  onReceiveRewardClick(): void {
    if (this.activityId === SUPER_HERO) UI.OpenUI('HeroRecruitPopup', { goSuper: true })
    if (this.activityId === CRYSTAL)
      UI.OpenUI('GiftShopPanel', { tabType: GameDefine.GiftShopTabType.CRYSTAL_GIFT })
  }
}
