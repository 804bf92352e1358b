import type { HeroData } from '@/data/heroes'
import type { Node } from '@/engine'
import { service } from '@/framework/service'
import { BaseUI, UI } from '@/ui'
import type { ShardPurse } from '../widgets/ShardPurse'
import { Source, sourcesOf } from './sources'

/** Leads to where a hero's shards can be had. It stays open below what it opens. */
export class HeroGetPatchPopup extends BaseUI {
  purse!: ShardPurse
  giftRoute!: Node
  recruitRoute!: Node
  superRoute!: Node

  override onShow(para: [hero: HeroData]): void {
    super.onShow(para)
    const sources = sourcesOf(para[0])
    this.purse.show(para[0])
    this.giftRoute.active = sources.includes(Source.Gifts)
    this.recruitRoute.active = sources.includes(Source.Recruitment)
    this.superRoute.active = sources.includes(Source.Super)
  }

  onGotoLibaoClick(): void {
    service('exchange').tryShow()
  }

  /** For a featured hero both recruitment routes lead to his own tab. */
  onRecruitClick(): void {
    // The hero's page may have been opened from that screen, which then lies below it.
    UI.CloseUI('HeroRecruitPopup', false)
    UI.OpenUI('HeroRecruitPopup', { goSuper: this.superRoute.active })
  }
}
