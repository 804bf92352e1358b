import { LOCAL } from '@/core/local'
import type { HeroData } from '@/data/heroes'
import { instantiate, type Node, type Prefab } from '@/engine'
import { service } from '@/framework/service'
import { BaseUI, tip, UI } from '@/ui'
import { HeroItem } from '@/ui/items/HeroItem'
import { chooseHero, takeHeroOut } from '../formation/marchHeroes'
import { NBattleModel } from '../formation/NBattleModel'

/** Lists the free heroes for one hero slot of the formation. */
export class HeroSelectMarchPopup extends BaseUI {
  content!: Node
  item!: Prefab
  /** The card that takes the slot's hero out; hidden, and copied into the list. */
  cancelItem!: Node
  /** Leads to new heroes. Without a free hero it stands alone, with no words above it. */
  getHeroBtnNode!: Node
  private slot = 0

  override onShow(para: [slot?: number]): void {
    super.onShow(para)
    if (!NBattleModel.instance.checkCanEdit()) return this.close()
    this.slot = para[0] ?? 0
    this.fill()
  }

  onFMessage_MVC_HERO_REFRESH(): boolean {
    this.fill()
    return true
  }

  /** The server's answer may come after the player has begun to change his formation. */
  onFMessage_NBattle_Start(): boolean {
    this.close()
    return true
  }

  onFMessage_NBattle_Leave(): boolean {
    this.close()
    return true
  }

  private fill() {
    const free = service('heroes').getHaveHeroCanMarchList()
    this.content.destroyChildren()
    for (const hero of free) {
      const card = instantiate(this.item).getComponent(HeroItem)!
      this.content.addChild(card.node)
      card.init(hero, this.slot)
      card.onChosen = chosen => this.choose(chosen)
    }
    if (this.slot < NBattleModel.instance.attackerHeros.length) {
      const cancel = instantiate(this.cancelItem)
      cancel.active = true
      this.content.addChild(cancel)
    }
    this.getHeroBtnNode.active = free.length === 0
  }

  private choose({ Id, Name }: HeroData) {
    if (NBattleModel.instance.checkCanEdit() && chooseHero(this.slot, Id))
      tip('hero_UI066', LOCAL.getText(Name))
    this.close()
  }

  onCancelBtnClick(): void {
    if (NBattleModel.instance.checkCanEdit()) takeHeroOut(this.slot)
    this.close()
  }

  onGetHeroBtnClick(): void {
    UI.OpenUI('HeroRecruitPopup')
  }
}
