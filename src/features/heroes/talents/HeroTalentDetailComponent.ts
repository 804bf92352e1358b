/*
 * Draws a hero's talent slots and purse, and opens the talent screen or the patch exchange for
 * that hero. refreshUI must run first, because both buttons pass on the hero it keeps.
 */
import type { HeroData } from '@/data/heroes'
import { Component } from '@/engine'
import { UI } from '@/ui'
import type { ShardPurse } from '../widgets/ShardPurse'
import type { TalentSlot } from './TalentSlot'

/** The talents tab of a hero's page. */
export class HeroTalentDetailComponent extends Component {
  slots!: TalentSlot[]
  purse!: ShardPurse
  private hero!: HeroData

  refreshUI(hero: HeroData): void {
    this.hero = hero
    for (const [i, slot] of this.slots.entries()) slot.updateItem(hero, i)
    this.purse.show(hero)
  }

  getTalentBtnClick(): void {
    UI.OpenUI('heroLearnTalent', this.hero)
  }

  exchangeBtnClick(): void {
    UI.OpenUI('HeroConvertPatchPopup', this.hero, 1)
  }
}
