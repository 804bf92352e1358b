export { HeroData } from './HeroData'
export type { HeroSkin } from './Heroes'
