import type { heroNotices } from './notices/heroNotices'

declare module '@/framework/service' {
  interface Services {
    heroNotices: typeof heroNotices
    heroes: {
      /** A free recruitment waits. */
      isHaveFreeTimes(): boolean
      getHeroSkillBaseInfo(heroId: number): { name: string; desc: string; icon: string } | undefined
    }
  }
}
