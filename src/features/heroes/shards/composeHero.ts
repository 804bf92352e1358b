import { MvcMsgs } from '@/core/const'
import type { HeroData } from '@/data/heroes'
import { withService } from '@/framework/service'
import { RequestId } from '@/net'
import type { Asker } from '@/ui/controls'

/** Makes the hero from his shards, and presents him. The tapped button may be gone by then. */
export function composeHero(asker: Asker, { Id: heroId }: HeroData): void {
  asker.send(RequestId.HERO_COMPOSE, { heroId }).always(({ data }) => {
    if (!data) return
    withService('newHeroPopup', popup => popup.showNewHero(heroId, null, null, '', true, true))
    MvcMsgs.send(MvcMsgs.Names.MVC_HERO_LIST_REFRESH)
  })
}
