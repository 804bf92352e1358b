import { MvcMsgs } from '@/core/const'
import type { HeroData } from '@/data/heroes'
import { withService } from '@/framework/service'
import { RequestId } from '@/net'
import type { Asker } from '../controls'

/** The player has all shards of a hero who hasn't joined him yet. */
export const canCompose = ({ Star, PatchCnt, NeedPatchCnt }: HeroData): boolean =>
  Star === 0 && PatchCnt >= NeedPatchCnt

/** Makes the hero from his shards, and presents him. The tapped button may be gone by then. */
export function composeHero(asker: Asker, { Id: heroId }: HeroData): void {
  asker.send(RequestId.HERO_COMPOSE, { heroId }).always(({ data }) => {
    if (!data) return
    withService('newHeroPopup', popup => popup.showNewHero(heroId, null, null, '', true, true))
    MvcMsgs.send(MvcMsgs.Names.MVC_HERO_LIST_REFRESH)
  })
}
