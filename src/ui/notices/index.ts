export { HeroNotice } from './HeroNotice'
export { SystemNotice } from './SystemNotice'
