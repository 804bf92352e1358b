export { HeroData, HeroState, shownSkin } from './HeroData'
export type { HeroSkin } from './Heroes'
export { FULL_TALENT, getSkillBuff, LAST_STAR, talentPoints } from './heroStats'
