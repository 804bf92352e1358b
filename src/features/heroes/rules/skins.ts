import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { shownSkin } from '@/data/heroes'

/** The ids of a hero's skins that this platform may show. */
export const getGetSkinArr = (heroId: number): number[] =>
  (TABLE.getTableByKey('hero_skin', 'hero_id', heroId) ?? []).map(({ id }) => id).filter(shownSkin)

export function hasHeroSkinById(skinId: number): boolean {
  const skin = DATA.UserData.HerosSkin.get(skinId)
  return skin !== undefined && (!(skin.endTime > 0) || DATA.ServerTime < skin.endTime)
}
