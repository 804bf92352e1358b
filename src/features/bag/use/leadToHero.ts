import { EventId } from '@/core/const'
import type { HeroData } from '@/data/heroes'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { UI } from '@/ui'

declare module '@/framework/events' {
  interface EventValues {
    HeroDetailPopupNeedJumpTab: [tab: number]
  }
}

const LEVEL_TAB = 1

/** Opens the hero list, and over it the level tab of a hero who can use experience. */
export function leadToHero(): void {
  // First, because the bag ends these waits when it closes.
  UI.CloseAllUI()
  EVENT.once(EventId.HeroListPopupOpened, gotoSuitableHeroDetailPanel)
  UI.OpenUI('HeroListPopup')
}

export function stopLeadingToHero(): void {
  EVENT.off(EventId.HeroListPopupOpened, gotoSuitableHeroDetailPanel)
  EVENT.off(EventId.HeroDetailPopupOpened, turnToLevelTab)
}

function gotoSuitableHeroDetailPanel() {
  const heroes = service('heroes')
  const [owned, others] = [heroes.getHaveHeroList(), heroes.getNotHaveHeroList()]
  const canRise = ({ Level, MaxLevel }: HeroData) => Level < MaxLevel
  const hero = owned.find(canRise) ?? others.find(canRise) ?? owned.at(-1) ?? others.at(-1)
  if (!hero) return
  EVENT.once(EventId.HeroDetailPopupOpened, turnToLevelTab)
  UI.OpenUI('HeroDetailPopup', hero)
}

function turnToLevelTab() {
  EVENT.emit(EventId.HeroDetailPopupNeedJumpTab, LEVEL_TAB)
}
