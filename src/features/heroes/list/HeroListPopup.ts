/*
 * Shows two sections of hero cards and rebuilds both from the hero service, on opening and
 * whenever one of the two hero messages arrives. Both sections go through the same helper, which
 * fits the existing cards to the new list instead of starting afresh. Apart from that, a tick each
 * second updates the mark for free draws.
 */
import { EventId } from '@/core/const'
import type { HeroData } from '@/data/heroes'
import { instantiate, type Node, type Prefab } from '@/engine'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { BaseUI, UI } from '@/ui'
import { HeroItem } from '@/ui/items/HeroItem'

/** All heroes as cards: first the player's own, then those still to be won. */
export class HeroListPopup extends BaseUI {
  haveTitle!: Node
  haveContent!: Node
  haveItem!: Prefab
  notHaveTitle!: Node
  notHaveContent!: Node
  notHaveItem!: Prefab
  freeTipNode!: Node

  override onShow(para: []): void {
    super.onShow(para)
    this.refresh()
    EVENT.emit(EventId.HeroListPopupOpened)
  }

  override cpnUpdate1000MS(): void {
    this.freeTipNode.active = service('heroes').isHaveFreeTimes()
  }

  onFMessage_MVC_HERO_LIST_REFRESH(): boolean {
    this.refresh()
    return true
  }

  onFMessage_MVC_HERO_REFRESH(): boolean {
    this.refresh()
    return true
  }

  onRecruitBtnClick(): void {
    UI.OpenUI('HeroRecruitPopup')
  }

  private refresh() {
    const heroes = service('heroes')
    fill(this.haveTitle, this.haveContent, this.haveItem, heroes.getHaveHeroList())
    fill(this.notHaveTitle, this.notHaveContent, this.notHaveItem, heroes.getNotHaveHeroList())
    // Runs the tick by hand, so that the mark is right at once and not up to a second later.
    this.cpnUpdate1000MS()
  }
}

/** Reuses the cards that the section has. */
function fill(title: Node, content: Node, card: Prefab, heroes: readonly HeroData[]) {
  title.active = content.active = heroes.length > 0
  // With five cards and three heroes, the cards at 3 and 4 go and those at 0 to 2 are redrawn. The
  // slice is a copy, so destroying cards cannot upset this loop.
  for (const surplus of content.children.slice(heroes.length)) surplus.destroy()
  for (const [i, hero] of heroes.entries()) {
    const node = content.children[i] ?? instantiate(card)
    if (!node.parent) content.addChild(node)
    node.name = `hero${hero.Id}`
    node.getComponent(HeroItem)!.init(hero, 0, true)
  }
}
