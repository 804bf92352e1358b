export { HeroData, HeroState, shownSkin } from './HeroData'
export { FULL_TALENT, getSkillBuff, LAST_STAR, ownSkillValues, talentPoints } from './heroStats'
