import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import type { Label, Sprite } from '@/engine'
import { type ActivityConfig, ActivityView } from '@/features/activities'
import { UI } from '@/ui'

const SUPER_HERO = 44
const CRYSTAL = 51

/** A poster with one button: to the super recruitment, or to the crystal packs. */
export class PrefabActivitySuperHero extends ActivityView {
  bgSp!: Sprite
  /** Keeps the layout's title for all but the crystals. */
  titleLabel!: Label

  protected override open({ bannerDes }: ActivityConfig): void {
    const isCrystal = this.activityId === CRYSTAL
    GameTools.setSpriteFrame(`UI/ko_texture/${isCrystal ? 'crystle' : 'superHero'}`, this.bgSp)
    if (isCrystal) this.titleLabel.text = LOCAL.getText(bannerDes)
  }

  onReceiveRewardClick(): void {
    if (this.activityId === SUPER_HERO) UI.OpenUI('HeroRecruitPopup', { goSuper: true })
    if (this.activityId === CRYSTAL)
      UI.OpenUI('GiftShopPanel', { tabType: GameDefine.GiftShopTabType.CRYSTAL_GIFT })
  }
}
