export { HeroData, HeroState, needAt, shownSkin } from './HeroData'
export { FULL_TALENT, getSkillBuff, LAST_STAR, ownSkillValues, talentPoints } from './heroStats'
