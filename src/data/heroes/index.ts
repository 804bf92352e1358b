export { HeroData, HeroState, shownSkin } from './HeroData'
export type { HeroSkin } from './Heroes'
export { getSkillBuff } from './heroStats'
