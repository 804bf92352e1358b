export { HeroData, HeroState } from './HeroData'
export type { HeroSkin } from './Heroes'
export { getSkillBuff } from './heroStats'
